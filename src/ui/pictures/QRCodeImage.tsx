import { QRCodeSVG } from 'qrcode.react';
import { memo } from 'react';

/** The margin lets cameras find the code on a dark page too. It takes long to reckon, so it is done once for a text. */
export default memo(function QRCodeImage({ text }: { text: string }) {
  return <QRCodeSVG className="qr-code-img" value={text} marginSize={2} aria-label={text || undefined} />;
});
