import { useEffect, useRef } from 'react';
import { useSelector, useStore } from 'react-redux';
import { goBack, navigateReplace } from '../../../core/addresses/navigation.ts';
import { TEST_TYPES } from '../../../core/constants.ts';
import { resumeExerciseRequest, setFinishExercise } from '../actions.ts';
import { selectIsAnswerMissing, type WithSentAnswers } from '../answers/sentAnswers.ts';
import type { WithQuestionExercise } from '../reducer.ts';
import type { QuestionRun } from '../run/runState.ts';
import { selectIsSendingAnswer, selectQuestionExercise } from '../selectors.ts';
import type { OpenExercise } from './Exercise.tsx';

const pauseMs = 5000;

/**
 * Opens the results once the last verdict has been read and no answer is under way. When the server lacks one, the
 * exercise is loaded again instead, and its question comes back.
 */
export function useEndWithStreak(
  { id, kind }: OpenExercise,
  run: QuestionRun | undefined,
  getRun: () => QuestionRun | undefined,
) {
  const { dispatch, getState } = useStore<WithQuestionExercise & WithSentAnswers>();
  const isSending = useSelector(selectIsSendingAnswer);
  const isLoading = useSelector(selectQuestionExercise).loading;
  const hasTried = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: every step of the run may be the last
  useEffect(() => {
    // Questions may have come back that `run` does not show yet.
    if (!getRun()?.isOver || isSending || isLoading) return;
    if (selectIsAnswerMissing(getState())) {
      const load = () => dispatch(resumeExerciseRequest({ id }));
      const timer = setTimeout(load, hasTried.current ? pauseMs : 0);
      hasTried.current = true;
      return () => clearTimeout(timer);
    }
    dispatch(setFinishExercise());
    if (kind === TEST_TYPES.PREVIEW) goBack();
    else navigateReplace(`/test-results/${id}/${kind}`);
  }, [run, isSending, isLoading]);
}
