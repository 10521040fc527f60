/*
 * Builds the join address of the group in the store and shows it in a field for copying,
 * optionally as a QR code of the same address, with the switch for automatic joining below.
 */
import { useSelector } from 'react-redux';
import { getAbsoluteUrl } from '../../../core/addresses/links.ts';
import { notifyCopied } from '../../../core/device/clipboard.ts';
import { IS_NATIVE } from '../../../core/device/native.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Input } from '../../../ui/kit/inputs/Input.tsx';
import { QRCode } from '../../../ui/pictures/QRCode.tsx';
import { selectGroupPage } from '../reducer.ts';
import { AutoJoinSwitch } from './AutoJoinSwitch.tsx';
import './joinLink.css';

/** The link with which others join the open group, for a class also as a picture, and whether it admits them at once. */
export function JoinLink({ hasQrCode }: { hasQrCode?: boolean }) {
  const { t } = useTranslation();
  const { id, auto_join_secret: key } = useSelector(selectGroupPage).groupDetails;
  // The key is encoded because characters such as & or + would change the query: group 7 with the
  // key 'a+b' gives /groups/7/join?key=a%2Bb. Without a key the address has no query.
  const link = getAbsoluteUrl(`/groups/${id}/join${key ? `?key=${encodeURIComponent(key)}` : ''}`);
  return (
    <div className="join-link">
      {hasQrCode && <QRCode url={link} width={231} />}
      <Input
        type="copy"
        color="grey"
        disabledError
        label={t('general.copy_link')}
        value={link}
        readonly={IS_NATIVE}
        onCopy={notifyCopied}
      />
      <AutoJoinSwitch />
    </div>
  );
}
