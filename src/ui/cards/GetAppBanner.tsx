/*
 * Draws a banner that links to an app store and can be closed. The link leads to the App Store
 * page when the device type is "ios" and to Google Play for every other type, and a click on it
 * also dispatches an event request. That the banner was closed is kept twice: the component state
 * hides it at once, and session storage keeps it hidden when it is mounted again.
 */
import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { APP_STORE_PAGE, DEVICE_INFO, GOOGLE_PLAY_PAGE } from '../../core/device/platform.ts';
import { EVENT_NAMES, sendEventRequest } from '../../core/events/events.ts';
import { getSessionStorageItem, setSessionStorageItem } from '../../core/session/storage.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { CustomLink } from '../buttons/CustomLink.tsx';
import { ButtonBase } from '../kit/base/ButtonBase.tsx';
import { Icon } from '../kit/base/Icon.tsx';
import { joinClasses } from '../kit/base/joinClasses.ts';
import { appIcon } from '../pictures/illustrations.ts';
import './getAppBanner.css';

const closedKey = 'doNotDisplayGetAppBanner';
/**
 * Always four and a half stars; no rating is looked up.
 */
const stars = ['star', 'star', 'star', 'star', 'star-half'];

/** Invites visitors with a phone to install the application. With `doNotHide` it cannot be closed. */
export function GetAppBanner({ className, doNotHide = false }: { className?: string; doNotHide?: boolean }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // Web storage keeps text, so the `true` written by `close` comes back as 'true'. It is read on
  // mount only: a banner already on the screen does not notice that another one was closed.
  const [isClosed, setIsClosed] = useState(() => getSessionStorageItem(closedKey) === 'true');
  // With `doNotHide` a stored close is ignored. The return has to stay below the hooks, which
  // React needs in the same order on each render.
  if (isClosed && !doNotHide) return null;
  const close = () => {
    setIsClosed(true);
    setSessionStorageItem(closedKey, true);
  };
  return (
    <section
      className={joinClasses('container', 'app-banner', 'hide-l', 'hide-m', doNotHide && 'more-menu', className)}
    >
      <CustomLink
        linkOutside
        className="app-banner-link"
        to={DEVICE_INFO.type === 'ios' ? APP_STORE_PAGE : GOOGLE_PLAY_PAGE}
        onClick={() => dispatch(sendEventRequest({ event_name: EVENT_NAMES.GET_APP_NOTIFICATION_CLICKED }))}
      >
        <img src={appIcon} alt="app-icon" width="40" height="40" />
        <span className="app-banner-texts">
          <span className="title">{t('app_banner.title')}</span>
          <span className="rating">
            {stars.map((name, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the stars never change places
              <Icon key={index} name={name} />
            ))}
          </span>
        </span>
        <span className="install">{t('app_banner.btn_title')}</span>
      </CustomLink>
      {!doNotHide && (
        <ButtonBase type="icon-link" btnType="button" iconName="close" title={t('general.close')} onClick={close} />
      )}
    </section>
  );
}
