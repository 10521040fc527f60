/*
 * Lists the pictures with two buttons for each: one opens the preview through the store, the other
 * hands the picture back to the parent. Nothing is held here, so a picture disappears only once
 * the parent passes a list without it.
 */
import { useDispatch } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { setImagePreviewModal } from '../../../ui/dialogs/imagePreview/actions.ts';
import type { QnaAttachmentChange } from '../../records.ts';

interface AttachmentListProps {
  attachments: QnaAttachmentChange[];
  /**
   * Gets the very object from `attachments`, not a copy: UserWYSIWYG finds the picture to remove
   * by comparing objects.
   */
  onRemove: (attachment: QnaAttachmentChange) => void;
}

/** The pictures of a text that is being written. */
export function AttachmentList({ attachments, onRemove }: AttachmentListProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  if (!attachments.length) return null;
  return (
    <ul className="attachment-list">
      {attachments.map((attachment) => {
        const { image, file_name } = attachment;
        // A picture just uploaded has no id yet, so its address is the key and has to differ
        // within the list.
        return (
          <li key={image}>
            <button
              type="button"
              className="attachment-preview"
              onClick={() => dispatch(setImagePreviewModal({ open: true, imageSrc: image }))}
            >
              <img src={image} alt="" />
              {file_name}
            </button>
            <Button
              type="icon-link"
              btnType="button"
              color="medium-grey"
              iconName="close"
              tabIndex={0}
              aria-label={`${t('general.remove')} ${file_name}`}
              onClick={() => onRemove(attachment)}
            />
          </li>
        );
      })}
    </ul>
  );
}
