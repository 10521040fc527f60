import { Suspense } from 'react';
import { lazy } from '../../core/lazy.tsx';
import { joinClasses } from '../kit/base/joinClasses.ts';
import { Skeleton } from '../kit/base/Skeleton.tsx';
import './qrCode.css';

const QRCodeImage = lazy(() => import('./QRCodeImage.tsx'));

export interface QRCodeProps {
  /** The text to encode. */
  url?: string;
  loading?: boolean;
  /** In pixels; a narrower container makes it smaller. */
  width?: number;
  className?: string;
}

export function QRCode({ url = '', loading = false, width = 232, className }: QRCodeProps) {
  const placeholder = <Skeleton className="skeleton-block" />;
  return (
    <div className={joinClasses('qr-code', className)} style={{ width }}>
      <div className="qr-code-wrap">
        {loading ? (
          placeholder
        ) : (
          <Suspense fallback={placeholder}>
            <QRCodeImage text={url} />
          </Suspense>
        )}
      </div>
    </div>
  );
}
