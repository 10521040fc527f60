/*
 * Draws a section with the join link, its switch for automatic joining and a button that calls
 * invite(true). It passes nothing about the group on, because JoinLink reads that from the store.
 * Without hasQrCode the link comes without a picture.
 */
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { useGroupActions } from '../useGroupActions.ts';
import { JoinLink } from './JoinLink.tsx';
import './inviteMembersSection.css';

/** The link of the group, for its owners to hand on. */
export function InviteMembersSection() {
  const { t } = useTranslation();
  const { invite } = useGroupActions();
  return (
    <section className="invite-members-section">
      <h2>{t('group_details.invite_members_section.title')}</h2>
      <p>{t('group_details.invite_members_section.desc')}</p>
      <JoinLink />
      <Button
        type="link"
        btnType="button"
        color="purple"
        tabIndex={0}
        title={t('group_details.invite_members_section.invite_via_email')}
        onClick={() => invite(true)}
      />
    </section>
  );
}
