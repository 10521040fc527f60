import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { splitAddress } from '../../core/addresses/address.ts';
import { history } from '../../core/addresses/history.ts';
import { applyStatusBarStyle } from '../../core/device/theme.ts';
import { lazy } from '../../core/lazy.tsx';
import { getLocalStorageItem } from '../../core/session/storage.ts';
import { selectTheme } from '../../core/shared/selectors.ts';
import { isLanguageCode } from '../../core/translation/languages.ts';
import { switchLanguage } from '../../core/translation/switchLanguage.ts';
import { getUserData } from '../../core/user/actions.ts';
import type { WithUser } from '../../core/user/reducer.ts';
import { selectUser } from '../../core/user/selectors.ts';
import type { LayoutProps } from '../../ui/page/routes/PrivateRoute.tsx';
import { toggleNotificationsMenu } from '../notifications/actions.ts';
import { selectNotifications } from '../notifications/reducer.ts';
import { isWithin, useIsNarrow, usePath } from './place.ts';
import './withSidebar.css';

const SidebarMenu = lazy(() => import('./SidebarMenu.tsx'));

/** What stands around the pages of a signed-in user. It loads the user's record each time it is mounted. */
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
    const isStored = getLocalStorageItem('selectedLanguage') === language;
    if (!isStored && isLanguageCode(language) && !isWithin(path, '/settings-account/account'))
      void switchLanguage(language, code);
  });
  const code = locale?.code;
  const language = locale?.language?.code;
  useEffect(() => {
    if (language && code) follow(language, code);
  }, [language, code]);
}

/** The top of the more menu is dark in both themes, and the signs of the phone above it are light. */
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
 * Notifications that were opened over a page go with it and, since they lie there as a card, with the theme and the
 * width that they were drawn for. On a narrow screen they have a page of their own.
 */
function useNotificationsOfPage() {
  const dispatch = useDispatch();
  const theme = useSelector(selectTheme);
  const place = `${usePath()} ${useIsNarrow()} ${theme}`;
  const { open } = useSelector(selectNotifications);
  const leave = useEffectEvent(() => {
    const isTheirPage = splitAddress(history.location.pathname)?.path === '/notifications';
    if (open && !isTheirPage) dispatch(toggleNotificationsMenu({ open: false }));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the change is the message
  useEffect(() => () => leave(), [place]);
}
