/*
 * Puts a switch for the device itself in front of the push preferences when the application runs
 * in the phone shell; elsewhere the preferences stand alone. The switch moves at once and
 * dispatches a registration or its removal. When the saving ends, its position is read again from
 * local storage, which has the last word.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { IS_NATIVE } from '../../../core/device/native.ts';
import { deregisterPushNotificationForDevice, registerPushNotificationForDevice } from '../../../core/push/actions.ts';
import { getLocalStorageItem } from '../../../core/session/storage.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { useOnChange } from '../../../ui/kit/base/useOnChange.ts';
import { Switch } from '../../../ui/kit/display/Switch.tsx';
import type { NotificationPreference } from '../records.ts';
import { ChannelPreferences } from './ChannelPreferences.tsx';

const isRegistered = () => getLocalStorageItem('deviceTokenStatus') === 'registered';

/** In the phone shell, the device itself has to receive push messages before their kinds can be chosen. */
export function PushPreferences({ preferences }: { preferences: readonly NotificationPreference[] }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isSaving = useSelector(
    (state: { appPushNotifications: { loading: boolean } }) => state.appPushNotifications.loading,
  );
  // React calls the function for the initial state, so later renders do not read the storage here.
  const [receives, setReceives] = useState(isRegistered);
  // After a failure, the switch goes back.
  useOnChange(isSaving, () => isSaving || setReceives(isRegistered()));
  if (!IS_NATIVE) return <ChannelPreferences preferences={preferences} />;
  const toggle = () => {
    const deviceToken = getLocalStorageItem('deviceToken') ?? '';
    // A tap during a save is dropped, so a registration and its removal do not overlap.
    if (isSaving) return;
    // This does not alter receives within the running call. The choice below still sees the old
    // position: true leads to the removal, false to the registration.
    setReceives(!receives);
    dispatch(
      receives
        ? deregisterPushNotificationForDevice(deviceToken, 'deregistered', false)
        : registerPushNotificationForDevice(deviceToken, false),
    );
  };
  return (
    <>
      <Switch
        className="receive-switch"
        title={t('profile_settings.notifications.receive_notifications_label')}
        checked={receives}
        onChange={toggle}
      />
      {receives && <ChannelPreferences preferences={preferences} />}
    </>
  );
}
