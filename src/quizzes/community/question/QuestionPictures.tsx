/*
 * Draws the attachments as a list of picture buttons; a press sends the address of that picture to
 * the shared preview dialog through the store, so nothing about the open picture is kept here.
 */
import { useDispatch } from 'react-redux';
import { setImagePreviewModal } from '../../../ui/dialogs/imagePreview/actions.ts';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import type { QnaAttachment } from '../../records.ts';
import './questionPictures.css';

/** The pictures of a question. Each opens over the whole window. */
export function QuestionPictures({ attachments = [] }: { attachments?: QnaAttachment[] }) {
  const dispatch = useDispatch();
  // A question that is still loading passes undefined, which becomes the empty array, so it leaves
  // no empty list either.
  if (!attachments.length) return null;
  return (
    <ul className="question-pictures">
      {attachments.map(({ id, image, file_name }) => (
        <li key={id}>
          <button
            type="button"
            aria-label={file_name}
            onClick={() => dispatch(setImagePreviewModal({ open: true, imageSrc: image }))}
          >
            <img src={image} alt="" />
            <span className="magnifier">
              <Icon name="search" />
            </span>
          </button>
        </li>
      ))}
    </ul>
  );
}
