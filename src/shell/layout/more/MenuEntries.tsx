/*
 * Builds the entries of the more menu in two arrangements, a page and a card. Both take the
 * entries they have in common from one hook, which reads the user, the theme and the sign-out
 * state from the store, and then add titles, links and `active` marks of their own. The finished
 * arrays go to `Section`, which drops the falsy ones and decides which entries start as
 * placeholders. Signing out leaves the support chat before the logout is dispatched.
 */
import { useDispatch, useSelector } from 'react-redux';
import { getSupportLink } from '../../../core/addresses/links.ts';
import { getNextTheme, THEMES } from '../../../core/device/theme.ts';
import { setTheme } from '../../../core/shared/actions.ts';
import { selectTheme } from '../../../core/shared/selectors.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { logout, setNotificationCount } from '../../../core/user/actions.ts';
import type { WithUser } from '../../../core/user/reducer.ts';
import { selectSidebar, selectUser } from '../../../core/user/selectors.ts';
import { SidebarMenuItem, type SidebarMenuItemProps } from '../../../ui/buttons/SidebarMenuItem.tsx';
import { isWithin, usePath } from '../place.ts';
import { selectProfilePath } from './profilePath.ts';
import './moreMenu.css';

/**
 * The falsy members let callers write `condition && entry` directly in an array. `Section` filters
 * them out before it reads `iconName`.
 */
type Entry = SidebarMenuItemProps | false | undefined | '';

/** The more menu as a page. It also has the entries for which the narrow menu bar has no room. */
export function PageEntries() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // `profile` comes with nothing but a link, so the page adds its icon and title. `logOut` gets
  // `loading: false` here, which keeps signing out within reach even while the user's record is
  // still on its way.
  const { user, theme, profile, help, feedback, logOut } = useSharedEntries();
  // Most users have both, so both show as placeholders until the user's record has loaded.
  const isPupil = !user.is_teacher;
  // The permission counts only together with `isPupil`: a loaded teacher with `can_access_qna`
  // gets no forum entry here, but does get the one for groups.
  const hasForum = user.id ? user.can_access_qna && isPupil : true;
  const hasLessons = user.id ? user.can_see_lessons && isPupil : true;
  return (
    <>
      <Section
        entries={[
          user.is_teacher && { iconName: 'group', title: t('sidebar.groups_btn'), link: '/groups' },
          hasForum && { iconName: 'forum', title: t('sidebar.questions_btn'), link: '/questions' },
          hasLessons && { iconName: 'lesson', title: t('sidebar.lessons_btn'), link: '/lessons' },
          {
            iconName: 'notifications',
            title: t('sidebar.notifications_btn'),
            link: '/notifications',
            notificationCount: user.notificationsCount,
            // Following the link also sets the count in the store to 0, so the badge does not wait
            // for the notifications page to do so.
            onClick: () => dispatch(setNotificationCount(0)),
          },
          { iconName: 'settings', title: t('sidebar.settings_btn'), link: '/settings-account' },
          theme,
          { ...profile, iconName: 'social', title: t('sidebar.public_profile_btn') },
          help,
          feedback,
        ]}
      />
      <Section entries={[{ ...logOut, loading: false }]} />
    </>
  );
}

/** The more menu as a card under the menu bar; `onDone` closes it. */
export function CardEntries({ onDone }: { onDone: () => void }) {
  const { t } = useTranslation();
  const path = usePath();
  // `profile.link` is undefined until the user's record has loaded. The `Boolean` test in the
  // profile entry keeps it from being marked active during that time. The entries with a path of
  // their own get `onDone` as click handler, while the theme and logout entries keep the handlers
  // they bring along.
  const { theme, profile, help, feedback, logOut } = useSharedEntries();
  return (
    <>
      <Section
        entries={[
          {
            ...profile,
            iconName: 'person',
            title: t('sidebar.profile_btn'),
            active: Boolean(profile.link) && isWithin(path, profile.link ?? ''),
            onClick: onDone,
          },
          theme,
          {
            iconName: 'settings',
            title: t('sidebar.settings_btn'),
            link: '/settings-account',
            active: isWithin(path, '/settings-account'),
            onClick: onDone,
          },
          logOut,
        ]}
      />
      <Section entries={[{ ...help, loading: false }, feedback]} />
    </>
  );
}

/**
 * Returns the entries as plain objects, so that callers can spread them and override single
 * fields. `satisfies` checks the shape but keeps the exact type of each entry, which is why
 * `profile.link` can still be read by name.
 */
function useSharedEntries() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const user = useSelector(selectUser);
  const { isSigningOut } = useSelector(selectSidebar);
  const link = useSelector(selectProfilePath);
  // The entry describes the theme a click switches to, not the current one. If the next theme is
  // 'dark', the icon is that of 'dark', the title key is `sidebar.theme_btn_dark` and the click
  // sets 'dark'.
  const otherTheme = getNextTheme(useSelector(selectTheme));
  return {
    user,
    profile: { link },
    theme: {
      iconName: THEMES[otherTheme].icon,
      title: t(`sidebar.theme_btn_${otherTheme}`),
      onClick: () => dispatch(setTheme({ theme: otherTheme, userId: user.id, selectedThemeOption: otherTheme })),
    },
    help: {
      iconName: 'contact-support',
      title: t('sidebar.help_btn'),
      href: getSupportLink('zendesk_custom_support_url'),
    },
    feedback: user.feedback_url && {
      iconName: 'feedback',
      title: t('sidebar.feedback_btn'),
      href: user.feedback_url,
    },
    logOut: {
      iconName: 'logout',
      title: t('sidebar.log_out_btn'),
      busy: isSigningOut,
      onClick: () => {
        // Runs before the logout is dispatched, while the page that holds the chat widget is still
        // in place.
        leaveSupportChat();
        dispatch(logout());
      },
    },
  } satisfies Record<string, object | undefined | ''>;
}

/** The support chat, if it was loaded, knows the user's name. */
function leaveSupportChat() {
  // The optional call does nothing when no chat script has put `zE` on the window.
  (window as { zE?: (widget: string, command: string) => void }).zE?.('webWidget', 'logout');
}

/** Entries show as placeholders until the user's record has loaded, unless they set `loading` themselves. */
function Section({ entries }: { entries: Entry[] }) {
  // In the list below, `loading` stands before the spread, so an entry's own `loading: false` wins
  // over `!isKnown`. The icon name is the key of a row, so two entries of one section must not
  // share an icon.
  const isKnown = useSelector((state: WithUser) => Boolean(selectUser(state).id));
  return (
    <ul className="more-menu-section">
      {entries
        .filter((entry) => !!entry)
        .map((entry) => (
          <li key={entry.iconName}>
            <SidebarMenuItem moreMenu loading={!isKnown} {...entry} />
          </li>
        ))}
    </ul>
  );
}
