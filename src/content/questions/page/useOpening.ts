import { useEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import { history } from '../../../core/addresses/history.ts';
import { TEST_TYPES } from '../../../core/constants.ts';
import { setPageSource } from '../../../core/shared/actions.ts';
import type { WithShared } from '../../../core/shared/reducer.ts';
import { getUserData } from '../../../core/user/actions.ts';
import type { WithUser } from '../../../core/user/reducer.ts';
import { preloadRichText } from '../../../ui/richText/RichText.tsx';
import { clearQuestionExerciseState, resumeExerciseRequest, storeTime } from '../actions.ts';
import { exerciseKinds } from '../exerciseKinds.ts';
import type { WithQuestionExercise } from '../reducer.ts';
import type { ExerciseClock } from '../run/clock.ts';
import { selectQuestionExercise } from '../selectors.ts';
import type { OpenExercise } from './Exercise.tsx';

/** Loads the exercise unless it has just been made, and stores the time of the visit at its end. */
export function useOpening({ id, kind }: OpenExercise, clock: ExerciseClock) {
  const { dispatch, getState } = useStore<WithQuestionExercise & WithShared & WithUser>();
  useEffect(() => {
    const { sidebarReducer, sharedReducer, exerciseNextReducer } = getState();
    const { source } = exerciseKinds[kind];
    if (!sidebarReducer.userData.id) dispatch(getUserData());
    if (kind === TEST_TYPES.PREVIEW) {
      // The quiz editor brings the questions. After a reload there is no editor.
      if (history.action === 'POP') dispatch(resumeExerciseRequest({ id, exercise_type: kind }));
      return () => void dispatch(clearQuestionExerciseState());
    }

    dispatch(setPageSource({ pageSource: source }));
    const from = kind === TEST_TYPES.REGULAR ? sharedReducer.eventSource : '';
    if (String(exerciseNextReducer.id) !== id)
      dispatch(resumeExerciseRequest({ id, source: from, exercise_type: source }));

    const endVisit = (isPageClosing: boolean) => {
      // Nothing was loaded, or the user has signed out.
      if (getState().exerciseNextReducer.id === null) return;
      dispatch(storeTime({ id, time: clock.takeVisit(), isPageClosing }));
    };
    const close = () => endVisit(true);
    window.addEventListener('pagehide', close);
    return () => {
      window.removeEventListener('pagehide', close);
      endVisit(false);
      dispatch(clearQuestionExerciseState());
    };
  }, [dispatch, getState, id, kind, clock]);
  // The fields of a text with blanks come with its markup. Without a connection there would be none.
  const { questions } = useSelector(selectQuestionExercise);
  useEffect(() => preloadRichText(questions), [questions]);
}
