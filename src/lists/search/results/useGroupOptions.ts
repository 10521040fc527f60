import { useRef } from 'react';
import { useDispatch } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import {
  acceptInvitation,
  declineInvitation,
  deleteGroup,
  joinGroup,
  leaveGroup,
  retractInvitation,
} from '../../../groups/overview/actions.ts';
import { useConfirmation } from '../../../ui/dialogs/confirmation/useConfirmation.ts';
import type { CardOption } from '../../../ui/dropdowns/ActionCardDropdown.tsx';
import type { FoundGroup } from '../records.ts';
import type { GroupResultChange } from '../sections.ts';

interface Entry {
  icon: string;
  name:
    | 'accept_invitation'
    | 'delete_invitation'
    | 'delete_group.action'
    | 'leave_group.action'
    | 'request_to_join_group'
    | 'withdraw_request';
  /** Asked before it is done. */
  question?: 'delete_group' | 'leave_group' | 'decline_invitation' | 'withdraw_invitation';
  /** What it changes in the results. Whoever accepts an invitation goes to the group. */
  change?: GroupResultChange;
  create: typeof joinGroup | typeof acceptInvitation | typeof deleteGroup;
}

/** By how the user stands to the group; an owner or manager can delete it. */
const entries: Partial<Record<string, Entry[]>> = {
  none: [{ icon: 'group-add', name: 'request_to_join_group', change: 'request_to_join', create: joinGroup }],
  requested_to_join: [
    {
      icon: 'close',
      name: 'withdraw_request',
      question: 'withdraw_invitation',
      change: 'retract',
      create: retractInvitation,
    },
  ],
  invited_by_group_owner: [
    { icon: 'check', name: 'accept_invitation', create: acceptInvitation },
    {
      icon: 'close',
      name: 'delete_invitation',
      question: 'decline_invitation',
      change: 'decline',
      create: declineInvitation,
    },
  ],
  is_group_member_but_not_owner: [
    { icon: 'logout', name: 'leave_group.action', question: 'leave_group', change: 'leave', create: leaveGroup },
  ],
};
const ownEntries: Entry[] = [
  { icon: 'trash-can', name: 'delete_group.action', question: 'delete_group', change: 'delete', create: deleteGroup },
];

/** What the user can do with a group that was found; `onChange` hears of it once the server has done it. */
export function useGroupOptions(
  { id: groupId, status }: FoundGroup,
  onChange: (change: GroupResultChange) => void,
): CardOption[] {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const confirm = useConfirmation();
  // The menu changes once the server has answered; until then a second press would be refused.
  const isUnderWay = useRef(false);
  const settle = () => void (isUnderWay.current = false);
  return (entries[status ?? 'none'] ?? ownEntries).map(({ icon, name, question, change, create }) => {
    const callback = () => {
      settle();
      if (change) onChange(change);
    };
    const act = () => {
      if (isUnderWay.current) return;
      isUnderWay.current = true;
      dispatch(create({ groupId, navigatedFromGroupDetails: true, callback, errorCallback: settle }));
    };
    const ask = (about: NonNullable<typeof question>) =>
      confirm({
        title: t('general.are_you_sure'),
        description: t(`group_details.actions.${about}.desc`),
        submitBtnTitle: t(`group_details.actions.${about}.btn_title`),
        ...(about === 'leave_group' && { submitBtnIcon: 'logout' }),
        onConfirm: act,
      });
    return {
      icon_name: icon,
      name: t(`group_details.actions.${name}`),
      handler: () => (question ? ask(question) : act()),
    };
  });
}
