/*
 * Loads the members of a group and draws them as cards, divided by their standing. MembersTab
 * sends the request and shows placeholders until the data is there; People then passes the list
 * through listPeople, filterMembers and groupMembersByStatus. The filter text and the order form
 * one kept view, and a deferred copy of it drives the filtering. Owners also get the filter, the
 * requests, the invitations and the invitation section, or an empty state if they are alone or
 * nothing matches.
 */
import { useDeferredValue, useEffect, useMemo } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useKept } from '../../../core/addresses/kept.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { SkeletonList } from '../../../ui/kit/base/SkeletonList.tsx';
import { CardsInView } from '../../../ui/longLists/CardsInView.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import { missionIcon, searchingIcon } from '../../../ui/pictures/illustrations.ts';
import { FilterSort } from '../../../ui/search/FilterSort.tsx';
import type { GroupMember } from '../../records.ts';
import { getGroupMembers } from '../actions.ts';
import { InviteMembersSection } from '../inviting/InviteMembersSection.tsx';
import { selectGroupPage } from '../reducer.ts';
import { useGroupActions } from '../useGroupActions.ts';
import { useGroupRights } from '../useGroupRights.ts';
import { MemberCard } from './MemberCard.tsx';
import { filterMembers, groupMembersByStatus, listPeople, type MemberOrder } from './members.ts';
import './membersTab.css';

/** The people of the group; its owners also see who wants to join, and invite others. */
export function MembersTab({ groupId }: { groupId: string }) {
  const dispatch = useDispatch();
  const { members, groupDetails: group } = useSelector(selectGroupPage);
  // The void makes the effect return nothing, as React would take a returned value for a cleanup.
  // A change of groupId loads again.
  useEffect(() => void dispatch(getGroupMembers({ groupId })), [groupId, dispatch]);
  return (
    <>
      <HelmetWrapper
        title={group.name ? 'titles.group_detail_members' : undefined}
        titleProps={{ groupName: group.name }}
      />
      {members && group.id !== undefined ? (
        <People members={members} />
      ) : (
        <div className="member-cards" aria-hidden="true">
          <SkeletonList count={6} type="card" className="list-item-skeleton" />
        </div>
      )}
    </>
  );
}

function People({ members }: { members: GroupMember[] }) {
  const { t } = useTranslation();
  // Read here once and handed to the cards, which do not read the store themselves.
  const group = useSelector(selectGroupPage).groupDetails;
  const { creator, is_owner: isOwner } = group;
  const rights = useGroupRights();
  // listPeople builds a new array on every call; without the memo the one for shown would never
  // hold. The creator is appended with the status 'is_group_owner', and with the id 1 if they
  // bring none. A member may have that id too, so the owner's card has a fixed key.
  const people = useMemo(() => listPeople(members, creator), [members, creator]);
  const [view, setView] = useKept<{ text: string; order: MemberOrder }>('members', { text: '', order: 'id' });
  // Typing goes on while the cards are drawn.
  const { text, order } = useDeferredValue(view);
  // On the first draw after a key press, text still has its earlier value, so this returns the
  // same object and the filtering waits for the deferred draw.
  const shown = useMemo(() => groupMembersByStatus(filterMembers(people, text), order), [people, text, order]);
  // The keys are fields of a member that the sorting reads directly. The title for 'last_added'
  // stands for 'id', which sorts from high to low.
  const orders: { title: string; key: MemberOrder }[] = [
    { title: t('group_details.activity_order_options.first_name'), key: 'first_name' },
    { title: t('group_details.activity_order_options.last_name'), key: 'last_name' },
    { title: t('group_details.activity_order_options.last_added'), key: 'id' },
  ];

  // Counts the unfiltered people, owner included, so a filter without matches does not lead here,
  // and one open request or invitation is enough to get past it. The return has to stay below the
  // hooks, which must run on every draw.
  if (isOwner && people.length <= 1) return <NobodyYet />;
  const plain = shown.is_group_member_but_not_owner ?? [];
  // A status has a key only if somebody with it passed the filter. An owner with three plain
  // members gives 2. If the filter leaves just one of those members it is 1, and the invitation
  // section disappears; 0 means that nothing matched.
  const kinds = Object.keys(shown).length;
  // Spread into every card, so all of them get the same two references and memo can compare them.
  const shared = { group, rights };
  return (
    <div className="group-members">
      {isOwner && (
        <FilterSort
          text={view.text}
          handleFilter={(typed) => setView({ ...view, text: typed })}
          handleSorting={({ key }) => setView({ ...view, order: key })}
          sortingOptions={orders}
          selectedSortingOption={orders.find(({ key }) => key === view.order)}
        />
      )}
      {isOwner && kinds === 0 && <NobodyFound text={text} />}
      <div className="member-cards">
        <CardsInView items={plain} className="member-cards">
          {(member) => <MemberCard key={member.id} member={member} {...shared} />}
        </CardsInView>
        <ul className="member-cards">
          {shown.is_group_manager?.map((member) => (
            <MemberCard key={member.id} member={member} {...shared} label={t('group_details.manager')} />
          ))}
          {shown.is_group_owner?.slice(0, 1).map((member) => (
            <MemberCard key="owner" member={member} {...shared} label={t('group_details.owner')} />
          ))}
        </ul>
      </div>
      {isOwner && shown.requested_to_join && (
        <section>
          <h2>
            {t('group_details.request_user_title')}
            <span className="vorp-notification-bubble priority">{shown.requested_to_join.length}</span>
          </h2>
          <ul className="member-cards">
            {shown.requested_to_join.map((member) => (
              <MemberCard key={member.id} member={member} {...shared} />
            ))}
          </ul>
        </section>
      )}
      {isOwner && shown.invited_by_group_owner && (
        <section>
          <h2>{t('general.invited')}</h2>
          <ul className="member-cards">
            {shown.invited_by_group_owner.map((member) => (
              <MemberCard key={member.id} member={member} {...shared} />
            ))}
          </ul>
        </section>
      )}
      {isOwner && kinds > 1 && <InviteMembersSection />}
    </div>
  );
}

/**
 * Takes the place of the whole tab, filter included, while the owner is the only one there. The
 * description names the institute if the group has one.
 */
function NobodyYet() {
  const { t } = useTranslation();
  const { institute } = useSelector(selectGroupPage).groupDetails;
  const { invite } = useGroupActions();
  return (
    <EmptyState
      image={missionIcon}
      title={t('group_details.members_empty_state.title')}
      description={
        institute
          ? t('group_details.members_empty_state.description_institute', { instituteName: institute.name })
          : t('group_details.members_empty_state.description')
      }
      btnTitle={t('group_details.members_empty_state.btnTitle')}
      btnIcon="icon-person-add"
      handleOnClick={() => invite()}
    />
  );
}

/**
 * Gets the deferred text, so the title names the search whose result is on the screen and not
 * letters typed since. The filter stays above it.
 */
function NobodyFound({ text }: { text: string }) {
  const { t } = useTranslation();
  const { invite } = useGroupActions();
  return (
    <EmptyState
      image={searchingIcon}
      title={t('search.search_empty_state.title', { searchTerms: text })}
      description={t('search.search_empty_state.description')}
      btnTitle={t('group_details.members_empty_state.btnTitle')}
      btnIcon="icon-person-add"
      handleOnClick={() => invite()}
    />
  );
}
