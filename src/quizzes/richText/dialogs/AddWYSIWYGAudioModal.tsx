/*
 * Previews a sound and collects what its listeners may do with it. The ticked options go straight
 * to the player, so the author tries out the same settings that are submitted. Submitting only
 * dispatches `uploadAudio`; the reducer then shows the loading state and closes the dialog on
 * success, while an error leaves it open for another try.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Checkbox } from '../../../ui/kit/display/Checkbox.tsx';
import { Modal } from '../../../ui/kit/overlays/modal/Modal.tsx';
import { AudioPlayer } from '../../../ui/media/audio/AudioPlayer.tsx';
import { clearWysiwygAudioState, handleAddAudioModal, uploadAudio } from './actions.ts';
import type { DialogSlices } from './reducers.ts';
import { useFileAddress } from './useFileAddress.ts';
import './audioModal.css';

/**
 * Each name is also a key of `options`. `as const` keeps the names as literal types, so that
 * `options[name]` can be checked.
 */
const audioOptions = [
  { name: 'replay', title: 'modals.add_wysiwyg_audio_modal.option_replay' },
  { name: 'rewinding', title: 'modals.add_wysiwyg_audio_modal.option_rewinding' },
  { name: 'speed', title: 'modals.add_wysiwyg_audio_modal.option_speed' },
] as const;
/**
 * What is not stored counts as allowed: stored options of `{ speed: false }` give replay and
 * rewinding `true` and speed `false`.
 */
const everything = { replay: true, rewinding: true, speed: true };

/** Puts a sound into a text, and says what its listeners may do. The author hears it as they will. */
export default function AddWYSIWYGAudioModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const dialog = useSelector((state: DialogSlices) => state.addWysiwygAudioModalReducer);
  const { open, loading, inputFile, editData, addEmbedBlock } = dialog;
  const [options, setOptions] = useState({ ...everything, ...editData?.options });
  // Set by the player. While it is `false`, `onClose` does nothing, but the cancel button still
  // closes.
  const [canClose, setCanClose] = useState(true);
  // The address of the chosen file, played when no stored sound is being edited.
  const chosen = useFileAddress(inputFile);

  // The file and the edited sound stay in the store here; `clearState` resets them.
  const close = () => dispatch(handleAddAudioModal({ open: false }));
  return (
    <Modal
      isOpen={open}
      className="add-wysiwyg-audio-modal"
      title={t(editData ? 'modals.add_wysiwyg_audio_modal.title_edit' : 'modals.add_wysiwyg_audio_modal.title')}
      cancelBtnTitle={t('modals.default_cancel_btn_title')}
      submitBtnTitle={t(editData ? 'general.edit' : 'general.add')}
      submitLoading={loading}
      onClose={() => canClose && close()}
      onCancelClick={close}
      onSubmitClick={() => dispatch(uploadAudio({ inputFile, options, addEmbedBlock, editData }))}
      clearState={() => dispatch(clearWysiwygAudioState())}
    >
      <AudioPlayer src={editData?.src ?? chosen} options={options} setCanModalClose={setCanClose} />
      <fieldset className="audio-options">
        <legend>{t('modals.add_wysiwyg_audio_modal.options_title')}</legend>
        {audioOptions.map(({ name, title }) => (
          <Checkbox
            key={name}
            text={t(title)}
            checked={options[name]}
            onChange={(isAllowed) => setOptions({ ...options, [name]: isAllowed })}
          />
        ))}
      </fieldset>
    </Modal>
  );
}
