/*
 * Shows the page on which an exercise is played, after checking the kind that stands in the
 * address. One clock is shared by the opening, the run and the header. `useQuestionRun` yields the
 * `run` that the streak, explanation and tutor hooks take, so it has to be called before them. The
 * player draws from `run` and answers through `send`, until a streak card takes its place.
 */
import { useSelector } from 'react-redux';
import type { PageProps } from '../../../core/addresses/routing.ts';
import { TEST_TYPES } from '../../../core/constants.ts';
import { lazy, lazyExtra } from '../../../core/lazy.tsx';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Stage } from '../../../practice/shared/stage/Stage.tsx';
import { withTutorChatModal } from '../../../tutoring/shared/withTutorChatModal.tsx';
import NotFound from '../../../ui/page/errors/NotFound.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import { type ExerciseKind, exerciseKinds, isExerciseKind } from '../exerciseKinds.ts';
import { useExerciseClock } from '../run/useExerciseClock.ts';
import { useQuestionRun } from '../run/useQuestionRun.ts';
import { selectQuestionExercise } from '../selectors.ts';
import { QuestionExerciseHeader } from './QuestionExerciseHeader.tsx';
import { QuestionPlayer } from './QuestionPlayer.tsx';
import { useEndWithStreak } from './useEndWithStreak.ts';
import { useExplanations } from './useExplanations.ts';
import { useOpening } from './useOpening.ts';
import { useTutorContext } from './useTutorContext.ts';

/**
 * `Exercise` can be wrapped above its declaration because function declarations are hoisted; as a
 * `const` it would throw here when the module loads.
 */
export default withTutorChatModal(Exercise);

function Exercise({ parameters: { id = '', type } }: PageProps) {
  // The kind is used below as a key of `exerciseKinds` without a fallback, so an unknown one has
  // to stop here.
  if (!isExerciseKind(type)) return <NotFound />;
  // Each exercise has a run and a clock of its own.
  return <QuestionExercise key={`${id}/${type}`} id={id} kind={type} />;
}

export interface OpenExercise {
  /** As it stands in the address. */
  id: string;
  kind: ExerciseKind;
}

function QuestionExercise(opened: OpenExercise) {
  const { kind } = opened;
  const { t } = useTranslation();
  const exercise = useSelector(selectQuestionExercise);
  const clock = useExerciseClock();
  useOpening(opened, clock);
  const { run, send } = useQuestionRun({
    clock,
    isPreview: kind === TEST_TYPES.PREVIEW,
    allowsSkip: kind !== TEST_TYPES.DIAGNOSTIC && kind !== TEST_TYPES.EXAM,
  });
  const streakCard = useEndWithStreak(opened, run);
  const explanations = useExplanations(opened, run);
  const askTutor = useTutorContext(opened, run);

  // Each kind picks its own title field from the loaded exercise. The same props fill the page
  // title and the hidden heading, which keeps the two alike.
  const { title, getTitleProps } = exerciseKinds[kind];
  const titleProps = getTitleProps(exercise);
  const { time_estimate_in_seconds, questions } = exercise;
  // A question counts as done when the run's queue no longer holds it, so one that is still queued
  // to be asked again keeps its time in the estimate.
  const done = questions.filter(({ id }) => !run?.queue.some((question) => question.id === id));
  // Questions without an estimate add 0. With 300 seconds for the exercise and done questions of
  // 60 and 45, the header gets 195; if the done ones add up to more than the whole, `Math.max`
  // below keeps it at 0.
  const secondsDone = done.reduce((sum, question) => sum + (question.time_estimate_in_seconds ?? 0), 0);
  return (
    <>
      <HelmetWrapper title={title} titleProps={titleProps} />
      <Stage
        className="question-page"
        header={
          <QuestionExerciseHeader
            clock={clock}
            kind={kind}
            secondsToGo={Math.max(0, time_estimate_in_seconds - secondsDone)}
          />
        }
      >
        <h1 className="visually-hidden">{t(title, titleProps)}</h1>
        {streakCard ? (
          <StreaksExerciseCard {...streakCard} />
        ) : (
          <QuestionPlayer run={run} send={send} {...explanations} askTutor={askTutor} />
        )}
      </Stage>
      <ExplanationPanel {...explanations.panel} />
    </>
  );
}

/** Loads on its own: the first question does not wait for it. */
const ExplanationPanel = lazyExtra(
  async () => ({ default: (await import('../explanation/ExplanationPanel.tsx')).ExplanationPanel }),
  ({ isOpen }) => isOpen,
);

/**
 * Loaded apart from the page, since it is needed only when there is a streak card to show. The
 * named export is handed over as `default`, as with the panel above.
 */
const StreaksExerciseCard = lazy(async () => ({
  default: (await import('../../../streaks/shared/StreaksExerciseCard.tsx')).StreaksExerciseCard,
}));
