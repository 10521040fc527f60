/*
 * Draws the results of one member as a small table in which each row is a link that opens the
 * result in a new tab. MemberCombinedResults lays out the header and the links, and Facts fills in
 * the columns after the name. The type of the item runs through both: it decides the path of the
 * link, the label of the last column, the date that counts as the start and the form of the grade.
 */
import { formatDay, formatTime } from '../../../core/dates/dates.ts';
import { dayjs } from '../../../core/dates/dayjs.ts';
import { formatPlayingTime } from '../../../core/dates/durations.ts';
import { useIsMobile } from '../../../core/device/platform.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { getResultPath, type PractisedKind } from '../../../practice/shared/resultRows/getResultPath.ts';
import { CustomLink } from '../../../ui/buttons/CustomLink.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import type { GroupMember, GroupResult } from '../../records.ts';
import { RecordName } from '../RecordName.tsx';
import type { PanelItem } from './ExerciseResultsPanel.tsx';

interface MemberCombinedResultsProps {
  member: GroupMember;
  /**
   * Drawn in the order given. The name of the member stands in the first row alone, and the other
   * rows keep an empty span so that their columns stay in line.
   */
  results: GroupResult[];
  item: PanelItem;
}

/** A member whose results came along: they stand beside the name. */
export function MemberCombinedResults({ member, results, item }: MemberCombinedResultsProps) {
  const { t } = useTranslation();
  const isListType = item.type === 'list';
  return (
    <div className="combined-results">
      <div className="combined-results-header">
        <span />
        <span>{t('list_details.result_list_header.date_label')}</span>
        <span className="duration">{t('list_details.result_list_header.duration_label')}</span>
        <span className="amount">{t('general.question_c')}</span>
        <span className="counts">{t('list_details.result_list_header.correct_wrong_label')}</span>
        <span className="grade">
          {t(isListType ? 'list_details.result_list_header.figure_label' : 'list_details.result_list_header.score')}
        </span>
      </div>
      {results.map((result, index) => (
        <CustomLink
          key={result.id}
          to={getResultPath(item.type as PractisedKind, result.id, item.groupId)}
          target="_blank"
          className="combined-result"
        >
          <span className="member">{index === 0 && <RecordName record={member} />}</span>
          <Facts result={result} type={item.type} />
        </CustomLink>
      ))}
    </div>
  );
}

function Facts({ result, type }: { result: GroupResult; type: string }) {
  const isMobile = useIsMobile();
  // Results of a list count from started_at, those of other types from created_at.
  const start = dayjs((type === 'list' ? result.started_at : result.created_at) ?? '');
  // A result without finished_at is measured against its own start and gives 0 seconds. From
  // 10:00:00 to 10:01:30 gives 90, and an end before the start is held at 0 so that no negative
  // time appears.
  const seconds = Math.max(0, dayjs(result.finished_at ?? start).diff(start, 'second'));
  // A chapter shows its grade as it came; other types show the share of correct answers, with a
  // missing one as "0%".
  const grade = type === 'chapter' ? result.grade : `${result.correct_answers_percentage ?? 0}%`;
  return (
    <>
      <span>{isMobile ? formatDay(start, 'row') : `${formatDay(start, 'row')} · ${formatTime(start)}`}</span>
      <span className="duration">{formatPlayingTime(seconds)}</span>
      <span className="amount">{result.questions_total_count ?? 0}</span>
      <span className="counts">
        <Icon name="correct" />
        {result.correct_answers_count ?? 0}
        <Icon name="incorrect" />
        {result.incorrect_answers_count ?? 0}
      </span>
      <span className={result.target_grade_reached ? 'grade grade-reached' : 'grade'}>{grade}</span>
    </>
  );
}
