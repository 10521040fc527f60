/*
 * Shows what one member practised in a chosen period: the field for the period, a few summary
 * figures and a row for each practised item. A newly chosen period goes up through
 * handleFilterRange and comes back as a prop, which sends a request for that member and range. The
 * answer is read from the store under a key made from the same two values. Each row is handed a
 * full description of its own results, so that ResultsRow can request them itself when it is
 * opened.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { formatTimeSpent } from '../../../core/dates/durations.ts';
import { truncateText } from '../../../core/text/titles.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { SkeletonList } from '../../../ui/kit/base/SkeletonList.tsx';
import { schoolSucksIcon } from '../../../ui/pictures/illustrations.ts';
import type { ResultRange } from '../../details/actions.ts';
import { selectGroupPage } from '../../details/reducer.ts';
import type { GroupMember, MemberSummary } from '../../records.ts';
import { getGroupMemberLists } from '../actions.ts';
import { PeriodField } from '../people/PeriodField.tsx';
import { memberKey } from '../reducer.ts';
import { recordKey } from '../resultRecord.ts';
import { ResultFigures } from './ResultFigures.tsx';
import { ResultsRow } from './ResultsRow.tsx';
import { ShowMore, shownAtFirst } from './ShowMore.tsx';

interface MemberActivityPanelProps {
  member: GroupMember;
  groupId: string;
  filterRange: ResultRange;
  handleFilterRange: (period: ResultRange) => void;
  /** The drawer stays open while the menu of periods is. */
  setCanClose: (canClose: boolean) => void;
}

/** What a member has practised in a period, item by item. */
export function MemberActivityPanel(props: MemberActivityPanelProps) {
  const { member, groupId, filterRange: range, handleFilterRange, setCanClose } = props;
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { id: userId, first_name } = member;
  // Runs again when the member, the group or the period changes; the fields are listed singly so
  // that a new member object with the same id asks for nothing.
  useEffect(() => void dispatch(getGroupMemberLists({ groupId, userId, range })), [groupId, userId, range, dispatch]);
  // The key takes in the range, so a period without an entry falls back to loading and shows
  // skeletons in place of the previous rows. The fallback has no summary, which is why the empty
  // state below also waits for loading to end: a missing summary and a total of 0 look the same to
  // it.
  const { loading, lists, summary } = useSelector(selectGroupPage).groupMemberLists[memberKey({ userId, range })] ?? {
    loading: true,
    lists: [],
  };
  // Stays set when the period changes, since the drawer keys this panel by its record and not by
  // the range.
  const [isWhole, setIsWhole] = useState(false);
  // With 8 items the first 5 are drawn and ShowMore is given 3; once the list is whole the
  // difference is 0 and the button goes away. The key of a row contains the range, so each row is
  // mounted afresh for another period.
  const rows = isWhole ? lists : lists.slice(0, shownAtFirst);
  return (
    <>
      <PeriodField period={range} onChange={handleFilterRange} handleStatus={setCanClose} />
      {!loading && !summary?.total_results ? (
        <EmptyState
          image={schoolSucksIcon}
          title={t('general.no_results')}
          description={t('group_details.user_activity_empty_state', { name: truncateText(first_name) })}
        />
      ) : (
        <>
          <MemberFigures summary={summary} loading={loading} />
          {loading ? (
            <SkeletonList count={3} type="card" className="member-row-skeleton" />
          ) : (
            rows.map((item) => (
              <ResultsRow
                key={`${recordKey(item)}/${range}`}
                record={item}
                resultsCount={item.results_count ?? 0}
                asked={{ groupId, userId, range, listId: item.id ?? 0, type: item.type ?? 'list' }}
              />
            ))
          )}
          <ShowMore count={lists.length - rows.length} onClick={() => setIsWhole(true)} />
        </>
      )}
    </>
  );
}

function MemberFigures({ summary, loading }: { summary?: MemberSummary; loading: boolean }) {
  const { t } = useTranslation();
  // A summary that is still missing gives zeros, and loading is passed on to the cards beside
  // them. A duration of 0 stays the plain number 0, because the && further down stops before
  // formatTimeSpent. The average prefers its localized text and falls back to the number when that
  // text is missing or empty.
  const { total_items = 0, total_results = 0, average_grade = 0, total_duration = 0 } = summary ?? {};
  return (
    <ResultFigures
      loading={loading}
      figures={[
        {
          title: t('group_details.list_card_results_summary.exercises'),
          info: total_items,
          iconName: 'icon-assessment',
        },
        {
          title: t('group_details.list_card_results_summary.results'),
          info: total_results,
          iconName: 'icon-play-circle-filled',
        },
        {
          title: t('group_details.list_card_results_summary.avg_figure'),
          info: summary?.localized_average_grade || average_grade,
          iconName: 'icon-assessment',
        },
        {
          title: t('group_details.list_card_results_summary.total_duration'),
          info: total_duration && formatTimeSpent(total_duration),
          iconName: 'icon-timer',
        },
      ]}
    />
  );
}
