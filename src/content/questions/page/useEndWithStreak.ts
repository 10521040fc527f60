import { useCallback, useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { goBack, navigateReplace } from '../../../core/addresses/navigation.ts';
import { TEST_TYPES } from '../../../core/constants.ts';
import { selectOutbox } from '../../../core/outbox/reducer.ts';
import { sendKeptQuestionAnswers, setFinishExercise } from '../actions.ts';
import type { QuestionRun } from '../run/runState.ts';
import { selectQuestionExercise } from '../selectors.ts';
import type { OpenExercise } from './Exercise.tsx';

/**
 * Ends the exercise once the last verdict has been read and no answer is under way: with a card about the streak, which
 * is returned, or at once with the results.
 */
export function useEndWithStreak({ id, kind }: OpenExercise, run: QuestionRun | undefined) {
  const dispatch = useDispatch();
  const isSending = useSelector(selectOutbox(sendKeptQuestionAnswers, id)) === 'waiting';
  const { streaks } = useSelector(selectQuestionExercise);
  const [isDone, setIsDone] = useState(false);
  const isOver = run?.isOver;
  useEffect(() => {
    if (!isOver || isSending) return;
    dispatch(setFinishExercise());
    setIsDone(true);
  }, [dispatch, isOver, isSending]);

  const goToResultPage = useCallback(() => {
    if (kind === TEST_TYPES.PREVIEW) goBack();
    else navigateReplace(`/test-results/${id}/${kind}`);
  }, [id, kind]);
  const isStreakless = isDone && !streaks;
  useEffect(() => {
    if (isStreakless) goToResultPage();
  }, [isStreakless, goToResultPage]);
  return isDone && streaks ? { data: streaks, goToResultPage } : undefined;
}
