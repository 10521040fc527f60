/*
 * Draws the row of share buttons from the link's `mediums`, plus one for the device's share sheet
 * where the browser has `navigator.share`. A medium opens its address as an outside link, except
 * mail on a native device, which goes through the mail composer. Each path ends in `onShare` with
 * the way that was used.
 */
import { IS_NATIVE, native } from '../../../core/device/native.ts';
import { Button } from '../../buttons/Button.tsx';
import type { ShareLink } from './records.ts';
import type { ShareWay } from './shareEvents.ts';

interface ShareButtonsProps {
  link: Partial<ShareLink>;
  canMail: boolean;
  onShare: (way: ShareWay) => void;
}
const mailIcon = 'icon-mail';
/**
 * An icon that is missing here is reported as the empty way.
 */
const wayOfIcon: Record<string, ShareWay> = { 'icon-whatsapp': 'WhatsApp', [mailIcon]: 'Mail' };

/** One button for each application that takes the link, and one for all others that the device knows. */
export function ShareButtons({ link, canMail, onShare }: ShareButtonsProps) {
  // A link that has not loaded yet has no `mediums` and gives an empty row.
  const mediums = link.mediums?.filter(({ icon }) => canMail || icon !== mailIcon) ?? [];
  const openShareSheet = async () => {
    try {
      await navigator.share({ title: link.message, url: link.shared_url });
    } catch {
      // The user has closed the device's dialog, or the device cannot share.
      return;
    }
    // Reached only when `navigator.share` has resolved, so a cancelled share is not reported.
    onShare('Other');
  };
  return (
    <div className="share-buttons">
      {mediums.map(({ icon, url }) => {
        // On a native device the mail medium gets no outside link: its `url` is handed unencoded
        // to the composer as the body of the mail.
        const isComposed = icon === mailIcon && IS_NATIVE;
        return (
          <Button
            key={url}
            type="icon-link"
            btnType="button"
            className="large"
            color={icon === 'icon-whatsapp' ? 'whatsapp-btn' : 'grey'}
            iconName={icon}
            tabIndex={0}
            linkOutside={isComposed ? undefined : encodeURI(url)}
            onClick={() => {
              if (isComposed) composeMail(url);
              onShare(wayOfIcon[icon] ?? '');
            }}
          />
        );
      })}
      {'share' in navigator && (
        <Button
          type="icon-link"
          btnType="button"
          className="large"
          color="grey"
          iconName="more-vert"
          tabIndex={0}
          onClick={openShareSheet}
        />
      )}
    </div>
  );
}

/** The phone's mail application shows its own errors. */
const composeMail = (body: string) =>
  void native.emailComposer.open({ to: [], subject: '', body, isHtml: false }).catch(() => {});
