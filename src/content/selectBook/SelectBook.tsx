/*
 * The page for choosing books of one subject. The outer component ties the life of the stored
 * state to the subject in the address: it loads the details on opening and cleans up on leaving.
 * The inner one is mounted only in between, and joins the search, the bar of chosen books and the
 * request dialog around one selection.
 */
import { useLayoutEffect, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { WithRouter } from '../../core/addresses/history.ts';
import { moveBack } from '../../core/addresses/moves.ts';
import { goBack } from '../../core/addresses/navigation.ts';
import type { PageProps } from '../../core/addresses/routing.ts';
import { localizePath } from '../../core/translation/languages.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import { SubjectHeader } from '../subjects/SubjectHeader.tsx';
import { cleanSelectBookState, getSubjectDetailsOfUser, toggleSelectBookModal } from './actions.ts';
import { BookSearch } from './BookSearch.tsx';
import { selectSelectBook, type WithSelectBook } from './reducer.ts';
import { SelectBookModal } from './SelectBookModal.tsx';
import { SelectionBar } from './SelectionBar.tsx';
import { useSelection } from './useSelection.ts';
import './selectBook.css';

/** The user chooses the books that they have for a subject. */
export default function SelectBook({ parameters: { subjectId = '', subjectName = '' } }: PageProps) {
  const dispatch = useDispatch();
  // A subject opens once the choice for the former one is gone. All that is one drawing.
  const [openId, setOpenId] = useState<string>();
  // Going from subject 3 to 5, openId is still 3 at first, so the former Choice is removed. The
  // cleanup then empties the state, the details of 5 are requested, and openId becomes 5. A layout
  // effect does this before the browser paints, so the gap is not seen.
  useLayoutEffect(() => {
    dispatch(getSubjectDetailsOfUser(subjectId));
    setOpenId(subjectId);
    return () => void dispatch(cleanSelectBookState());
  }, [dispatch, subjectId]);
  // Draws nothing while the two differ; a Choice mounted then would start from the state of the
  // former subject.
  return openId === subjectId && <Choice key={subjectId} subjectId={subjectId} subjectName={subjectName} />;
}

function Choice({ subjectId, subjectName }: { subjectId: string; subjectName: string }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { loadingSubjectDetails, subjectDetails, submitLoading } = useSelector(selectSelectBook);
  const { subject } = subjectDetails;
  // Search and bar share this one selection but report presses through separate handlers:
  // pickResult for a book found, pickChosen for one in the bar. Closing the bar's list calls
  // prune.
  const { selection, pickResult, pickChosen, prune } = useSelection();
  const leave = useWayBack();
  return (
    <PageMain className={joinClasses('select-book', submitLoading && 'loading')}>
      <HelmetWrapper title="titles.select_books" titleProps={{ subjectName: subject?.name ?? '' }} />
      <SubjectHeader
        loading={loadingSubjectDetails}
        logo={subject?.icon_url}
        name={t('select_book.title', { subjectName: subject?.name ?? '' })}
        toggleSelectBookModal={() => dispatch(toggleSelectBookModal(true))}
        goBack={leave}
      />
      <BookSearch subjectId={subjectId} subjectName={subjectName} selection={selection} onPick={pickResult} />
      <SelectionBar selection={selection} onPick={pickChosen} onListClosed={prune} onCancel={leave} />
      <SelectBookModal subject={subject} />
    </PageMain>
  );
}

/** The list editor comes back to this page by a new entry in the history; what was before both lies three entries back. */
function useWayBack() {
  const { getState } = useStore<WithRouter & WithSelectBook>();
  // Worked out once, on mounting, and kept: the router's action and the previous location may
  // change while the page is open. Both must fit, as a return through the browser's history is not
  // a PUSH.
  const [isAfterEditor] = useState(() => {
    const { router, selectBookReducer } = getState();
    return router.action === 'PUSH' && selectBookReducer.previousLocation === localizePath('/create-list');
  });
  // With the entries before, this page, editor, this page, three steps back reach the first. An
  // idx of 5 allows that; an idx of 2 does not, and a missing one compares as false, so both take
  // the ordinary way back.
  return () => (isAfterEditor && window.history.state?.idx >= 3 ? moveBack(3) : goBack());
}
