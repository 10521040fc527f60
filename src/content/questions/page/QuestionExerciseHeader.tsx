/*
 * Draws the bar over an exercise: time spent, estimated minutes left, share of questions done,
 * right and wrong counts, and a pause button that goes back. The counts come from the store, so
 * they move without new props, while the estimate and the clock are handed in. The running time
 * has its own small component, whose state changes with the clock without drawing the rest of the
 * bar again.
 */
import { memo, useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { goBack } from '../../../core/addresses/navigation.ts';
import { TEST_TYPES } from '../../../core/constants.ts';
import { IS_NATIVE } from '../../../core/device/native.ts';
import { useIsMobile } from '../../../core/device/platform.ts';
import { Trans, useTranslation } from '../../../core/translation/useTranslation.tsx';
import { AnswersCounter } from '../../../practice/shared/counter/AnswersCounter.tsx';
import { StageHeader } from '../../../practice/shared/stage/StageHeader.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { ProgressBar } from '../../../ui/kit/display/ProgressBar.tsx';
import type { ExerciseKind } from '../exerciseKinds.ts';
import { type ExerciseClock, formatTimer } from '../run/clock.ts';
import { selectQuestionExercise } from '../selectors.ts';
import './questionExerciseHeader.css';

interface Props {
  clock: ExerciseClock;
  kind: ExerciseKind;
  /** Estimated, for the questions that are left. */
  secondsToGo: number;
}

/** Time and progress. Not drawn again while somebody types. */
export const QuestionExerciseHeader = memo(function QuestionExerciseHeader({ clock, kind, secondsToGo }: Props) {
  const { t } = useTranslation();
  // `wordsToGo` counts down, so the bar shows what is done: with 20 questions and 5 to go it
  // stands at (20 - 5) / 20 * 100 = 75. Before the questions are there it stands at 0, as dividing
  // by their number would give NaN.
  const { questions, correctCount, incorrectCount, wordsToGo } = useSelector(selectQuestionExercise);
  const isMobile = useIsMobile();
  // A preview and a quiz show the running time alone. Elsewhere the estimate is rounded to whole
  // minutes: 100 seconds read as 2, and 29 seconds as 0.
  const isTimeTold = kind !== TEST_TYPES.PREVIEW && kind !== TEST_TYPES.QUIZ;
  return (
    <StageHeader className={joinClasses('exercise-header-next', !IS_NATIVE && 'beside-tutor')}>
      <div className="exercise-header-item exercise-time hide-xs">
        <Timer clock={clock} />
        {isTimeTold && (
          <span className="text">{t('exercise.minutes_go', { minutes: Math.round(secondsToGo / 60) })}</span>
        )}
      </div>
      <ProgressBar
        value={questions.length ? ((questions.length - wordsToGo) / questions.length) * 100 : 0}
        aria-label={t('general.c_practiced')}
      />
      <div className="exercise-header-item counter total">
        {isMobile ? (
          <span className="count">{wordsToGo}</span>
        ) : (
          <Trans
            i18nKey="exercise.exercises_go"
            values={{ wordsToGo }}
            components={[<span key="count" className="count" />, <span key="text" className="text" />]}
          />
        )}
      </div>
      <AnswersCounter type="correct" count={correctCount} />
      <AnswersCounter type="incorrect" count={incorrectCount} />
      <Button
        type="link"
        btnType="button"
        iconName="pause"
        title={<span className="hide-xs">{t('exercise.pause_btn')}</span>}
        aria-label={t('exercise.pause_btn')}
        dataName="pause"
        tabIndex={0}
        onClick={goBack}
      />
    </StageHeader>
  );
});

function Timer({ clock }: { clock: ExerciseClock }) {
  const [seconds, setSeconds] = useState(0);
  useEffect(() => {
    // Often enough to show every second once.
    const tick = setInterval(() => setSeconds(clock.getTotal()), 250);
    // Runs when the header goes or another clock is passed. Without it the old interval would go
    // on reading a clock that is no longer shown.
    return () => clearInterval(tick);
  }, [clock]);
  return <span role="timer">{formatTimer(seconds)}</span>;
}
