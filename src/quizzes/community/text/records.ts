import type { QnaAttachmentChange } from '../../records.ts';

export interface UploadedPicture {
  /** Its address. */
  image: string;
  file_name: string;
}

/** What somebody has written, and the pictures beside it. */
export interface UserText {
  text: string;
  /** The removed pictures, then those that are there. */
  attachments: QnaAttachmentChange[];
}
export const noText: UserText = { text: '', attachments: [] };

/** Whether it differs from what stands on the page, which nothing does for a new text. */
export const isChanged = ({ text, attachments }: UserText, former = '') =>
  text.trim() !== former.trim() ||
  attachments.some(({ id, _destroy }) => (_destroy ? id !== undefined : id === undefined));

/** Pictures are looked at by a tutor before others see them. */
export const hasNewPictures = ({ attachments }: UserText) =>
  attachments.some(({ id, _destroy }) => id === undefined && !_destroy);
