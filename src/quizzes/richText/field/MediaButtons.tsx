/*
 * Offers the buttons that bring pictures, videos, sounds and tables into a text. Pictures and
 * sounds begin with the choice of a file, which is checked before its dialog opens. A video goes
 * straight to its dialog, and a table is added at once without one. The dialogs receive `add` for
 * handing over their result.
 */
import { nanoid } from '@reduxjs/toolkit';
import { useRef } from 'react';
import { useDispatch } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { type UploadKind, validateUploadFile } from '../../../core/upload/validateUploadFile.ts';
import { handleAddAudioModal, handleAddVideoModal, handleAddWysiwygImageModal } from '../dialogs/actions.ts';
import type { AddEmbedBlock } from '../embeds.ts';
import { createTable } from '../table/tableRules.ts';
import type { WYSIWYGProps } from '../WYSIWYG.tsx';
import { ToolbarButton } from './ToolbarButton.tsx';

/** Pictures and tables, and where the field allows them videos and sounds. */
export function MediaButtons({ add, ...props }: WYSIWYGProps & { add: AddEmbedBlock }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  return (
    <>
      <FileButton
        kind="image"
        accept="image/*"
        iconName="add-photo-alternate"
        title={t('modals.add_wysiwyg_image_modal.title')}
        onChoose={(inputFile) =>
          dispatch(handleAddWysiwygImageModal({ open: true, editor: { addEmbedBlock: add }, inputFile }))
        }
      />
      {props.allowAddVideo && (
        <ToolbarButton
          iconName="add-video"
          title={t('modals.add_wysiwyg_video_modal.title')}
          onClick={() => dispatch(handleAddVideoModal({ open: true, addEmbedBlock: add }))}
        />
      )}
      {props.allowAddAudio && (
        <FileButton
          kind="audio"
          accept=".mp3, .wav"
          iconName="add-audio"
          title={t('modals.add_wysiwyg_audio_modal.title')}
          onChoose={(inputFile) => dispatch(handleAddAudioModal({ open: true, inputFile, addEmbedBlock: add }))}
        />
      )}
      <ToolbarButton
        iconName="table-add"
        title={t('components.wysiwyg.add_table')}
        onClick={() => add({ kind: 'table', data: createTable(nanoid(10)) })}
      />
    </>
  );
}

interface FileButtonProps {
  kind: UploadKind;
  /**
   * Narrows what the file picker of the browser suggests, which a user can get around. What is
   * really taken is decided by `kind` in `check`.
   */
  accept: string;
  iconName: string;
  title: string;
  /** Gets only files that may be uploaded. */
  onChoose: (file: File) => void;
}

/**
 * The browser's own file input cannot be styled like the other buttons, so it is hidden and the
 * visible button clicks it.
 */
function FileButton({ kind, accept, onChoose, ...look }: FileButtonProps) {
  const input = useRef<HTMLInputElement>(null);
  const check = async (file?: File) => {
    // Without a chosen file nothing happens. The check is awaited, so `onChoose` runs after the
    // change event is over.
    if (file && (await validateUploadFile(file, kind))) onChoose(file);
  };
  return (
    <>
      <ToolbarButton {...look} onClick={() => input.current?.click()} />
      <input
        ref={input}
        type="file"
        hidden
        accept={accept}
        onChange={({ target }) => {
          // The file has to be taken out before the value is cleared, because clearing empties the
          // list of files too.
          void check(target.files?.[0]);
          // The same file can be chosen again.
          target.value = '';
        }}
      />
    </>
  );
}
