/*
 * Describes the state of each dialog and the actions that change it. The `handle` actions carry
 * any part of a dialog's state, which the reducers lay over the old one, so one action both opens
 * and closes. `untilDialogsClose` waits for every runtime export of this module, so what is
 * exported here should be an action.
 */
import { createAction } from '@reduxjs/toolkit';
import type { AudioOptions } from '../../../ui/media/audio/AudioPlayer.tsx';
import type { AudioData, InlineAnswerData } from '../../../ui/richText/pageContent/documentFormat.ts';
import type { AddEmbedBlock } from '../embeds.ts';

/* The dialogs that put something into a text. A field opens one with `addEmbedBlock`, its way to receive the result. */

export interface AnswerDialog {
  open: boolean;
  addEmbedBlock: AddEmbedBlock | null;
  /** The blank that is edited. */
  answerData: Partial<InlineAnswerData> | null;
}
export interface FormulaDialog {
  open: boolean;
  addEmbedBlock: AddEmbedBlock | null;
  /** The source of the formula that is edited. */
  formulaData: string | null;
}
export interface VideoDialog {
  open: boolean;
  addEmbedBlock: AddEmbedBlock | null;
}
/** The part of a field that takes pictures. */
export interface PictureEditor {
  addEmbedBlock: AddEmbedBlock;
}
export interface ImageDialog {
  /**
   * True from the upload request until its success or error.
   */
  loading: boolean;
  open: boolean;
  editor: PictureEditor | null;
  inputFile: File | null;
}
export interface AudioDialog {
  loading: boolean;
  open: boolean;
  inputFile: File | null;
  /** The sound whose options are edited. */
  editData: AudioData | null;
  addEmbedBlock: AddEmbedBlock | null;
}

/**
 * Puts the argument under `payload.data`, where the reducers look: `{ open: false }` becomes `{
 * payload: { data: { open: false } } }`. The type arguments given below serve the compiler alone.
 */
const wrap = <T>(data: T) => ({ payload: { data } });

export const handleAddAnswerModal = createAction('HANDLE_ADD_WYSIWYG_ANSWER_MODAL', wrap<Partial<AnswerDialog>>);
export const handleAddFormulaModal = createAction('HANDLE_ADD_WYSIWYG_FORMULA_MODAL', wrap<Partial<FormulaDialog>>);
export const handleAddVideoModal = createAction('HANDLE_ADD_WYSIWYG_VIDEO_MODAL', wrap<Partial<VideoDialog>>);
export const handleAddWysiwygImageModal = createAction('HANDLE_ADD_WYSIWYG_IMAGE_MODAL', wrap<Partial<ImageDialog>>);
export const handleAddAudioModal = createAction('HANDLE_ADD_WYSIWYG_AUDIO_MODAL', wrap<Partial<AudioDialog>>);

/**
 * Not wrapped, unlike the audio request: the file, caption and editor lie directly in `payload`.
 */
export const uploadWysiwygImage = createAction<{ file: File; caption: string; editor: PictureEditor }>(
  'UPLOAD_WYSIWYG_IMAGE_REQUEST',
);
export const uploadWysiwygImageSuccess = createAction('UPLOAD_WYSIWYG_IMAGE_SUCCESS');
export const uploadWysiwygImageError = createAction('UPLOAD_WYSIWYG_IMAGE_ERROR');

/**
 * `Required` demands a value for every option, so none is left open in the request.
 */
export const uploadAudio = createAction(
  'UPLOAD_WYSIWYG_AUDIO_REQUEST',
  wrap<{ options: Required<AudioOptions> } & Pick<AudioDialog, 'inputFile' | 'editData' | 'addEmbedBlock'>>,
);
export const uploadAudioSuccess = createAction('UPLOAD_WYSIWYG_AUDIO_SUCCESS');
export const uploadAudioError = createAction('UPLOAD_WYSIWYG_AUDIO_ERROR');
/**
 * Puts the whole audio slice back to its start, where `handleAddAudioModal` changes only what it
 * is given.
 */
export const clearWysiwygAudioState = createAction('CLEAR_WYSIWYG_AUDIO_STATE');
