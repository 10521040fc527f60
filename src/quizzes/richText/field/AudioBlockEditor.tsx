/*
 * Draws the player of one sound and below it a hint with a button for changing it. Nothing is
 * changed here: the button dispatches the opening of the audio dialog with the present data, and
 * removing is left to the parent.
 */
import { useDispatch } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { ButtonBase } from '../../../ui/kit/base/ButtonBase.tsx';
import { AudioPlayer } from '../../../ui/media/audio/AudioPlayer.tsx';
import type { AudioData } from '../../../ui/richText/pageContent/documentFormat.ts';
import { handleAddAudioModal } from '../dialogs/actions.ts';
import type { AddEmbedBlock } from '../embeds.ts';
import './audioBlockEditor.css';

interface AudioBlockEditorProps {
  data: AudioData;
  /**
   * Goes along with the action, so that the dialog has a way into the very text this sound stands
   * in.
   */
  addEmbedBlock: AddEmbedBlock;
  onRemove: () => void;
}

/** A sound in a text that is being written. */
export function AudioBlockEditor({ data, addEmbedBlock, onRemove }: AudioBlockEditorProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  return (
    <>
      <AudioPlayer src={data.src} options={data.options} onRemove={onRemove} />
      <div className="audio-block-options">
        {t('components.audio_player.admin_edit_description')}
        <ButtonBase
          type="link"
          color="purple"
          btnType="button"
          title={t('general.change')}
          onClick={() => dispatch(handleAddAudioModal({ open: true, editData: data, addEmbedBlock }))}
        />
      </div>
    </>
  );
}
