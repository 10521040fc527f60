/*
 * Shows score, right and wrong counts and duration of one finished exercise, falling back to
 * derived figures where the summary lacks a field. It holds no state: the caller passes the
 * summary and the loading flag, which goes on to both cards.
 */
import { formatTimeSpent } from '../../../core/dates/durations.ts';
import { formatTimeBetween } from '../../../core/dates/formatTimeBetween.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { ScoreCards } from '../../../practice/shared/resultSummary/ScoreCards.tsx';
import { SummaryCard } from '../../../ui/cards/SummaryCard.tsx';
import type { ExerciseSummary } from '../../resultTab/records.ts';

interface QuestionsSummaryProps {
  /**
   * May be undefined, for instance before a result has arrived; the empty default then lets every
   * figure below fall back.
   */
  summaryData?: ExerciseSummary;
  loading: boolean;
  /** A chapter's test has a grade. */
  isDiagnosticTest?: boolean;
}

/** The figures of a finished exercise with questions. */
export function QuestionsSummary({ summaryData = {}, loading, isDiagnosticTest }: QuestionsSummaryProps) {
  const { t } = useTranslation();
  // The total serves only to derive a missing count of correct answers: with 10 questions and 3
  // incorrect, 7 are shown.
  const { questions_total_count: total = 0, incorrect_answers_count: incorrect = 0 } = summaryData;
  // A given duration wins, even one of 0 seconds, because only undefined leads to the span between
  // the two times.
  const { elapsed_time_in_seconds: seconds, finished_at, created_at } = summaryData;
  // Also stands in for the grade of a chapter's test when that is missing or empty.
  const percentage = `${summaryData.correct_answers_percentage ?? 0}%`;
  return (
    <div className="result-summary graded">
      <ScoreCards
        scoreTitle={t('quiz_results.result_summary.score_label')}
        score={(isDiagnosticTest && summaryData.localized_grade) || percentage}
        countsTitle={t('quiz_results.result_summary.correct_wrong_label')}
        correct={summaryData.correct_answers_count ?? total - incorrect}
        incorrect={incorrect}
        loading={loading}
      />
      <SummaryCard
        title={t('quiz_results.result_summary.duration_label')}
        iconName="timer"
        info={seconds === undefined ? formatTimeBetween(finished_at, created_at) : formatTimeSpent(seconds)}
        loading={loading}
      />
    </div>
  );
}
