import { useCallback, useDeferredValue, useEffect, useEffectEvent, useMemo, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { SkeletonList } from '../../../ui/kit/base/SkeletonList.tsx';
import { CardsInView } from '../../../ui/longLists/CardsInView.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import { searchingIcon, teacherIcon } from '../../../ui/pictures/illustrations.ts';
import { FilterSort } from '../../../ui/search/FilterSort.tsx';
import { cleanMembersState, getGroupMembers, type ResultRange } from '../../details/actions.ts';
import { filterMembers, groupMembersByStatus, type MemberOrder } from '../../details/members/members.ts';
import { selectGroupPage } from '../../details/reducer.ts';
import type { GroupMember } from '../../records.ts';
import { setResultsModal } from '../actions.ts';
import { ResultsDrawer } from '../drawer/ResultsDrawer.tsx';
import { ResultCard } from '../ResultCard.tsx';
import { ResultsToggle } from '../ResultsToggle.tsx';
import type { ResultRecord } from '../resultRecord.ts';
import { useOwnersOnly } from '../useOwnersOnly.ts';
import { PeriodField } from './PeriodField.tsx';

/** How much each member of the group has practised in a period. */
export default function GroupResultsPerMember({ groupId }: { groupId: string }) {
  const dispatch = useDispatch();
  useOwnersOnly(groupId, 'members');
  const [period, setPeriod] = useState<ResultRange>('week');
  useEffect(() => {
    dispatch(getGroupMembers({ groupId, range: period }));
    return () => void dispatch(cleanMembersState());
  }, [groupId, period, dispatch]);
  const { members, groupDetails: group } = useSelector(selectGroupPage);
  return (
    <>
      <HelmetWrapper
        title={group.name ? 'titles.group_detail_activity' : undefined}
        titleProps={{ groupName: group.name }}
      />
      <div className="results-bar">
        <ResultsToggle groupId={groupId} selected="per-members" />
        <PeriodField period={period} onChange={setPeriod} />
      </div>
      <Members members={members} groupId={groupId} period={period} />
      <ResultsDrawer handleFilterRange={setPeriod} />
    </>
  );
}

interface MembersProps {
  /** Null while they load. */
  members: GroupMember[] | null;
  groupId: string;
  period: ResultRange;
}

function Members({ members, groupId, period }: MembersProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { institute, subject_data } = useSelector(selectGroupPage).groupDetails;
  const [view, setView] = useState<{ text: string; order: MemberOrder }>({ text: '', order: 'last_practised' });
  // Typing goes on while the cards are drawn.
  const { text, order } = useDeferredValue(view);
  const shown = useMemo(() => {
    const found = text ? filterMembers(members ?? [], text) : (members ?? []);
    return groupMembersByStatus(found, order).is_group_member_but_not_owner ?? [];
  }, [members, text, order]);
  const openRecord = useEffectEvent((currentItem: ResultRecord) =>
    dispatch(
      setResultsModal({
        open: true,
        list: shown,
        currentItem,
        componentData: { type: 'memberCardActivity', groupId, filterRange: period },
      }),
    ),
  );
  // The same function each time: a new one draws all cards again.
  const open = useCallback((record: ResultRecord) => openRecord(record), []);
  const orders: { title: string; key: MemberOrder }[] = (
    ['first_name', 'last_name', 'last_added', 'last_practised'] as const
  ).map((key) => ({ key, title: t(`group_details.activity_order_options.${key}`) }));

  // The field keeps its text while another period loads.
  if (members && !members.some(({ status }) => status === 'is_group_member_but_not_owner'))
    return (
      <EmptyState
        image={teacherIcon}
        title={t('group_details.members_activity_empty_state.title')}
        description={
          institute
            ? t('group_details.members_activity_empty_state.description', {
                context: 'institute',
                subjectName: subject_data?.name,
              })
            : t('group_details.members_activity_empty_state.description')
        }
      />
    );
  return (
    <>
      <FilterSort
        placeholder={t('group_details.filter_members')}
        handleFilter={(typed) => setView({ ...view, text: typed })}
        handleSorting={({ key }) => setView({ ...view, order: key })}
        sortingOptions={orders}
        selectedSortingOption={orders.find(({ key }) => key === view.order)}
      />
      {!members ? (
        <div className="result-cards" aria-hidden="true">
          <SkeletonList count={6} className="result-card-skeleton" />
        </div>
      ) : shown.length > 0 ? (
        <div className="result-cards">
          <CardsInView items={shown} className="result-cards">
            {(member) => (
              <ResultCard
                key={member.id}
                record={member}
                info={
                  member.results_count
                    ? t('general.resultsWithCount', { count: member.results_count })
                    : t('general.no_results')
                }
                isEmpty={!member.results_count}
                onOpen={open}
              />
            )}
          </CardsInView>
        </div>
      ) : (
        <EmptyState
          image={searchingIcon}
          title={t('search.search_empty_state.title', { searchTerms: text })}
          description={t('search.search_empty_state.description')}
        />
      )}
    </>
  );
}
