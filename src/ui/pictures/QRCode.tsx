/*
 * Shows a text as a QR code in a box of a given width, and loads the drawing code separately
 * because only some screens need it.
 */
import { lazy } from '../../core/lazy.tsx';
import { joinClasses } from '../kit/base/joinClasses.ts';
import { Skeleton } from '../kit/base/Skeleton.tsx';
import './qrCode.css';

/**
 * One element for both waits, that for the caller's text and that for the drawing code, so the box
 * looks the same when one follows the other.
 */
const placeholder = <Skeleton className="skeleton-block" />;
const QRCodeImage = lazy(() => import('./QRCodeImage.tsx'), placeholder);

interface QRCodeProps {
  /** The text to encode. */
  url?: string;
  /**
   * For a text that is not known yet: no code is drawn from the default in the meantime.
   */
  loading?: boolean;
  /** In pixels; a narrower container makes it smaller. */
  width?: number;
  className?: string;
}

export function QRCode({ url = '', loading = false, width = 232, className }: QRCodeProps) {
  return (
    <div className={joinClasses('qr-code', className)} style={{ width }}>
      <div className="qr-code-wrap">{loading ? placeholder : <QRCodeImage text={url} />}</div>
    </div>
  );
}
