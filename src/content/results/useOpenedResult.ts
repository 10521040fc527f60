/*
 * Prepares the state for a result page and keeps the tutor's context in step with it. One effect
 * loads on opening and clears on closing; when the id or kind changes, it does both in turn. The
 * loaded result comes back through the store, where a second effect picks out the fields for the
 * tutor.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import { TEST_TYPES } from '../../core/constants.ts';
import { PAGE_SOURCES } from '../../core/events/events.ts';
import { setPageSource } from '../../core/shared/actions.ts';
import type { WithShared } from '../../core/shared/reducer.ts';
import { getUserData } from '../../core/user/actions.ts';
import type { WithUser } from '../../core/user/reducer.ts';
import { setAiChatModal } from '../../tutoring/actions.ts';
import { sendKeptQuestionAnswers } from '../questions/actions.ts';
import { listKeptQuestions } from '../questions/answers/questionAnswers.ts';
import type { ExerciseKind } from '../questions/exerciseKinds.ts';
import { useLateAnswers } from '../shared/testResults/useLateAnswers.ts';
import { clearTestResults, getResultsDetails } from './actions.ts';
import { resultKinds } from './paths.ts';
import { selectTestResults } from './reducer.ts';

/** Loads the result, clears it when the page closes, and tells the AI tutor what it is about. */
export function useOpenedResult(id: string, kind: ExerciseKind) {
  // The store is read inside the effect instead of being subscribed to, so a later change of user
  // data does not clear and load the result again.
  const { dispatch, getState } = useStore<WithShared & WithUser>();
  useEffect(() => {
    const { sidebarReducer, sharedReducer } = getState();
    if (!sidebarReducer.userData.id) dispatch(getUserData());
    dispatch(setPageSource({ pageSource: resultKinds[kind].source }));
    // It always opens with the answers.
    if (kind === TEST_TYPES.DIAGNOSTIC) navigateReplace(`/test-results/${id}/${kind}/answers`);
    // sharedReducer was read before setPageSource was dispatched, so the eventSource sent here is
    // the one from before that action.
    dispatch(getResultsDetails(id, sharedReducer.eventSource));
    // The grade is too low without the answers that the servers have failed with.
    if (listKeptQuestions(id).length) dispatch(sendKeptQuestionAnswers({ subject: id }));
    // As a cleanup this also runs before the effect for a new id or kind, so it cannot wipe the
    // state of the load that follows.
    return () => void dispatch(clearTestResults());
  }, [dispatch, getState, id, kind]);
  // While a result is held the reducer keeps loading false, so this second load does not take the
  // page away.
  useLateAnswers(id, () => dispatch(getResultsDetails(id, '')));
  useTutorContext(kind);
}

function useTutorContext(kind: ExerciseKind) {
  const dispatch = useDispatch();
  const { topic_id, topic_title, stream_id, book_id, subject, chapter_id } =
    useSelector(selectTestResults).resultsDetails;
  // Depends on single fields instead of the whole result, so a reload that brings the same values
  // need not set the context again.
  useEffect(() => {
    // Absent until the result has arrived, and for results without a topic; the tutor's context is
    // then left as it was.
    if (!topic_id) return;
    const source = {
      topicId: topic_id,
      topicName: topic_title,
      streamId: stream_id,
      bookId: book_id,
      subject,
      name: kind === TEST_TYPES.REGULAR ? PAGE_SOURCES.RESULT_DETAIL : undefined,
      chapterId: chapter_id,
    };
    dispatch(setAiChatModal({ source }));
  }, [dispatch, kind, topic_id, topic_title, stream_id, book_id, subject, chapter_id]);
}
