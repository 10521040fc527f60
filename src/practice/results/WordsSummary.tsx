/*
 * Shows the figures of a run as cards, leaving the grade and the right and wrong counts to
 * `ScoreCards`, which is skipped for a learn run. The words practised are set against a total
 * counted from the result's rows. `isLoading` goes down to the cards, and it also decides whether
 * the total and the duration card appear.
 */
import { EXERCISE_TYPE_CODES } from '../../core/constants.ts';
import { formatTimeBetween } from '../../core/dates/formatTimeBetween.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { SummaryCard } from '../../ui/cards/SummaryCard.tsx';
import { ScoreCards } from '../shared/resultSummary/ScoreCards.tsx';
import type { ExerciseResult } from './records.ts';

/** The figures of the run. The learn mode goes on until every word is known, so it has no grade. */
export function WordsSummary({ result, isLoading }: { result: ExerciseResult; isLoading: boolean }) {
  const { t } = useTranslation();
  // True as well while the exercise type is missing, so the score cards hold their place during
  // loading.
  const isGraded = result.exercise_type?.code !== EXERCISE_TYPE_CODES.LEARNING;
  // Missing rows count as a total of 0.
  const { length: total = 0 } = result.words_with_performance ?? [];
  const { correct = 0, incorrect = 0 } = result.first_attempts_correctness ?? {};
  // An empty duration drops its card once loading is over; until then the card stays and shows
  // that it is loading.
  const duration = formatTimeBetween(result.finished_at, result.started_at);
  return (
    <div className={isGraded ? 'result-summary graded' : 'result-summary'}>
      {isGraded && (
        <ScoreCards
          scoreTitle={t('result_details_core.summary.figure_label')}
          score={result.grade}
          countsTitle={t('result_details_core.summary.correct_wrong_label')}
          correct={correct}
          incorrect={incorrect}
          loading={isLoading}
        />
      )}
      <SummaryCard
        title={t('result_details_core.summary.words_label')}
        iconName="chat"
        info={result.words_practiced}
        // The text would begin with the figure that stands before it.
        subInfo={isLoading ? undefined : t('subject_details.exams.set_counts', { count: undefined, total }).trim()}
        loading={isLoading}
      />
      {(isLoading || duration) && (
        <SummaryCard
          title={t('result_details_core.summary.duration_label')}
          iconName="timer"
          info={duration}
          loading={isLoading}
        />
      )}
    </div>
  );
}
