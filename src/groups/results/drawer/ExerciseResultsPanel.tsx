/*
 * Shows how a group does with one item. The panel asks for the members' results, reads them from
 * the store under itemKey, and offers two tabs: figures with a row for each member, and the words
 * or questions that went wrong. The second tab's component is mounted only when it is chosen.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { formatTimeSpent } from '../../../core/dates/durations.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Submenu } from '../../../ui/buttons/Submenu.tsx';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { SkeletonList } from '../../../ui/kit/base/SkeletonList.tsx';
import { useGradualRows } from '../../../ui/longLists/useGradualRows.ts';
import { schoolSucksIcon } from '../../../ui/pictures/illustrations.ts';
import { selectGroupPage } from '../../details/reducer.ts';
import type { GroupItem, GroupMember, ItemSummary } from '../../records.ts';
import { getGroupListMembers } from '../actions.ts';
import { itemKey } from '../reducer.ts';
import { DifficultWordsList } from './DifficultWordsList.tsx';
import { GroupQuestionResults } from './GroupQuestionResults.tsx';
import { MemberCombinedResults } from './MemberCombinedResults.tsx';
import { ResultFigures } from './ResultFigures.tsx';
import { ResultsRow } from './ResultsRow.tsx';

/**
 * These three fields together name the entry in the store and the request. The components of the
 * second tab receive them as one object.
 */
export interface PanelItem {
  groupId: string;
  listId: number;
  type: string;
}

/** How the members do with an item: all together, each, and where it goes wrong. */
export function ExerciseResultsPanel({ card, groupId }: { card: GroupItem; groupId: string }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // A card without a type is treated as a word list, which also decides what the second tab shows.
  const { id: listId = 0, type = 'list' } = card;
  // Runs again only when one of these values changes; a new card object for the same item causes
  // no further request.
  useEffect(() => void dispatch(getGroupListMembers({ groupId, listId, type })), [groupId, listId, type, dispatch]);
  const [tab, setTab] = useState(0);
  const item: PanelItem = { groupId, listId, type };
  const { loading, members, summary } = useSelector(selectGroupPage).groupListMembers[itemKey(item)] ?? {
    loading: true,
    members: [],
  };
  // A missing summary and a total of 0 are treated alike once loading is over. The tabs are left
  // out too, as neither would have anything to show.
  if (!loading && !summary?.total_results)
    return (
      <EmptyState
        image={schoolSucksIcon}
        title={t('general.no_results')}
        description={t('group_details.exercise_activity_empty_state')}
      />
    );
  // Lists lead to DifficultWordsList and any other type to GroupQuestionResults; the tab's title
  // and the label of the average follow the same choice.
  const isList = type === 'list';
  return (
    <>
      <Submenu
        menuItems={[
          { title: t('group_details.list_card_results_menu.results'), index: 0 },
          { title: t(`group_details.list_card_results_menu.${isList ? 'words' : 'questions'}`), index: 1 },
        ]}
        focusItemIndex={tab}
        onChange={setTab}
      />
      {tab === 0 ? (
        <>
          <ItemFigures summary={summary} isList={isList} loading={loading} />
          {loading ? (
            <SkeletonList count={3} type="card" className="member-row-skeleton" />
          ) : (
            <MemberRows members={members} item={item} />
          )}
        </>
      ) : isList ? (
        <DifficultWordsList item={item} />
      ) : (
        <GroupQuestionResults item={item} />
      )}
    </>
  );
}

/**
 * Calls a hook, so it has to be rendered as a component and not called as a function inside the
 * panel's condition. Members whose results came along get them combined; for the others ResultsRow
 * receives what to ask for, over the whole period.
 */
const MemberRows = ({ members, item }: { members: GroupMember[]; item: PanelItem }) =>
  useGradualRows(members).map((member) =>
    member.results?.length ? (
      <MemberCombinedResults key={member.id} member={member} results={member.results} item={item} />
    ) : (
      <ResultsRow
        key={member.id}
        record={member}
        resultsCount={member.results_count ?? 0}
        asked={{ ...item, userId: member.id, range: 'all' }}
      />
    ),
  );

function ItemFigures({ summary, isList, loading }: { summary?: ItemSummary; isList: boolean; loading: boolean }) {
  const { t } = useTranslation();
  // The zeros let the four figures be drawn before the summary is there. A localized grade wins
  // over the plain average, and a duration of 0 stays 0 without being formatted.
  const { total_users = 0, total_results = 0, average_grade = 0, average_duration = 0 } = summary ?? {};
  return (
    <ResultFigures
      loading={loading}
      figures={[
        { title: t('group_details.list_card_results_summary.pupils'), info: total_users, iconName: 'icon-person' },
        {
          title: t('group_details.list_card_results_summary.results'),
          info: total_results,
          iconName: 'icon-play-circle-filled',
        },
        {
          title: t(`group_details.list_card_results_summary.${isList ? 'avg_figure' : 'avg_score'}`),
          info: summary?.localized_average_grade || average_grade,
          iconName: 'icon-assessment',
        },
        {
          title: t('group_details.list_card_results_summary.avg_expensive'),
          info: average_duration && formatTimeSpent(average_duration),
          iconName: 'icon-timer',
        },
      ]}
    />
  );
}
