/*
 * Edits a local copy of the room's settings and sends it to the store only on saving. The copy is
 * compared with the present record to decide whether there is anything to save, and is thrown away
 * when the dialog opens or closes or the record changes. Closing the room is handed to a second
 * dialog, and the `isClosingModal` flag keeps this one from closing meanwhile.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { Dropdown } from '../../ui/dropdowns/Dropdown.tsx';
import { useOnChange } from '../../ui/kit/base/useOnChange.ts';
import { Switch } from '../../ui/kit/display/Switch.tsx';
import { Modal } from '../../ui/kit/overlays/modal/Modal.tsx';
import { extraOptionsIcon } from '../../ui/pictures/illustrations.ts';
import { changeBattleSettings, toggleCloseRoomModal, toggleRoomSettingsModal } from '../actions.ts';
import type { LiveBattleRoom } from '../records.ts';
import { selectBattleRoom, selectLiveBattle } from '../room/selectors.ts';
import './roomSettings.css';

/** What the host can change while the room is open. Its switches follow the room's record. */
export default function RoomSettingsModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { roomSettingsModalData, loadingUpdateSettings } = useSelector(selectLiveBattle);
  const { open, isClosingModal } = roomSettingsModalData;
  const room = useSelector(selectBattleRoom);
  // Read again on every render, so the comparison below is with the record as it stands now.
  const saved = readSettings(room);
  // `useState` takes `saved` only on the first render, when the room may still be null. Later
  // records reach the copy through `reset`.
  const [settings, setSettings] = useState(saved);
  const reset = () => setSettings(saved);
  useOnChange(open, reset);
  // A record that arrives while the host is choosing also replaces choices not yet saved.
  useOnChange(room, reset);
  // Once these are saved, the dialog closes. What was chosen in between would be lost without a word.
  const change = (next: Partial<typeof settings>) => {
    if (!loadingUpdateSettings) setSettings({ ...settings, ...next });
  };
  const { remote, locked, answer_locale } = settings;
  // Compares values, not clicks: turning `remote` on and off again leaves nothing to save, and the
  // button is disabled once more.
  const isChanged = remote !== saved.remote || locked !== saved.locked || answer_locale !== saved.answer_locale;

  // Sets the flag back to true as well, so the next opening starts with a dialog that can be
  // dismissed.
  const close = () => dispatch(toggleRoomSettingsModal({ open: false, isClosingModal: true }));
  const save = () => {
    // Sends the three settings together, the unchanged ones too. The loading check keeps a second
    // save from starting before the first is done.
    if (room && !loadingUpdateSettings) dispatch(changeBattleSettings({ code: room.code, data: settings }));
  };
  // The flag must be false before the other dialog opens, or an `onClose` here would close the
  // settings. `CloseRoomModal` sets it to true when it closes.
  const quit = () => {
    dispatch(toggleRoomSettingsModal({ isClosingModal: false }));
    dispatch(toggleCloseRoomModal({ open: true, type: 'host' }));
  };
  const answerIn = t('modals.exercise_setting_modal.answers_settings.answer_in_dd_title');
  return (
    <Modal
      isOpen={open}
      type="image"
      className="room-settings"
      imgModalUrl={extraOptionsIcon}
      imgBgColor="#6045fb"
      title={t('general.settings')}
      cancelBtnTitle={t('modals.default_cancel_btn_title')}
      onCancelClick={close}
      submitBtnTitle={t('general.save')}
      submitLoading={loadingUpdateSettings}
      disabled={!isChanged}
      onSubmitClick={save}
      onClose={() => isClosingModal && close()}
    >
      {room?.exercise_stage === 'vocabulary' && (
        <Dropdown
          type="form"
          floatingLabel
          color="grey"
          menuHeight="auto"
          name="settings-languages"
          label={answerIn}
          drawerTitle={answerIn}
          options={room.languages ?? []}
          optionValueKey="locale"
          optionTitleKey="name"
          value={room.languages?.find(({ locale }) => locale === answer_locale)}
          onChange={({ locale }) => change({ answer_locale: locale })}
          closeOnSelectItem
        />
      )}
      {room?.remote_option_available && (
        <div>
          <Switch
            title={t('live_battle.settings.remote_switcher')}
            checked={remote}
            onChange={(isOn) => change({ remote: isOn })}
          />
          <p className="remote-description">{t('live_battle.settings.remote_description')}</p>
        </div>
      )}
      <Switch
        title={t('live_battle.settings.lock_switcher')}
        checked={!locked}
        onChange={(isOpen) => change({ locked: !isOpen })}
      />
      <Button
        type="link"
        btnType="button"
        color="red"
        iconName="close"
        tabIndex={0}
        title={t('live_battle.settings.close_room_btn')}
        onClick={quit}
      />
    </Modal>
  );
}

/**
 * `Boolean` makes a missing flag equal to false, so a record without `locked` does not look
 * changed. The switch in the dialog shows the opposite: it is on when `locked` is false.
 */
const readSettings = (room: LiveBattleRoom | null) => ({
  remote: Boolean(room?.remote),
  locked: Boolean(room?.locked),
  answer_locale: room?.selected_language?.locale,
});
