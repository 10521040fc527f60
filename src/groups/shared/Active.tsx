/*
 * Shows the user's groups as cards, either all of them or those of one subject. Mounting asks for
 * the groups, and activeGroups in the store then decides between a skeleton, an empty state and
 * the lists. Groups from `license_groups` come first, in a section that can switch between own
 * groups and those of others, and the remaining groups follow. Both lists end in GroupCards, whose
 * menus ask for confirmation before a delete or leave action is dispatched.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useKept } from '../../core/addresses/kept.ts';
import { navigate } from '../../core/addresses/navigation.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { selectIsTeacher } from '../../core/user/selectors.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { EmptyState } from '../../ui/cards/EmptyState.tsx';
import { useConfirmation } from '../../ui/dialogs/confirmation/useConfirmation.ts';
import { SkeletonList } from '../../ui/kit/base/SkeletonList.tsx';
import type { BeginChange } from '../../ui/kit/base/useChange.ts';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { missionIcon } from '../../ui/pictures/illustrations.ts';
import { toggleCreateGroupModal } from '../actions.ts';
import { cleanGroupOverviewState, deleteGroup, getActiveGroups, leaveGroup } from '../overview/actions.ts';
import { selectGroupOverview } from '../overview/reducer.ts';
import type { GroupCard as GroupRecord } from '../records.ts';
import { GroupCard } from './GroupCard.tsx';
import { NewGroupMenu } from './NewGroupMenu.tsx';
import './active.css';

interface ActiveProps {
  /** Only the groups of this subject, on its page. */
  subjectId?: number | string;
  /**
   * Goes into the page title; without it the title of the general overview is used.
   */
  subjectName?: string;
}

/** The groups that the user leads or is a member of. */
export function Active({ subjectId, subjectName }: ActiveProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // Only changes the description in the empty state; the buttons there are the same for everybody.
  const isTeacher = useSelector(selectIsTeacher);
  const { activeGroups } = useSelector(selectGroupOverview);
  // When the subject changes, React runs the clean-up of the old one before this effect runs
  // again, so the state is cleaned first and the new groups are asked for afterwards. The other
  // order could wipe out the new request's state.
  useEffect(() => {
    dispatch(getActiveGroups({ subjectId }));
    // The overview of all groups keeps its counts while its tabs change.
    return () => void (subjectId !== undefined && dispatch(cleanGroupOverviewState()));
  }, [subjectId, dispatch]);

  // Both lists are also empty before the reply has come. The skeleton therefore depends on
  // activeGroups itself: going by the lengths alone would show the empty state during loading.
  const { groups = [], license_groups: instituteGroups = [] } = activeGroups ?? {};
  // Hands the subject of the page to the dialog; on the general overview it is undefined.
  const create = () => dispatch(toggleCreateGroupModal(true, subjectId));
  return (
    <div className="active-groups">
      <HelmetWrapper
        title={subjectName ? 'titles.subject_groups' : 'titles.group_overview'}
        titleProps={{ subjectName }}
      />
      {!activeGroups ? (
        <div className="group-cards" aria-hidden="true">
          <SkeletonList count={6} type="card" className="group-item-skeleton" />
        </div>
      ) : groups.length + instituteGroups.length === 0 ? (
        <EmptyState
          image={missionIcon}
          title={t('group_overview.active_group_empty_state.title')}
          description={t(
            isTeacher
              ? 'group_overview.active_group_empty_state.description_teacher'
              : 'group_overview.active_group_empty_state.description',
          )}
          btnTitle={t('group_overview.actions.create_new_group')}
          handleOnClick={create}
          showExtraBtn
          extraBtnTitle={t('group_overview.actions.search_group')}
          extraBtnIcon="icon-search"
          extraBtnOnClick={() => navigate('/search/groups')}
        />
      ) : (
        <>
          {instituteGroups.length > 0 && <InstituteGroups groups={instituteGroups} create={create} />}
          {groups.length > 0 && (
            <section>
              {instituteGroups.length > 0 && <h2>{t('group_overview.regular_groups_title')}</h2>}
              <GroupCards groups={groups} />
            </section>
          )}
          <NewGroupMenu
            subjectId={subjectId}
            button={
              <Button
                type="link"
                btnType="button"
                color="purple"
                className="add-group-btn"
                iconName="add"
                tabIndex={0}
                title={t('group_overview.create_group_btn_new')}
              />
            }
          />
        </>
      )}
    </div>
  );
}

