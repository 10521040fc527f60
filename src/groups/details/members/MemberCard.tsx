/*
 * Draws one person as a list item with picture, name, role label and address, plus an accept
 * button and a menu where status and rights allow them. The menu entries come from
 * useMemberOptions, which is given begin from useCardChange; that hook also supplies the ref and
 * the changing state of the card. Whether a request was accepted is kept in the card and not in
 * the button, because it disables the menu too.
 */
import { memo, useState } from 'react';
import { useDispatch } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { CardLink } from '../../../ui/buttons/CardLink.tsx';
import { ActionCardDropdown } from '../../../ui/dropdowns/ActionCardDropdown.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { Label } from '../../../ui/kit/base/Label.tsx';
import { Avatar } from '../../../ui/kit/display/Avatar.tsx';
import { getMemberName } from '../../names.ts';
import type { Group, GroupMember } from '../../records.ts';
import { useCardChange } from '../../shared/useCardChange.ts';
import { acceptUser } from '../actions.ts';
import type { GroupAction } from '../roles.ts';
import { useMemberOptions } from './useMemberOptions.ts';
import '../../shared/rowCard.css';

interface MemberCardProps {
  member: GroupMember;
  /** The role, where it is a special one. */
  label?: string;
  /**
   * Like rights, this is compared by reference in memo: a new object on every draw of the parent
   * would draw all cards again.
   */
  group: Partial<Group>;
  /** Of the viewer. */
  rights: ReadonlySet<GroupAction>;
}

/**
 * Somebody in the group, or on the way into it. The card leads to their profile. It reads nothing from the store: a
 * thousand of them would be drawn with every change.
 */
export const MemberCard = memo(function MemberCard({ member, label, group, rights }: MemberCardProps) {
  const { status, profile_image, public_profile_url } = member;
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const [isAccepted, setIsAccepted] = useState(false);
  const { card, isChanging, begin } = useCardChange();
  // Already filtered by status and rights; an empty list means that no menu is drawn.
  const options = useMemberOptions(member, group, rights, begin);
  // The markup below allows for an empty name: the address then serves as the title of the link
  // and the menu.
  const name = getMemberName(member);
  // An invited person's address is shown whatever the rights. That of somebody who asks to join
  // stays hidden even with 'seeAddresses'; for everybody else that right decides.
  const isAddressShown =
    status === 'invited_by_group_owner' || (status !== 'requested_to_join' && rights.has('seeAddresses'));
  const address = isAddressShown ? member.email : undefined;
  return (
    <li ref={card} className={joinClasses('row-card member-card', isMenuOpen && 'active', isChanging && 'changing')}>
      {public_profile_url && <CardLink to={public_profile_url} title={name || address} />}
      <Avatar
        size="middle"
        image={profile_image?.image_url}
        letter={profile_image?.profile_letter}
        backgroundColor={profile_image?.profile_color}
        icon="person"
      />
      <div className="member-card-texts">
        {(name || label) && (
          <span className="name">
            <span className="title">{name}</span>
            {label && <Label title={label} />}
          </span>
        )}
        {address && <span className="address">{address}</span>}
      </div>
      {status === 'requested_to_join' && rights.has('answerRequest') && (
        <AcceptButton member={member} groupId={group.id ?? 0} isAccepted={isAccepted} onAccept={setIsAccepted} />
      )}
      {options.length > 0 && (
        // Who was let in can no longer be rejected.
        <ActionCardDropdown
          title={name || address}
          options={options}
          onActive={setIsMenuOpen}
          disabled={isAccepted}
          loading={isChanging}
        />
      )}
    </li>
  );
});

interface AcceptButtonProps {
  member: GroupMember;
  /**
   * The card passes 0 if the group has no id; MembersTab draws people only once the id is there.
   */
  groupId: number;
  isAccepted: boolean;
  /** Given false when the server has refused. */
  onAccept: (isAccepted: boolean) => void;
}

function AcceptButton({ member, groupId, isAccepted, onAccept }: AcceptButtonProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const accept = () => {
    // The button is not disabled after the first click, so this keeps a second one from sending
    // the request again.
    if (isAccepted) return;
    // Set before the request goes out, so the button changes at once. The error callback sets it
    // back, which also enables the menu again.
    onAccept(true);
    const { id: userId, first_name: firstName, last_name: lastName } = member;
    dispatch(acceptUser({ groupId, userId, firstName, lastName, errorCallback: () => onAccept(false) }));
  };
  return (
    <Button
      type="add"
      btnType="button"
      tabIndex={0}
      className={isAccepted ? 'accept' : undefined}
      aria-pressed={isAccepted}
      title={t('group_details.accept_btn_title')}
      onClick={accept}
    />
  );
}
