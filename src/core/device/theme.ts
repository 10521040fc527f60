import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { history } from '../addresses/history.ts';
import type { Theme, ThemeOption } from '../records.ts';
import { getLocalStorageItem } from '../session/storage.ts';
import { setTheme } from '../shared/actions.ts';
import type { WithShared } from '../shared/reducer.ts';
import { selectShared, selectTheme } from '../shared/selectors.ts';
import { localizePath } from '../translation/languages.ts';
import type { WithUser } from '../user/reducer.ts';
import { selectUser } from '../user/selectors.ts';
import { IS_ANDROID, IS_IOS, IS_NATIVE, native } from './native.ts';

/**
 * What differs beyond the styles: its icon in menus, the colour of the browser's own bars, and what a phone shows in its
 * bars. Their style is named after the background, "DARK" shows light icons.
 */
export const THEMES = {
  light: { icon: 'sun', barColor: '#F2F0F5', barStyle: 'LIGHT', barIcons: 'dark' },
  dark: { icon: 'moon', barColor: '#240E3E', barStyle: 'DARK', barIcons: 'light' },
} as const satisfies Record<Theme, object>;
const darkSystem = () => window.matchMedia('(prefers-color-scheme: dark)');

export const getSystemTheme = (): ThemeOption => (darkSystem().matches ? 'system_dark' : 'system_light');
export const getTheme = (option: ThemeOption) => option.replace('system_', '') as Theme;
/** What the button in the menu leads to. */
export const getNextTheme = (theme: Theme): Theme => (theme === 'dark' ? 'light' : 'dark');

/** Applies the theme to the page. The choice can come from the device, the server or the operating system. */
export function useAppTheme() {
  const dispatch = useDispatch();
  const theme = useSelector(selectTheme);
  const option = useSelector((state: WithShared) => selectShared(state).selectedThemeOption);
  const userId = useSelector((state: WithUser) => selectUser(state).id);
  const optionOnServer = useSelector((state: WithUser) => selectUser(state).theme?.selected_theme);
  const [isReady, setIsReady] = useState(false);

  const choose = useEffectEvent((wanted: string) => {
    const option = wanted.startsWith('system')
      ? getSystemTheme()
      : Object.hasOwn(THEMES, wanted)
        ? (wanted as Theme)
        : 'light';
    dispatch(setTheme({ theme: getTheme(option), userId, selectedThemeOption: option }));
  });

  useLayoutEffect(() => {
    choose(getLocalStorageItem('theme') ?? 'system_light');
    setIsReady(true);
  }, []);

  // What was chosen on another device wins when the user arrives. Later changes of the user's record say nothing
  // new about it, and must not bring back a choice that could not be saved.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another user can have the same theme
  useEffect(() => {
    if (optionOnServer && optionOnServer !== getLocalStorageItem('theme')) choose(optionOnServer);
  }, [userId, optionOnServer]);

  const followSystem = useEffectEvent(() => {
    if (option.startsWith('system')) choose('system');
  });
  useEffect(() => {
    const system = darkSystem();
    const follow = () => followSystem();
    system.addEventListener('change', follow);
    return () => system.removeEventListener('change', follow);
  }, []);

  useLayoutEffect(() => {
    if (isReady) void showTheme(theme);
  }, [isReady, theme]);
}

async function showTheme(theme: Theme) {
  const page = document.documentElement;
  page.classList.remove('light-theme', 'dark-theme');
  page.classList.add(`${theme}-theme`);
  page.dataset.colorScheme = theme;
  document.querySelector('meta[name=theme-color]')?.setAttribute('content', THEMES[theme].barColor);
  if (!IS_NATIVE) return;
  try {
    if (IS_IOS) await native.keyboard.setStyle({ style: THEMES[theme].barStyle });
  } catch {
    return;
  }
  applyStatusBarStyle(history.location.pathname === localizePath('/more-menu') ? 'dark' : theme);
}

/** Colours the phone's own bars around the application. A phone that refuses keeps its colours. */
export function applyStatusBarStyle(theme: Theme) {
  if (!IS_NATIVE) return;
  native.statusBar.setStyle({ style: THEMES[theme].barStyle }).catch(() => {});
  if (IS_ANDROID) native.androidBars.setBars({ color: '#00000000', content: THEMES[theme].barIcons }).catch(() => {});
}
