/*
 * Shows a text as a QR code and loads the drawing library only when a code is first rendered. The
 * same placeholder covers both waits: for the caller's data, through `loading`, and for the
 * library, through `Suspense`. The import of the type above is erased and does not pull the
 * library in.
 */
import type { QRCodeSVG } from 'qrcode.react';
import { type ComponentProps, memo, Suspense } from 'react';
import { lazy } from '../../core/lazy.tsx';
import { joinClasses } from '../kit/base/joinClasses.ts';
import { Skeleton } from '../kit/base/Skeleton.tsx';
import './qrCode.css';

/**
 * A lazy component has to be a default export, so the library's named one is wrapped.
 */
const Code = lazy<ComponentProps<typeof QRCodeSVG>>(async () => ({
  default: (await import('qrcode.react')).QRCodeSVG,
}));

export interface QRCodeProps {
  className?: string;
  /** The text to encode. */
  url?: string;
  loading?: boolean;
  /** In px; a narrower container makes it smaller. */
  width?: number;
}

export const QRCode = memo(function QRCode({ className, url = '', loading, width = 232 }: QRCodeProps) {
  const placeholder = <Skeleton className="skeleton-block" />;
  return (
    <div className={joinClasses('qr-code', className)} style={{ width }}>
      <div className="qr-code-wrap">
        {loading ? (
          placeholder
        ) : (
          <Suspense fallback={placeholder}>
            <Code className="qr-code-img" value={url} size={width} marginSize={2} />
          </Suspense>
        )}
      </div>
    </div>
  );
});
