import { useCallback, useEffect, useRef, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { goBack, navigateReplace } from '../../../core/addresses/navigation.ts';
import { TEST_TYPES } from '../../../core/constants.ts';
import { resumeExerciseRequest, setFinishExercise } from '../actions.ts';
import { selectIsAnswerMissing, type WithSentAnswers } from '../answers/sentAnswers.ts';
import type { QuestionRun } from '../run/runState.ts';
import { selectIsSendingAnswer, selectQuestionExercise } from '../selectors.ts';
import type { OpenExercise } from './Exercise.tsx';

const pauseMs = 5000;

/**
 * Ends the exercise once the last verdict has been read and no answer is under way: with a card about the streak, which
 * is returned, or at once with the results. When the server lacks an answer, the exercise is loaded again instead, and
 * its question comes back.
 */
export function useEndWithStreak(
  { id, kind }: OpenExercise,
  run: QuestionRun | undefined,
  getRun: () => QuestionRun | undefined,
) {
  const { dispatch, getState } = useStore<WithSentAnswers>();
  const isSending = useSelector(selectIsSendingAnswer);
  const { loading, streaks } = useSelector(selectQuestionExercise);
  const [isDone, setIsDone] = useState(false);
  const hasTried = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: every step of the run may be the last
  useEffect(() => {
    // Questions may have come back that `run` does not show yet.
    if (!getRun()?.isOver || isSending || loading) return;
    if (!selectIsAnswerMissing(getState())) {
      dispatch(setFinishExercise());
      return setIsDone(true);
    }
    const load = () => dispatch(resumeExerciseRequest({ id }));
    // Before any question, the page has just been opened: the last answers of the former visit may still arrive.
    const isEarly = hasTried.current || !getRun()?.turn;
    const timer = setTimeout(load, isEarly ? pauseMs : 0);
    hasTried.current = true;
    return () => clearTimeout(timer);
  }, [run, isSending, loading]);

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
