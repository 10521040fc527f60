/*
 * Gives the callbacks that lead from a subject to a new list, quiz or group, or to the choice of a
 * book. Each one first hands the subject or the present place to the store, and two of them then
 * change the page.
 */
import { useDispatch } from 'react-redux';
import { history } from '../../core/addresses/history.ts';
import { navigate } from '../../core/addresses/navigation.ts';
import { toggleCreateGroupModal } from '../../groups/actions.ts';
import { setPreselectedOptions } from '../../lists/editor/actions.ts';
import { toggleManageQuizModal } from '../../quizzes/actions.ts';
import type { Subject } from '../records.ts';
import { setLocation } from '../selectBook/actions.ts';
import { getSelectBookPath } from '../shared/paths.ts';

/** What the user can begin for a subject. */
export function useSubjectActions({ id, name, icon_url }: Subject) {
  const dispatch = useDispatch();
  return {
    createList: () => {
      dispatch(setPreselectedOptions({ subject: { id, name, icon_url } }));
      navigate('/create-list');
    },
    createQuiz: () => dispatch(toggleManageQuizModal({ open: true, preselectedSubject: { id, name, icon_url } })),
    createGroup: () => dispatch(toggleCreateGroupModal(true, id)),
    goToSelectBook: () => {
      // Must come before the navigation: afterwards the path would no longer be that of the page
      // the user left.
      dispatch(setLocation(history.location.pathname));
      navigate(getSelectBookPath(id, name));
    },
  };
}
