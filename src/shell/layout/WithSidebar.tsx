import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { splitAddress } from '../../core/addresses/address.ts';
import { history } from '../../core/addresses/history.ts';
import { applyStatusBarStyle } from '../../core/device/theme.ts';
import { lazy, ofFirstScreen } from '../../core/lazy.tsx';
import { getLocalStorageItem } from '../../core/session/storage.ts';
import { selectTheme } from '../../core/shared/selectors.ts';
import { isLanguageCode } from '../../core/translation/languageCodes.ts';
import { switchLanguage } from '../../core/translation/switchLanguage.ts';
import { getUserData } from '../../core/user/actions.ts';
import type { WithUser } from '../../core/user/reducer.ts';
import { selectUser } from '../../core/user/selectors.ts';
import type { LayoutProps } from '../../ui/page/routes/PrivateRoute.tsx';
import { toggleNotificationsMenu } from '../notifications/actions.ts';
import { selectNotifications } from '../notifications/reducer.ts';
import { isWithin, useHasBottomMenu, usePath } from './place.ts';
import './withSidebar.css';

const SidebarMenu = lazy(ofFirstScreen(() => import('./SidebarMenu.tsx')));

/** The layout for signed-in users: the menu bar and the page. It loads the user's record each time it is mounted. */
export function WithSidebar({ children }: LayoutProps) {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(getUserData());
  }, [dispatch]);
  useAccountLanguage();
  useMoreMenuStatusBar();
  useNotificationsOfPage();
  return (
    <>
      <header className="sidebar-menu">
        <SidebarMenu />
      </header>
      {children}
    </>
  );
}

/** The language of the account wins over the one on the device, except where the user is just choosing it. */
function useAccountLanguage() {
  const path = usePath();
  const locale = useSelector((state: WithUser) => selectUser(state).locale);
  const follow = useEffectEvent((language: string, code: string) => {
    // Another tab may have stored it already, which does not change the page of this one.
    const isShown = splitAddress(history.location.pathname)?.language === language;
    const isStored = isShown && getLocalStorageItem('selectedLanguage') === language;
    if (!isStored && isLanguageCode(language) && !isWithin(path, '/settings-account/account'))
      // Without its texts the page stays as it is. The next one tries again.
      switchLanguage(language, code).catch(() => {});
  });
  const code = locale?.code;
  const language = locale?.language?.code;
  useEffect(() => {
    if (language && code) follow(language, code);
  }, [language, code]);
}

/** The top of the more menu is dark in both themes, so the phone's status bar needs light icons. */
function useMoreMenuStatusBar() {
  const isMoreMenu = usePath() === '/more-menu';
  const theme = useSelector(selectTheme);
  const leave = useEffectEvent(() => applyStatusBarStyle(theme));
  useEffect(() => {
    if (!isMoreMenu) return;
    applyStatusBarStyle('dark');
    return () => leave();
  }, [isMoreMenu]);
}

/**
 * On a wide screen the notifications are a card over the page. It closes when the page, the theme or the width of the
 * window changes. On a narrow screen they are a page of their own.
 */
function useNotificationsOfPage() {
  const dispatch = useDispatch();
  const theme = useSelector(selectTheme);
  const place = `${usePath()} ${useHasBottomMenu()} ${theme}`;
  const { open } = useSelector(selectNotifications);
  const leave = useEffectEvent(() => {
    const isTheirPage = splitAddress(history.location.pathname)?.path === '/notifications';
    if (open && !isTheirPage) dispatch(toggleNotificationsMenu({ open: false }));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the place changes
  useEffect(() => () => leave(), [place]);
}
