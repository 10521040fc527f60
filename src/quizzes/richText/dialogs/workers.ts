/*
 * Uploads the pictures and sounds picked in the dialogs and gives each one to the text field that
 * asked for it. The field's callback comes with the action, so no editor is kept here. A new file
 * is uploaded first, then inserted, then success is reported; when the upload fails, neither later
 * step runs.
 */
import { nanoid } from '@reduxjs/toolkit';
import { uploadPresignedFile } from '../../../core/upload/uploadPresignedFile.ts';
import { every, shows, until } from '../../../core/workers.ts';
import {
  handleAddAudioModal,
  handleAddWysiwygImageModal,
  uploadAudio,
  uploadAudioError,
  uploadAudioSuccess,
  uploadWysiwygImage,
  uploadWysiwygImageError,
  uploadWysiwygImageSuccess,
} from './actions.ts';

export const richTextWatchers = [
  // Whoever cancels, or begins with another picture, does not want this one any more.
  until(
    handleAddWysiwygImageModal,
    every(
      uploadWysiwygImage,
      async ({ file, caption, editor }, tools) => {
        const { linkToFile } = await uploadPresignedFile('questions', file, tools);
        editor.addEmbedBlock({ kind: 'figure', data: { url: linkToFile, text: caption } });
        tools.put(uploadWysiwygImageSuccess());
      },
      shows('notification', uploadWysiwygImageError),
    ),
  ),
  until(
    handleAddAudioModal,
    every(
      uploadAudio,
      async ({ data: { inputFile, options, addEmbedBlock, editData } }, tools) => {
        // No upload is needed here: `id` and `src` stay and only `options` change. The field finds
        // the sound to replace by the `id` in `old`.
        if (editData) addEmbedBlock?.({ kind: 'audio', data: { ...editData, options }, old: editData });
        else if (inputFile) {
          const { linkToFile: src } = await uploadPresignedFile('questions', inputFile, tools);
          // Later edits find the sound by this `id`. Without `old`, it is added at the cursor.
          addEmbedBlock?.({ kind: 'audio', data: { id: nanoid(10), src, options } });
        }
        tools.put(uploadAudioSuccess());
      },
      shows('notification', uploadAudioError),
    ),
  ),
];
