import { QRCodeSVG } from 'qrcode.react';

/** The margin lets cameras find the code on a dark page too. */
export default function QRCodeImage({ text }: { text: string }) {
  return <QRCodeSVG className="qr-code-img" value={text} marginSize={2} aria-label={text || undefined} />;
}
