/*
 * Shows a modal with two tabs for bringing people into the open group: its join link, or fields
 * for typed names. Whether it is open, loading and on which tab it starts comes from the store;
 * the current tab and the typed rows are local state. The rows go down to the form together with
 * their setter, so the modal itself can judge them and send them. The footer button and Enter in a
 * field both run the same submit.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { useOnChange } from '../../../ui/kit/base/useOnChange.ts';
import { Modal } from '../../../ui/kit/overlays/modal/Modal.tsx';
import { inviteUsers, toggleGroupInviteModal } from '../actions.ts';
import { selectGroupPage } from '../reducer.ts';
import { InviteByEmailForm } from './InviteByEmailForm.tsx';
import { checkRows, createRow, listInvited } from './invitedRows.ts';
import { JoinLink } from './JoinLink.tsx';

const linkTab = 0;
const emailTab = 1;

/** Invites people into the open group: by its link, or by their e-mail address or user name. */
export function GroupInviteModal({ isOnMembersPage }: { isOnMembersPage: boolean }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { groupInviteModal, inviteMembersForm, groupDetails } = useSelector(selectGroupPage);
  const { open, loading, activeTabIndex } = groupInviteModal;
  const [tab, setTab] = useState(activeTabIndex);
  const [rows, setRows] = useState(() => [createRow()]);
  // Used on opening and on a change of tab, so both start from one empty row and drop what was
  // typed before.
  const begin = (index: number) => {
    setTab(index);
    setRows([createRow()]);
  };
  // While it closes it stays as it is.
  useOnChange(open, (isOpenNow) => isOpenNow && begin(activeTabIndex));

  const { unknownUsers } = inviteMembersForm;
  // A later empty row has no error until it is demanded, so 'sem' followed by '' leaves the button
  // enabled. Pressing it marks the empty row, which then gets 'field_error' and disables the
  // button.
  const isReady = rows[0]?.value.trim() !== '' && checkRows(rows, unknownUsers).every(({ error }) => !error);
  const submit = () => {
    // Enter sends as often as it is pressed.
    if (!isReady || loading || groupDetails.id === undefined) return;
    // Filled rows may be marked too: the mark has an effect only while a row is blank.
    if (rows.some(({ value }) => !value.trim())) return setRows(rows.map((row) => ({ ...row, isDemanded: true })));
    dispatch(inviteUsers({ groupId: groupDetails.id, ...listInvited(rows), isOnMembersPage }));
  };
  return (
    <Modal
      type="scrollable"
      className={joinClasses('group-invite-modal', tab === linkTab && 'without-footer')}
      isOpen={open}
      title={t('modals.group_invite.title')}
      menuItems={[
        { index: linkTab, title: t('modals.group_invite.tabs.link') },
        { index: emailTab, title: t('modals.group_invite.tabs.email') },
      ]}
      activeTabIndex={tab}
      setActiveTabIndex={(index) => index !== tab && begin(index)}
      showCancel={false}
      showSubmit={tab === emailTab}
      submitBtnTitle={t('modals.group_invite.submit_btn_title')}
      submitBtnIcon="icon-send"
      submitLoading={loading}
      disabled={!isReady}
      onSubmitClick={submit}
      onClose={() => dispatch(toggleGroupInviteModal({ open: false }))}
    >
      {tab === linkTab ? (
        <>
          <p className="group-invite-text">{t('modals.group_invite.desc')}</p>
          <JoinLink hasQrCode />
        </>
      ) : (
        <InviteByEmailForm rows={rows} setRows={setRows} unknownUsers={unknownUsers} submit={submit} />
      )}
    </Modal>
  );
}
