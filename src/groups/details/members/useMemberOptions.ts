/*
 * Builds the menu of one person's card. The status selects the possible entries, the viewer's
 * rights filter them, and the handlers dispatch the matching action, some after a dialog. Most
 * changes call begin() while the action is built and pass its result as the error callback, which
 * ties them to the state of the card. Handlers read the store at the moment of the click.
 */
import { useDispatch, useStore } from 'react-redux';
import { createNotification } from '../../../core/failures/toasts.ts';
import { truncateText } from '../../../core/text/titles.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { getUserData } from '../../../core/user/actions.ts';
import type { WithUser } from '../../../core/user/reducer.ts';
import { selectUser } from '../../../core/user/selectors.ts';
import { useConfirmation } from '../../../ui/dialogs/confirmation/useConfirmation.ts';
import type { CardOption } from '../../../ui/dropdowns/ActionCardDropdown.tsx';
import type { BeginChange } from '../../../ui/kit/base/useChange.ts';
import { toggleSelectOwnerModal } from '../../managers/actions.ts';
import type { Group, GroupMember } from '../../records.ts';
import {
  declineUser,
  deleteUser,
  getGroupDetails,
  getGroupMembers,
  promoteGroupUserToManager,
  revokeUserInvite,
} from '../actions.ts';
import { selectGroupPage, type WithGroupDetails } from '../reducer.ts';
import type { GroupAction } from '../roles.ts';

/** What the viewer may do with somebody in the group: the menu of their card. */
export function useMemberOptions(
  member: GroupMember,
  { id: groupId = 0, institute }: Partial<Group>,
  rights: ReadonlySet<GroupAction>,
  begin: BeginChange,
): CardOption[] {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // Taking the store itself does not subscribe to it; a selector here would make every card follow
  // the store.
  const { getState } = useStore<WithGroupDetails & WithUser>();
  const confirm = useConfirmation();
  const { id: userId, status } = member;
  const reloadMembers = () => dispatch(getGroupMembers({ groupId }));
  /** The group is no longer the viewer's to manage, or to see. */
  const reloadAll = () => {
    // Runs after viewers have removed themselves as manager, and as the callback of handing over.
    // The group, its members and the viewer's own data are all requested again.
    dispatch(getGroupDetails({ groupId }));
    reloadMembers();
    dispatch(getUserData());
  };

  const isViewer = () => selectUser(getState()).id === userId;
  // With an institute the entry is worded as a deletion and isRole is false; without one only the
  // role goes, and isRole is true.
  const removeManager = () =>
    dispatch(
      deleteUser({
        groupId,
        groupUserId: userId,
        isRole: !institute,
        errorCallback: begin(),
        // Without an institute a notification names the person. After that, viewers who removed
        // themselves reload everything, while for somebody else the members are reloaded only if
        // there is no institute.
        callback: () => {
          const name = truncateText(member.first_name);
          if (!institute)
            dispatch(createNotification({ title: t('group_details.remove_manager_role_notification', { name }) }));
          if (isViewer()) reloadAll();
          else if (!institute) reloadMembers();
        },
      }),
    );
  // Asked only of managers who remove themselves. begin() runs inside removeManager, so cancelling
  // leaves the card as it was.
  const giveUpOwnRole = () =>
    confirm({
      title: t('general.are_you_sure'),
      // The names of these two texts are swapped: only who leads a group of an institute leaves it with the role.
      description: t(`group_details.remove_manager_role_description${institute ? '' : '_institute'}`),
      submitBtnTitle: institute ? t('general.remove') : t('group_details.remove_manager_role_btn'),
      submitBtnIcon: institute ? 'trash-can' : 'person-remove',
      onConfirm: removeManager,
    });
  // Opens a dialog that gets the present managers to choose from, and changes nothing by itself,
  // so begin() is not called. The managers are undefined while no members are loaded.
  const handOver = () => {
    const managers = selectGroupPage(getState()).members?.filter((one) => one.status === 'is_group_manager');
    dispatch(
      toggleSelectOwnerModal({ open: true, groupId, managers, institute: institute ?? null, callback: reloadAll }),
    );
  };

  const removal = { name: t('group_details.members_actions_options.delete'), icon_name: 'trash-can' };
  // Shared by managers and the owner, though the owner's entry leads to handOver.
  const roleRemoval = institute
    ? removal
    : { name: t('group_details.members_actions_options.remove_manager_role'), icon_name: 'person-remove' };
  // The object holds a list for every status and is indexed at its end. A status without a list
  // would give undefined, and the filter below would fail.
  const options: (CardOption & { right: GroupAction })[] = {
    is_group_member_but_not_owner: [
      {
        right: 'promoteMember' as const,
        name: t('group_details.members_actions_options.set_as_manager'),
        icon_name: 'person-manager',
        // Success changes the person's status, so the members are loaded again to move the card to
        // the managers.
        handler: () =>
          dispatch(
            promoteGroupUserToManager({ groupId, user: member, callback: reloadMembers, errorCallback: begin() }),
          ),
      },
      {
        right: 'removeMember' as const,
        ...removal,
        handler: () => dispatch(deleteUser({ groupId, groupUserId: userId, errorCallback: begin() })),
      },
    ],
    is_group_manager: [
      {
        right: 'removeManager' as const,
        ...roleRemoval,
        // Decided at the click: viewers are asked first, others are removed straight away.
        handler: () => (isViewer() ? giveUpOwnRole() : removeManager()),
      },
    ],
    is_group_owner: [{ right: 'handOver' as const, ...roleRemoval, handler: handOver }],
    requested_to_join: [
      {
        right: 'answerRequest' as const,
        name: t('group_details.members_actions_options.decline'),
        icon_name: 'trash-can',
        // declineUser calls the person's id userId, where deleting and revoking take the same
        // value as groupUserId.
        handler: () => dispatch(declineUser({ groupId, userId, errorCallback: begin() })),
      },
    ],
    invited_by_group_owner: [
      {
        right: 'withdrawInvitation' as const,
        name: t('group_details.members_actions_options.retract'),
        icon_name: 'trash-can',
        handler: () => dispatch(revokeUserInvite({ groupId, groupUserId: userId, errorCallback: begin() })),
      },
    ],
  }[status];
  // If no right matches, the list is empty and the card draws no menu.
  return options.filter(({ right }) => rights.has(right));
}
