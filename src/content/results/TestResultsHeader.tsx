/*
 * Draws the player's header in its finished state: the bar is fixed at 100 and the count to go at
 * 0, while time and counters come from the result. Until that has loaded, both counters stand at 0
 * and there is no way back.
 */
import { formatTimeSpent } from '../../core/dates/durations.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { AnswersCounter } from '../../practice/shared/counter/AnswersCounter.tsx';
import { StageHeader } from '../../practice/shared/stage/StageHeader.tsx';
import { ProgressBar } from '../../ui/kit/display/ProgressBar.tsx';
import type { ExerciseKind } from '../questions/exerciseKinds.ts';
import type { TestResult } from '../records.ts';
import { resultKinds } from './paths.ts';

/** The player's header, as it stands after the last question. The way back leads to what was practised. */
export function TestResultsHeader({ kind, result }: { kind: ExerciseKind; result: Partial<TestResult> }) {
  const { t } = useTranslation();
  const { elapsed_time_in_seconds: seconds, correct_answers_count = 0, incorrect_answers_count = 0 } = result;
  // The elapsed time stands for the whole result. Zero seconds counts as loaded and gives the way
  // back, but the time itself is then left out.
  const isLoaded = seconds !== undefined;
  return (
    <StageHeader
      className={isLoaded ? undefined : 'without-result'}
      backLink={isLoaded ? resultKinds[kind].getOriginPath(result) : undefined}
    >
      {seconds ? <span className="exercise-header-item hide-xs">{formatTimeSpent(seconds)}</span> : null}
      <ProgressBar value={100} aria-label={t('general.c_practiced')} />
      <div className="exercise-header-item total">
        <span className="count">0 </span>
        <span className="text hide-xs">{t('general.to_go')}</span>
      </div>
      <AnswersCounter type="correct" count={correct_answers_count} />
      <AnswersCounter type="incorrect" count={incorrect_answers_count} />
    </StageHeader>
  );
}
