/*
 * Keeps one state slice for each dialog that puts something into a text. Opening and closing lay
 * the given part over the slice, so keys left out keep their values: `{ open: false }` closes a
 * dialog and leaves its callback in place. The picture and sound slices also follow their uploads.
 */
import { createReducer } from '@reduxjs/toolkit';
import {
  type AnswerDialog,
  type AudioDialog,
  clearWysiwygAudioState,
  type FormulaDialog,
  handleAddAnswerModal,
  handleAddAudioModal,
  handleAddFormulaModal,
  handleAddVideoModal,
  handleAddWysiwygImageModal,
  type ImageDialog,
  uploadAudio,
  uploadAudioError,
  uploadAudioSuccess,
  uploadWysiwygImage,
  uploadWysiwygImageError,
  uploadWysiwygImageSuccess,
  type VideoDialog,
} from './actions.ts';

/* They hold callbacks and files, which live as long as the tab. */

const addWysiwygAnswerModalReducer = createReducer<AnswerDialog>(
  { open: false, addEmbedBlock: null, answerData: null },
  (builder) => builder.addCase(handleAddAnswerModal, (state, { payload }) => ({ ...state, ...payload.data })),
);

const addWysiwygFormulaModalReducer = createReducer<FormulaDialog>(
  { open: false, addEmbedBlock: null, formulaData: null },
  (builder) => builder.addCase(handleAddFormulaModal, (state, { payload }) => ({ ...state, ...payload.data })),
);

const addWysiwygVideoModalReducer = createReducer<VideoDialog>({ open: false, addEmbedBlock: null }, (builder) =>
  builder.addCase(handleAddVideoModal, (state, { payload }) => ({ ...state, ...payload.data })),
);

/**
 * A request sets `loading`. Success ends it and closes the dialog; an error ends it and leaves the
 * dialog open with its file and editor, so the author can submit again.
 */
const addWysiwygImageModalReducer = createReducer<ImageDialog>(
  { loading: false, open: false, editor: null, inputFile: null },
  (builder) =>
    builder
      .addCase(handleAddWysiwygImageModal, (state, { payload }) => ({ ...state, ...payload.data }))
      .addCase(uploadWysiwygImage, (state) => ({ ...state, loading: true }))
      .addCase(uploadWysiwygImageSuccess, (state) => ({ ...state, loading: false, open: false }))
      .addCase(uploadWysiwygImageError, (state) => ({ ...state, loading: false })),
);

/**
 * Serves as the first state and as the cleared one, so a new field of the dialog needs its empty
 * value only here.
 */
const noSound: AudioDialog = { loading: false, open: false, inputFile: null, editData: null, addEmbedBlock: null };

/**
 * Success merely closes the dialog. The file, edited sound and callback stay until
 * `clearWysiwygAudioState`, which the dialog dispatches through `clearState`.
 */
const addWysiwygAudioModalReducer = createReducer(noSound, (builder) =>
  builder
    .addCase(handleAddAudioModal, (state, { payload }) => ({ ...state, ...payload.data }))
    .addCase(uploadAudio, (state) => ({ ...state, loading: true }))
    .addCase(uploadAudioSuccess, (state) => ({ ...state, loading: false, open: false }))
    .addCase(uploadAudioError, (state) => ({ ...state, loading: false }))
    .addCase(clearWysiwygAudioState, () => noSound),
);

/**
 * These keys are the names under which the dialogs select their state. `hasOpenDialog` goes
 * through the same keys and reads `open` from each slice, so another dialog added here needs that
 * field.
 */
export const richTextDialogs = {
  addWysiwygAnswerModalReducer,
  addWysiwygFormulaModalReducer,
  addWysiwygVideoModalReducer,
  addWysiwygImageModalReducer,
  addWysiwygAudioModalReducer,
};
type Reducers = typeof richTextDialogs;
/** The part of the state that these dialogs read. */
export type DialogSlices = { [Slice in keyof Reducers]: ReturnType<Reducers[Slice]> };
