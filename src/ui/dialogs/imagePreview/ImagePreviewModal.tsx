/*
 * Shows the picture whose address is in the store over the whole window. The button's `close` only
 * starts the fade-out; `onClosed` sets `open` to false in the store afterwards, so the picture
 * stays in place while the dialog fades.
 */
import { useId } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../buttons/Button.tsx';
import { MediaModal } from '../MediaModal.tsx';
import { setImagePreviewModal } from './actions.ts';
import { selectImagePreview } from './reducer.ts';

export default function ImagePreviewModal() {
  const dispatch = useDispatch();
  const { t } = useTranslation();
  const { open, imageSrc } = useSelector(selectImagePreview);
  // Ties the dialog to the img, whose alt text "preview" thereby becomes the dialog's accessible
  // name.
  const pictureId = useId();
  return (
    <MediaModal
      open={open}
      onClosed={() => dispatch(setImagePreviewModal({ open: false }))}
      className="image-preview"
      aria-labelledby={pictureId}
    >
      {(close) => (
        <>
          <Button
            type="close"
            small
            iconName="close"
            className="media-modal-close-btn"
            title={t('general.close')}
            tabIndex={0}
            onClick={close}
          />
          <img id={pictureId} className="preview" src={imageSrc ?? ''} alt="preview" />
        </>
      )}
    </MediaModal>
  );
}
