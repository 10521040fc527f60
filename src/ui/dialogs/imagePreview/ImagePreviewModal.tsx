import { useId, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import { Button } from '../../buttons/Button.tsx';
import { joinClasses } from '../../kit/base/joinClasses.ts';
import { useDialogFocus } from '../../kit/overlays/focus.ts';
import { useLayer } from '../../kit/overlays/layers.ts';
import { usePresence } from '../../kit/overlays/presence.ts';
import { setImagePreviewModal } from './actions.ts';
import type { WithImagePreview } from './reducer.ts';
import './imagePreview.css';

export default function ImagePreviewModal() {
  const dispatch = useDispatch();
  const { open, imageSrc } = useSelector((state: WithImagePreview) => state.imagePreviewReducer);
  // It fades out first; only then does the store hear that it is closed.
  const [isClosing, setIsClosing] = useState(false);
  if (!open && isClosing) setIsClosing(false);
  const { isMounted, isShown } = usePresence(open && !isClosing, {
    showAfterMs: 200,
    removeAfterMs: 200,
    onGone: () => dispatch(setImagePreviewModal({ open: false })),
  });
  return isMounted && <Preview isShown={isShown} src={imageSrc ?? ''} onClose={() => setIsClosing(true)} />;
}

function Preview({ isShown, src, onClose }: { isShown: boolean; src: string; onClose: () => void }) {
  const { t } = useTranslation();
  const box = useRef<HTMLDivElement>(null);
  const pictureId = useId();
  useDialogFocus(box, true);
  // The dialog below takes no press meant for the picture.
  useLayer(true, { onEscape: onClose, onPress: () => {} });
  return createPortal(
    // biome-ignore lint/a11y/useKeyWithClickEvents: the keyboard has Escape and the button
    <div
      ref={box}
      className={joinClasses('media-modal', 'image-preview', isShown && 'open')}
      role="dialog"
      aria-modal="true"
      aria-labelledby={pictureId}
      tabIndex={-1}
      onClick={({ target }) => (target as Element).id !== pictureId && onClose()}
    >
      <div className="media-modal-backdrop" />
      <div className="container media-modal-wrap">
        <Button
          type="close"
          small
          iconName="close"
          className="media-modal-close-btn"
          title={t('general.close')}
          tabIndex={0}
        />
        <img id={pictureId} className="preview" src={src} alt="preview" />
      </div>
    </div>,
    document.body,
  );
}
