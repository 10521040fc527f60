/*
 * Draws the menu bar of a wide screen, with entries that depend on the flags in the user's record.
 * Two states steer the highlight: `isMenuOpen`, which the submenus share, and the open state of
 * the notifications, which lives in the store. The bell changes only the store, and the bar
 * follows from there.
 */
import { type MouseEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { setNotificationCount } from '../../core/user/actions.ts';
import { selectUser } from '../../core/user/selectors.ts';
import { StreaksBar } from '../../streaks/shared/StreaksBar.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { CustomLink } from '../../ui/buttons/CustomLink.tsx';
import { SidebarMenuItem } from '../../ui/buttons/SidebarMenuItem.tsx';
import { Dropdown } from '../../ui/dropdowns/Dropdown.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { Logo } from '../../ui/pictures/Logo.tsx';
import { toggleNotificationsMenu } from '../notifications/actions.ts';
import { selectNotifications } from '../notifications/reducer.ts';
import { CreateOptions } from './CreateOptions.tsx';
import { MoreMenuCard } from './more/MoreMenuCard.tsx';
import { isWithin, usePath } from './place.ts';
import { PracticeMenu } from './practiceMenu/PracticeMenu.tsx';
import { groupSections, usePracticeSections } from './practiceMenu/usePracticeSections.ts';
import { SearchBox } from './SearchBox.tsx';

/** The main menu on a wide screen, with the search and the user's own buttons at its end. */
export function TopBar() {
  const { t } = useTranslation();
  const path = usePath();
  // Teachers get the groups menu in place of the links to questions and lessons, whatever their
  // other flags say. While a flag is absent, its entry is left out.
  const user = useSelector(selectUser);
  const isPanelOpen = useSelector(selectNotifications).open;
  const sections = usePracticeSections();
  // Only one entry is highlighted: the open menu, or else the current page.
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  // The links keep their `active` value while a submenu is open; this class is what marks them as
  // not to be highlighted. A new link in the bar needs it too.
  const className = isMenuOpen ? 'prevent-active-state' : undefined;
  // Shared by both practice menus. The create menu and the more menu receive the same setter
  // directly, so each of them affects the highlight of the links.
  const menu = { isDrawer: false, onActive: setIsMenuOpen };
  // Questions are highlighted for the whole section, lessons only at the two addresses listed:
  // another page below '/lessons' leaves that entry plain.
  return (
    <>
      <CustomLink to="/" className="menu-logo">
        <Logo />
      </CustomLink>
      <nav className="menu-bar" aria-label={t('sidebar.main_menu')}>
        <SidebarMenuItem
          iconName="home-new"
          title={t('sidebar.new_home_btn')}
          link="/recent"
          className={className}
          active={path === '/recent'}
        />
        <PracticeMenu {...menu} title={t('general.practice')} sections={sections} />
        {user.is_teacher && <PracticeMenu {...menu} title={t('sidebar.groups_btn')} sections={groupSections} />}
        {user.can_access_qna && !user.is_teacher && (
          <SidebarMenuItem
            iconName="forum"
            title={t('sidebar.new_questions_btn')}
            link="/questions"
            className={className}
            active={!isPanelOpen && isWithin(path, '/questions')}
          />
        )}
        {user.can_see_lessons && !user.is_teacher && (
          <SidebarMenuItem
            iconName="lesson"
            title={t('sidebar.lessons_btn')}
            link="/lessons"
            className={className}
            active={!isPanelOpen && ['/lessons', '/lessons/my-lessons'].includes(path)}
          />
        )}
      </nav>
      <div className="additional-nav">
        <div className="menu-actions">
          <SearchBox />
          {/* Not every user has a streak. Until the user's record has loaded, both buttons take room unseen. */}
          <div className={joinClasses('own-actions', !user.id && 'unknown')}>
            <Dropdown
              closeOnSelectItem
              onActive={setIsMenuOpen}
              menuPosition="left"
              menuHeight="auto"
              foldoutClassName="bar-menu"
              customHeader={
                <Button type="flat" color="white" small iconName="add" title={t('general.new')} tabIndex={0} />
              }
            >
              <CreateOptions />
            </Dropdown>
            {(user.streak || !user.id) && (
              <StreaksBar streak={user.streak ?? {}} className="menu-streaks additional-nav-item" />
            )}
          </div>
        </div>
        <Bell count={user.notificationsCount} isOpen={isPanelOpen} />
      </div>
      <MoreMenuCard onActive={setIsMenuOpen} />
    </>
  );
}

/** The button that opens the notifications below it. */
function Bell({ count, isOpen }: { count?: number; isOpen: boolean }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const toggle = ({ currentTarget, detail }: MouseEvent<HTMLElement>) => {
    // `detail` is the click count. The second click of a double click has 2 and is ignored, or it
    // would undo the first; a press from the keyboard has 0 and passes.
    if (detail > 1) return;
    // The distance from the bell's right edge to that of the window, without its scroll bar: a
    // width of 1280 and an edge at 1200 give 80. `currentTarget` is the element that holds the
    // handler, not the icon inside it that may have been hit.
    const positionRight = document.documentElement.clientWidth - currentTarget.getBoundingClientRect().right;
    // The count is reset by a press that closes the panel as well as by one that opens it.
    dispatch(setNotificationCount(0));
    // Until its files have loaded, the panel counts as open without showing. This press asks for them again.
    const isShown = isOpen && document.querySelector('.notifications') !== null;
    // With the panel open and drawn, this sends `open: false`. If the store says open but no
    // `.notifications` element exists, `isShown` is false and `open: true` is sent once more.
    dispatch(toggleNotificationsMenu({ open: !isShown, positionRight }));
  };
  return (
    <SidebarMenuItem
      iconName="notifications"
      dataTip={t('sidebar.notifications_btn')}
      className="additional-nav-item notification-btn"
      notificationCount={count}
      active={isOpen}
      onClick={toggle}
    />
  );
}
