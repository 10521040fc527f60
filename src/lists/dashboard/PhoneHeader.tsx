/*
 * Puts the search link, the streak and the notification bell at the top of the recent tab. The
 * streak and the count come from the user in the store, and a click on the bell writes back to it.
 */
import { useDispatch, useSelector } from 'react-redux';
import { SEARCH_PATH } from '../../core/constants.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { setNotificationCount } from '../../core/user/actions.ts';
import { selectUser } from '../../core/user/selectors.ts';
import { StreaksBar } from '../../streaks/shared/StreaksBar.tsx';
import { CustomLink } from '../../ui/buttons/CustomLink.tsx';
import { SidebarMenuItem } from '../../ui/buttons/SidebarMenuItem.tsx';
import { Icon } from '../../ui/kit/base/Icon.tsx';
import './phoneHeader.css';

/** What the bar at the top of a wide screen offers: the search, the streak and the bell. */
export function PhoneHeader() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { streak, notificationsCount } = useSelector(selectUser);
  // The classes hide this header at sizes m and l. The streak bar is left out for a user without a
  // streak. Clicking the bell sets the count in the store to 0 at once, without waiting for the
  // notifications page to load.
  return (
    <div className="phone-header hide-m hide-l">
      <CustomLink to={SEARCH_PATH} className="search-link">
        <Icon name="search" />
        {t('search.search')}
      </CustomLink>
      {streak && <StreaksBar streak={streak} />}
      <SidebarMenuItem
        iconName="notifications"
        dataTip={t('sidebar.notifications_btn')}
        link="/notifications"
        notificationCount={notificationsCount}
        onClick={() => dispatch(setNotificationCount(0))}
      />
    </div>
  );
}
