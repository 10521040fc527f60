import { uploadPresignedFile } from '../../../core/upload/uploadPresignedFile.ts';
import { every, shows, until } from '../../../core/workers.ts';
import {
  handleAddWysiwygImageModal,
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
];