/** A teacher's groups at a school, and those that colleagues lead. */
function InstituteGroups({ groups, create }: { groups: GroupRecord[]; create: () => void }) {
  const { t } = useTranslation();
  // The choice is kept under the name "groups" and starts at "own". It is not used directly,
  // because it can point to a tab that is no longer shown.
  const [chosen, setTab] = useKept<'own' | 'other'>('groups', 'own');
  // Also decides whether the tabs appear at all: with only own groups there is nothing to switch
  // between.
  const others = groups.filter(({ is_owner }) => !is_owner);
  // The last group of the others may have been left.
  const tab = others.length ? chosen : 'own';
  // This can be empty only on the "own" tab. With two groups that are both led by colleagues,
  // "own" has none and shows the empty state, while "other" has two. Without groups of others,
  // every group is an own one, and the parent renders this section only when there is at least
  // one.
  const shown = tab === 'own' ? groups.filter(({ is_owner }) => is_owner) : others;
  return (
    <section>
      <h2>{t('group_overview.license_groups_title')}</h2>
      {others.length > 0 && (
        <div className="institute-group-tabs">
          {(['own', 'other'] as const).map((name) => (
            <Button
              key={name}
              type="filter"
              btnType="button"
              tabIndex={0}
              active={name === tab}
              aria-pressed={name === tab}
              title={t(`group_overview.tabs.${name === 'own' ? 'own_groups' : 'managed_by_others'}`)}
              onClick={() => setTab(name)}
            />
          ))}
        </div>
      )}
      {shown.length > 0 ? (
        <GroupCards groups={shown} />
      ) : (
        <EmptyState
          image={missionIcon}
          title={t('group_overview.license_groups_empty_state.title')}
          description={t('group_overview.license_groups_empty_state.description')}
          btnTitle={t('group_overview.actions.create_new_group')}
          handleOnClick={create}
        />
      )}
    </section>
  );
}

/** An owner can delete a group, everybody else leave it. */
function GroupCards({ groups }: { groups: GroupRecord[] }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // One confirmation serves all cards in the list; the group it is about comes in through the
  // arguments of `remove` and `leave`.
  const confirm = useConfirmation();
  const remove = (groupId: number, begin: BeginChange) =>
    confirm({
      title: t('general.are_you_sure'),
      description: t('group_overview.remove_confirm.title'),
      submitBtnTitle: t('group_overview.remove_confirm.btn'),
      classnames: 'small',
      // `begin` is called on confirming and not when the dialog opens, so a card does not start
      // waiting for a choice that is then cancelled. What it returns goes along as errorCallback,
      // for use when the deletion fails.
      onConfirm: () => dispatch(deleteGroup({ groupId, errorCallback: begin() })),
    });
  const leave = (groupId: number, begin: BeginChange) =>
    confirm({
      title: t('general.are_you_sure'),
      description: t('group_overview.leave_confirm.title'),
      submitBtnTitle: t('group_overview.leave_confirm.btn'),
      submitBtnIcon: 'logout',
      classnames: 'small',
      // Follows the same path as deleting: the card starts to wait here, and the callback goes
      // with the action.
      onConfirm: () => dispatch(leaveGroup({ groupId, errorCallback: begin() })),
    });
  return (
    <ul className="group-cards">
      {groups.map((group) => (
        <GroupCard
          key={group.id}
          group={group}
          options={[
            group.is_owner
              ? {
                  name: t('group_details.actions.delete_group.action'),
                  icon_name: 'trash-can',
                  // `begin` belongs to the card whose menu was used, since each GroupCard gives
                  // its own to its menu. That way the right card waits, although the handlers are
                  // made here for the whole list.
                  handler: (_event, begin) => remove(group.id, begin),
                }
              : {
                  name: t('group_details.actions.leave_group.action'),
                  icon_name: 'logout',
                  handler: (_event, begin) => leave(group.id, begin),
                },
          ]}
        />
      ))}
    </ul>
  );
}
