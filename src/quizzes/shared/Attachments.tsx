/*
 * Draws one button per picture, and a press dispatches the action that opens the preview with that
 * picture. The file name already labels the button, so the image has an empty `alt`.
 */
import { useDispatch } from 'react-redux';
import { setImagePreviewModal } from '../../ui/dialogs/imagePreview/actions.ts';
import type { QnaAttachment } from '../records.ts';
import './attachments.css';

/** The pictures of a question or answer. Each opens over the whole window. */
export function Attachments({ attachments = [] }: { attachments?: QnaAttachment[] }) {
  const dispatch = useDispatch();
  // A missing list counts as an empty one, and neither leaves an empty `ul` behind.
  if (!attachments.length) return null;
  return (
    <ul className="attachments">
      {attachments.map(({ id, image, file_name }) => (
        <li key={id}>
          <button type="button" onClick={() => dispatch(setImagePreviewModal({ open: true, imageSrc: image }))}>
            <img src={image} alt="" loading="lazy" />
            {file_name}
          </button>
        </li>
      ))}
    </ul>
  );
}
