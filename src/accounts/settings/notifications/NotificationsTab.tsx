/*
 * Lays out the notification settings as one accordion per channel. Once the user's id is known it
 * asks for the preferences; the settings reducer sorts the answer by channel, and this page reads
 * the result back from the store. The header of an accordion sums up how much is switched on, and
 * its body holds the switches.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { BRAND_NAME } from '../../../core/settings.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { selectUser } from '../../../core/user/selectors.ts';
import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { Accordion } from '../../../ui/kit/display/Accordion.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import { getNotificationPreferences } from '../actions.ts';
import { selectProfileSettings } from '../reducer.ts';
import { ChannelPreferences } from './ChannelPreferences.tsx';
import { describeSelection } from './describeSelection.ts';
import { PushPreferences } from './PushPreferences.tsx';
import './notificationsTab.css';

/**
 * The accordions appear in this order, whatever the order of the server's answer.
 */
const channels = [
  { channel: 'platform', title: 'site_preferences_title' },
  { channel: 'email', title: 'email_settings_title' },
  { channel: 'push_notification', title: 'push_notifications_title' },
] as const;

export default function NotificationsTab() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { id } = useSelector(selectUser);
  // After a first load that failed, preferences is still undefined; the empty default then leaves
  // the intro with no accordions under it.
  const { loadingNotificationPreferences, preferences = {} } = useSelector(selectProfileSettings);
  useEffect(() => {
    // The loading flag starts as true, so the skeleton shows while the id is missing. A different
    // id loads the preferences again.
    if (id) dispatch(getNotificationPreferences(id));
  }, [id, dispatch]);
  return (
    <>
      <HelmetWrapper title="titles.my_account_settings_notifications" />
      <p className="settings-intro">
        {t('profile_settings.notifications.settings_description', { brandName: BRAND_NAME })}
      </p>
      {loadingNotificationPreferences ? (
        <Skeleton className="notification-skeleton" />
      ) : (
        channels.map(({ channel, title }) => {
          const ofChannel = preferences[channel];
          // The reducer creates a list only for channels that occur in the answer.
          if (!ofChannel) return null;
          const Content = channel === 'push_notification' ? PushPreferences : ChannelPreferences;
          return (
            <Accordion
              key={channel}
              bordered
              className="notification-channel"
              section={
                <>
                  <strong>{t(`profile_settings.notifications.${title}`, { brandName: BRAND_NAME })}</strong>
                  <span className="selection">
                    {t(`profile_settings.notifications.${describeSelection(ofChannel)}`)}
                  </span>
                </>
              }
              content={<Content preferences={ofChannel} />}
            />
          );
        })
      )}
    </>
  );
}
