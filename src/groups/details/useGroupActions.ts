/*
 * Gathers the callbacks with which the page changes the open group. None of them changes it at
 * once: they open a dialog or ask for confirmation, and the change is requested from there. The id
 * comes from the render, while the lists, the form's data and the institute are read from the
 * store at the call.
 */
import { useDispatch, useSelector, useStore } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { type AddListsDialog, toggleAddListModal } from '../../lists/addLists/actions.ts';
import { useConfirmation } from '../../ui/dialogs/confirmation/useConfirmation.ts';
import type { BeginChange } from '../../ui/kit/base/useChange.ts';
import { toggleCreateGroupModal } from '../actions.ts';
import { isGroupOpen } from '../address.ts';
import { setGroupInfo } from '../createGroup/actions.ts';
import { describeGroup } from '../createGroup/groupForm.ts';
import { toggleAddManagerModal } from '../managers/actions.ts';
import { deleteGroup, leaveGroup } from '../overview/actions.ts';
import type { Group, GroupItemRef } from '../records.ts';
import { addGroupItems, getGroupLists, getGroupMembers, toggleGroupInviteModal } from './actions.ts';
import { selectGroupPage, type WithGroupDetails } from './reducer.ts';

/** What the header, the menu and the tabs offer to do with the open group. */
export function useGroupActions() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { getState } = useStore<WithGroupDetails>();
  const confirm = useConfirmation();
  // Until the group is loaded this is 0, so that the actions below carry a number in any case.
  const groupId = useSelector(selectGroupPage).groupDetails.id ?? 0;

  const openAddLists = (data: Partial<AddListsDialog>) => dispatch(toggleAddListModal(data));
  const closeAddLists = () => openAddLists({ isOpenAddListModal: false });
  return {
    addExercises: () => {
      // Read at the call, so lists that came in after the last render are used. Null means not
      // loaded and fetches them; an empty array means a group without exercises and fetches
      // nothing.
      const { lists } = selectGroupPage(getState());
      // The dialog hears of them.
      if (!lists) dispatch(getGroupLists({ groupId }));
      openAddLists({
        isOpenAddListModal: true,
        subjectId: groupId,
        groupId,
        type: 'addPractiseableItems',
        modalTitle: t('modals.add_lists_modal.title'),
        parentList: lists ?? [],
        isCombinedPractisingModal: false,
        setOpen: openAddLists,
        closeModal: closeAddLists,
        // The dialog closes without waiting for the answer; the worker of `addGroupItems` tells
        // how it ended.
        submitModal: (id, chosen) => {
          dispatch(addGroupItems({ id, practiceableItems: chosen as GroupItemRef[] }));
          closeAddLists();
        },
      });
    },
    /** On the tab with the group's link, or with `isByEmail` on the other. */
    invite: (isByEmail = false) => dispatch(toggleGroupInviteModal({ open: true, groupId }, isByEmail ? 1 : 0)),
    // The form's data is in the store before the dialog that shows it opens.
    edit: () => {
      dispatch(setGroupInfo({ createGroupInfo: describeGroup(selectGroupPage(getState()).groupDetails as Group) }));
      dispatch(toggleCreateGroupModal(true));
    },
    addManagers: () =>
      dispatch(
        toggleAddManagerModal({
          open: true,
          groupId,
          instituteId: selectGroupPage(getState()).groupDetails.institute?.id,
          // The members are fetched again only if the members tab of this same group is open when
          // the callback runs.
          callback: () => isGroupOpen(groupId, 'members') && dispatch(getGroupMembers({ groupId })),
        }),
      ),
    leave: (begin: BeginChange) =>
      confirm({
        title: t('general.are_you_sure'),
        description: t('group_details.actions.leave_group.desc'),
        submitBtnTitle: t('group_details.actions.leave_group.btn_title'),
        submitBtnIcon: 'logout',
        // `begin` is called on confirmation, not when the dialog opens, and what it returns goes
        // along as the callback for a failure.
        onConfirm: () => dispatch(leaveGroup({ groupId, route: '/groups/active', errorCallback: begin() })),
      }),
    remove: (begin: BeginChange) =>
      confirm({
        title: t('general.are_you_sure'),
        description: t('group_details.actions.delete_group.desc'),
        submitBtnTitle: t('group_details.actions.delete_group.btn_title'),
        onConfirm: () => dispatch(deleteGroup({ groupId, route: '/groups/active', errorCallback: begin() })),
      }),
  };
}
