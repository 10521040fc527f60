/*
 * Draws one row of column titles, in the order in which a result row lays out its cells: mode,
 * date, duration, amount, counts and grade. Both flags have to match those given to the rows
 * below. `teacher` adds the same class to header and row, and `isListType`, true when left out in
 * both, switches the amount and grade titles between the texts for words and those for questions.
 */
import { memo } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import './resultRows.css';

interface ResultListHeaderProps {
  /** A teacher looks at the results of a group. */
  teacher?: boolean;
  /** Results of word lists; else of questions. */
  isListType?: boolean;
}

/** Names the columns of `ResultListItem`. */
export const ResultListHeader = memo(function ResultListHeader({ teacher, isListType = true }: ResultListHeaderProps) {
  const { t } = useTranslation();
  return (
    <div className={joinClasses('result-list-header', teacher && 'teacher')}>
      <span className="mode">{t('list_details.result_list_header.form_label')}</span>
      <span className="date">{t('list_details.result_list_header.date_label')}</span>
      <span className="duration">{t('list_details.result_list_header.duration_label')}</span>
      <span className="amount">
        {t(isListType ? 'list_details.result_list_header.words_label' : 'general.question_c')}
      </span>
      <span className="counts">{t('list_details.result_list_header.correct_wrong_label')}</span>
      <span className="grade">
        {t(isListType ? 'list_details.result_list_header.figure_label' : 'list_details.result_list_header.score')}
      </span>
    </div>
  );
});
