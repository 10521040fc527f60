/*
 * Builds the results page that shows how much each member of a group practised in a chosen period.
 * The period is held by the page and shared three ways: it drives the request for the members,
 * fills the period field and travels with the cards to the drawer. A period chosen in the drawer
 * comes back through handleFilterRange, so page and drawer stay on the same one. Members filters
 * and sorts what arrived, and keeps its search field in place while another period loads.
 */
import { useDeferredValue, useEffect, useMemo } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useKept } from '../../../core/addresses/kept.ts';
import { useIsMobile } from '../../../core/device/platform.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { SkeletonList } from '../../../ui/kit/base/SkeletonList.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import { teacherIcon } from '../../../ui/pictures/illustrations.ts';
import { FilterSort } from '../../../ui/search/FilterSort.tsx';
import { cleanMembersState, getGroupMembers, type ResultRange } from '../../details/actions.ts';
import { filterMembers, groupMembersByStatus, type MemberOrder } from '../../details/members/members.ts';
import { selectGroupPage } from '../../details/reducer.ts';
import type { GroupMember } from '../../records.ts';
import { ResultsDrawer } from '../drawer/ResultsDrawer.tsx';
import { ResultCards } from '../ResultCards.tsx';
import { ResultsToggle } from '../ResultsToggle.tsx';
import { useOwnersOnly } from '../useOwnersOnly.ts';
import { PeriodField } from './PeriodField.tsx';

/** How much each member of the group has practised in a period. */
export default function GroupResultsPerMember({ groupId }: { groupId: string }) {
  const dispatch = useDispatch();
  useOwnersOnly(groupId, 'members');
  // Starts with the week when no other period has been kept.
  const [period, setPeriod] = useKept<ResultRange>('period', 'week');
  // On a change of period React runs the cleanup of the old effect first, so cleanMembersState is
  // dispatched before the next request and cannot wipe out its answer. The cleanup also runs when
  // the page is left.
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
  /**
   * Handed to the cards as filterRange, the name under which the drawer reads the period from its
   * own data.
   */
  period: ResultRange;
}

function Members({ members, groupId, period }: MembersProps) {
  const { t } = useTranslation();
  // Both values serve the empty state alone: a group with an institute gets a description that
  // names the subject.
  const { institute, subject_data } = useSelector(selectGroupPage).groupDetails;
  // Text and order share one object, so each handler spreads the view to keep the other half. The
  // field shows this value at once, while the cards follow the deferred copy.
  const [view, setView] = useKept<{ text: string; order: MemberOrder }>('members', {
    text: '',
    order: 'last_practised',
  });
  // Beside the menu, the long text is cut.
  const isPhone = useIsMobile();
  // Typing goes on while the cards are drawn.
  const { text, order } = useDeferredValue(view);
  // An empty text skips the filter. After sorting by status, the group of members who are not
  // owners is the one shown, so owners get no card. That group may be missing, when nobody matches
  // for instance, and then gives an empty array. Members that are still null are treated as none
  // here, and the skeleton below takes the place of the cards.
  const shown = useMemo(() => {
    const found = text ? filterMembers(members ?? [], text) : (members ?? []);
    return groupMembersByStatus(found, order).is_group_member_but_not_owner ?? [];
  }, [members, text, order]);
  // The keys are listed as constants so that they fit MemberOrder, and each also completes the
  // name of its translation. The empty state that follows looks at the unfiltered members, so a
  // search without a match keeps the field on the page.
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
        text={view.text}
        placeholder={isPhone ? undefined : t('group_details.filter_members')}
        handleFilter={(typed) => setView({ ...view, text: typed })}
        handleSorting={({ key }) => setView({ ...view, order: key })}
        sortingOptions={orders}
        selectedSortingOption={orders.find(({ key }) => key === view.order)}
      />
      {members ? (
        <ResultCards
          records={shown}
          text={text}
          getCount={(member) => member.results_count}
          countText="general.resultsWithCount"
          componentData={{ type: 'memberCardActivity', groupId, filterRange: period }}
        />
      ) : (
        <div className="result-cards" aria-hidden="true">
          <SkeletonList count={6} type="card" className="result-card-skeleton" />
        </div>
      )}
    </>
  );
}
