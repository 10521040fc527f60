/*
 * Confirms leaving a room, with texts and consequences that depend on whether the store opened the
 * dialog for the host. Confirming tells the store first, then leaves the page and closes the
 * dialog. For the host this dialog works together with the room settings, which stop closing by
 * themselves while it is in use.
 */
import { useDispatch, useSelector } from 'react-redux';
import { goBack, navigateReplace } from '../../core/addresses/navigation.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Modal } from '../../ui/kit/overlays/modal/Modal.tsx';
import { SHARE_GROUP_IMAGE_URL } from '../../ui/pictures/illustrations.ts';
import { checkOutBattle, closeBattle, toggleCloseRoomModal, toggleRoomSettingsModal } from '../actions.ts';
import { selectBattleRoom, selectLiveBattle } from '../room/selectors.ts';

interface Props {
  /** Leaves the page without asking again. `go` leads where a button of the game leads. */
  leave: (go: () => void) => void;
}

/** Asks before the host closes the room, or a player leaves it. */
export default function CloseRoomModal({ leave }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { open, type } = useSelector(selectLiveBattle).closeRoomModalData;
  const code = useSelector(selectBattleRoom)?.code;
  const isHost = type === 'host';
  const who = isHost ? 'host' : 'user';

  const close = () => {
    dispatch(toggleCloseRoomModal({ open: false }));
    // The settings dialog gave up its own closing when it opened this one. Without this it would
    // keep ignoring `onClose` after the host cancels.
    if (isHost) dispatch(toggleRoomSettingsModal({ isClosingModal: true }));
  };
  const quit = () => {
    // A player checks out even when no record is there and `code` is undefined. Closing a room
    // needs its code.
    if (!isHost) dispatch(checkOutBattle(undefined, code));
    else if (code) dispatch(closeBattle(code));
    // `goBack` is handed over uncalled, as `leave` takes the function that navigates.
    leave(isHost ? goBack : () => navigateReplace('/live'));
    close();
  };
  return (
    <Modal
      isOpen={open}
      type="image"
      imgModalUrl={SHARE_GROUP_IMAGE_URL}
      imgBgColor="#6045fb"
      title={t(`live_battle.close_room_modal.${who}_title`)}
      cancelBtnTitle={t('modals.default_cancel_btn_title')}
      onCancelClick={close}
      submitBtnTitle={t('live_battle.close_room_modal.submit_btn')}
      submitBtnIcon="icon-close"
      submitBtnColor="red"
      onSubmitClick={quit}
      onClose={close}
    >
      <p className="desc">{t(`live_battle.close_room_modal.${who}_description`)}</p>
    </Modal>
  );
}
