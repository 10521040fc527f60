import { memo, useCallback, useEffect, useEffectEvent, useRef } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { PageProps } from '../../core/addresses/routing.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import { lazy, lazyExtra } from '../../core/lazy.tsx';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { getUserData } from '../../core/user/actions.ts';
import type { WithUser } from '../../core/user/reducer.ts';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { catchUp, clearExerciseState, handleExerciseTypes, resumeExercise, startExercise } from '../actions.ts';
import { openResults } from '../run/openResults.ts';
import type { WithExercise } from '../run/reducer.ts';
import { getExerciseName, selectExercise } from '../run/reducer.ts';
import type { RunState } from '../run/runState.ts';
import { usePracticeRun } from '../run/usePracticeRun.ts';
import { focusAnswer } from '../shared/focus.ts';
import { Stage } from '../shared/stage/Stage.tsx';
import { useReturn } from '../shared/useReturn.ts';
import { ExerciseRunner } from './ExerciseRunner.tsx';
import { ExerciseHeader } from './header/ExerciseHeader.tsx';
import { ExerciseOnboarding } from './onboarding/ExerciseOnboarding.tsx';

/** The practice page. It stays mounted while a new run gets its address, since unmounting it clears the run. */
export default function ExerciseDetails({ parameters }: PageProps) {
  const dispatch = useDispatch();
  const page = useRef<HTMLElement>(null);
  const { run, hasBegun, send } = usePracticeRun();
  useOpening(parameters.id, run);
  const exercise = useSelector(selectExercise);
  const { id, show_onboarding, loading, settingsModal } = exercise;
  useReturn(() => void (id && dispatch(catchUp({ id }))));
  const exerciseName = getExerciseName(exercise);
  const streakCard = useStreakCard(run);
  const isOnboarding = show_onboarding && !hasBegun;
  const displayType = run?.currentItem.display_type;
  useEffect(() => {
    if (displayType) dispatch(handleExerciseTypes(displayType));
  }, [dispatch, displayType]);
  return (
    <>
      {exerciseName && <HelmetWrapper title="titles.exercise_detail" titleProps={{ exerciseName }} />}
      <Stage ref={page} header={<Header questionQueue={run?.engine} />}>
        {isOnboarding && <ExerciseOnboarding />}
        {streakCard && <StreaksExerciseCard {...streakCard} />}
        {run && !streakCard && !isOnboarding && !loading && <ExerciseRunner run={run} send={send} />}
      </Stage>
      {run && (
        <ExerciseSettingsModal
          isOpen={settingsModal.open}
          questionQueue={run.engine}
          focusAnswer={() => focusAnswer(page)}
        />
      )}
    </>
  );
}

/** Loads on its own: the first question does not wait for it. */
const ExerciseSettingsModal = lazyExtra(
  () => import('../settings/ExerciseSettingsModal.tsx'),
  ({ isOpen }) => isOpen,
);

/** Not drawn again while somebody types. */
const Header = memo(ExerciseHeader);

const StreaksExerciseCard = lazy(async () => ({
  default: (await import('../../streaks/shared/StreaksExerciseCard.tsx')).StreaksExerciseCard,
}));

/** The streak stands between the last verdict and the results. A run that was left after its last answer shows none. */
function useStreakCard(run: RunState | undefined) {
  const { streaks, respData } = useSelector(selectExercise);
  const isLeft = streaks && !run;
  useEffect(() => {
    if (isLeft) openResults(respData?.result_id, respData?.show_app_rating);
  }, [isLeft, respData]);
  const goToResultPage = useCallback(() => openResults(respData?.result_id, respData?.show_app_rating), [respData]);
  return streaks && run?.finish === 'awaited' ? { data: streaks, goToResultPage } : undefined;
}

/** Starts a run from the selection, or resumes the run of the address. Whoever leaves in its middle can go on later. */
function useOpening(id: string | undefined, run: RunState | undefined) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const store = useStore<WithExercise & WithUser>();
  const leave = useEffectEvent(() => {
    const isSignedOut = selectExercise(store.getState()).id === null;
    // This takes the messages of the page along.
    dispatch(clearExerciseState());
    if (run && !run.finish && !isSignedOut) dispatch(createNotification({ title: t('exercise.stop_timer_success') }));
  });
  useEffect(() => {
    if (!store.getState().sidebarReducer.userData.id) dispatch(getUserData());
    return () => leave();
  }, [dispatch, store]);
  useEffect(() => {
    if (!id) dispatch(startExercise());
    // A run that was created on this page is loading already.
    else if (String(store.getState().exerciseReducer.id) !== id) dispatch(resumeExercise({ id }));
  }, [dispatch, store, id]);
}
