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

/** Pictures are looked at by a tutor before others see them. */
export const hasNewPictures = ({ attachments }: UserText) =>
  attachments.some(({ id, _destroy }) => id === undefined && !_destroy);
