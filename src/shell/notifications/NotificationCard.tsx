/*
 * Shows one notification as a list entry with an avatar, the formatted message, its age and a
 * pressable cover. A press on the cover goes through `press`, which marks the notification as read
 * and then picks one follow-up: the achievement modal, a web address opened from the native shell,
 * or closing the panel while the link does the navigating. The visited state is held in the card,
 * and both `press` and the menu entry set it through `markAsRead`.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { isWebAddress } from '../../core/addresses/links.ts';
import { IS_NATIVE } from '../../core/device/native.ts';
import { openOutside } from '../../core/device/platform.ts';
import { RESOURCES_URL } from '../../core/settings.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { selectUser } from '../../core/user/selectors.ts';
import { toggleAchievementsModal } from '../../streaks/actions.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { CustomLink } from '../../ui/buttons/CustomLink.tsx';
import { Dropdown } from '../../ui/dropdowns/Dropdown.tsx';
import { MenuEntry } from '../../ui/dropdowns/MenuEntry.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { useFollowing } from '../../ui/kit/base/useOnChange.ts';
import { Avatar } from '../../ui/kit/display/Avatar.tsx';
import { DropdownSection } from '../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import { Tooltip } from '../../ui/tooltips/Tooltip.tsx';
import { useHasBottomMenu } from '../layout/place.ts';
import { type NotificationItem, toggleNotificationsMenu, updateNotificationStatus } from './actions.ts';
import { formatNotificationDate } from './formatNotificationDate.ts';
import { readMarkdown, renderMarkdown } from './markdown.tsx';
import './notificationCard.css';

export function NotificationCard({ notification }: { notification: NotificationItem }) {
  const { id, read, message, created_at, landing_url, achievement_id, creator } = notification;
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const user = useSelector(selectUser);
  const hasBottomMenu = useHasBottomMenu();
  // A notification without `read` counts as unread. While this is false the card offers its menu,
  // whose single entry marks it as read.
  const [isVisited, setIsVisited] = useFollowing(Boolean(read));
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const isOutside = isWebAddress(landing_url);

  const markAsRead = () => {
    dispatch(updateNotificationStatus(id));
    // The reducer has no case for this action, so `read` in the store stays as it was loaded.
    // Without this line the card would go on looking unread.
    setIsVisited(true);
  };
  // The branches must match the choice of the cover below. With `/lists/1` and no achievement the
  // cover is a link that navigates by itself, so this only has to close the panel. With an
  // achievement, or a web address in the native shell, it is a plain button, and the opening
  // happens here.
  const press = () => {
    markAsRead();
    if (achievement_id) {
      // Without a creator, it is about the user's own achievement.
      const username = creator?.public_profile_name ?? user.username;
      dispatch(toggleAchievementsModal({ open: true, data: { id: achievement_id, username } }));
    } else if (IS_NATIVE && isOutside) void openOutside(landing_url ?? '').catch(() => {});
    // On a narrow screen the notifications are a page, which closes when another one opens.
    else if (!hasBottomMenu) dispatch(toggleNotificationsMenu({ open: false }));
  };
  // The cover is a sibling of the rendered message and not its parent, because the message can
  // hold links and HTML allows no link inside another link or a button. It repeats the message as
  // plain text, which gives it a name.
  return (
    <li className={joinClasses('notifications-card', isVisited && 'visited', isMenuOpen && 'active')}>
      <NotificationAvatar {...notification} />
      <div className="notification-content">
        {renderMarkdown(message)}
        <time dateTime={created_at}>{formatNotificationDate(created_at, t)}</time>
      </div>
      {landing_url && !achievement_id && !(IS_NATIVE && isOutside) ? (
        <CustomLink className="notification-cover" to={landing_url} linkOutside={isOutside} onClick={press}>
          {readMarkdown(message)}
        </CustomLink>
      ) : (
        <button type="button" className="notification-cover" onClick={press}>
          {readMarkdown(message)}
        </button>
      )}
      {!isVisited && (
        <Dropdown
          className="notification-menu"
          menuPosition="left"
          menuHeight="auto"
          closeOnSelectItem
          drawerTitle={t('general.more_options')}
          onActive={setIsMenuOpen}
          customHeader={
            <Tooltip title={t('general.more_options')}>
              <Button
                type="icon-link"
                btnType="button"
                iconName="more-vert"
                title={t('general.more_options')}
                active={isMenuOpen}
                tabIndex={0}
              />
            </Tooltip>
          }
        >
          <DropdownSection>
            <MenuEntry iconName="check" title={t('notifications.mark_as_read_btn')} onClick={markAsRead} />
          </DropdownSection>
        </Dropdown>
      )}
    </li>
  );
}

/** The picture or letter of the person or thing that the notification is about, with the icon of its kind. */
function NotificationAvatar({ creator, image, icon }: NotificationItem) {
  const { image_url, profile_letter, profile_color } = creator?.profile_image ?? {};
  // The creator's own picture wins. An empty `image_url` also falls through to `image`, and with
  // neither of them the avatar has the letter or the icon left.
  const picture = image_url || (image && `${RESOURCES_URL}/${image}`);
  // Used twice: the avatar gets it as its custom icon, and it is drawn as a separate small sign
  // only when there is a picture or a letter for it to accompany.
  const sign = icon && `${RESOURCES_URL}/${icon}`;
  return (
    <span className="notification-avatar">
      <Avatar
        size="middle"
        color="grey"
        image={picture}
        letter={profile_letter}
        backgroundColor={profile_color}
        customIcon={sign}
      />
      {sign && (picture || profile_letter) && <img className="notification-sign" src={sign} alt="" />}
    </span>
  );
}
