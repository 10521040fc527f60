/*
 * Shows a bar that leads to the app store and can be closed. Whether it appears is decided once,
 * on mounting, from a flag in local storage and a closing mark in session storage.
 */
import { useState } from 'react';
import { openAppStore } from '../../core/device/platform.ts';
import { getLocalStorageItem, getSessionStorageItem, setSessionStorageItem } from '../../core/session/storage.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import './appUpdateNotice.css';

const closedKey = 'doNotDisplayUpgradeMessage';

/** In the phone shell, when the store has a newer version. Closed, it stays away for the session. */
export function AppUpdateNotice() {
  const { t } = useTranslation();
  // The function form reads the storage on the first render only, so a flag set later shows
  // nothing until the next mounting.
  const [isShown, setIsShown] = useState(
    () => Boolean(getLocalStorageItem('userCanUpgradeApp')) && getSessionStorageItem(closedKey) !== 'true',
  );
  if (!isShown) return null;
  const close = () => {
    // The state hides the bar now; the stored mark keeps it hidden when the dashboard mounts again
    // in this session.
    setIsShown(false);
    setSessionStorageItem(closedKey, true);
  };
  return (
    <div className="app-update-notice">
      <button type="button" onClick={openAppStore}>
        {t('lists.update_notification')}
      </button>
      <Button
        type="icon-link"
        btnType="button"
        tabIndex={0}
        iconName="close"
        aria-label={t('general.close')}
        onClick={close}
      />
    </div>
  );
}
