/*
 * Builds a user's profile page from the address: loads the profile, works out which tabs this
 * viewer may see and shows the one that the address names. The profile is requested for each
 * username and cleared on leaving, and the tabs are held back until it has loaded. An address with
 * an unknown or hidden tab is replaced by that of the first tab. A tab gets only the username and
 * reads its data from the store.
 */
import { type ComponentType, useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import type { PageProps } from '../../core/addresses/routing.ts';
import { localizePath } from '../../core/translation/languages.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { selectUser } from '../../core/user/selectors.ts';
import { Submenu } from '../../ui/buttons/Submenu.tsx';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { ErrorDisplay } from '../../ui/page/errors/ErrorDisplay.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import { PublicAchievementsTab } from './achievements/PublicAchievementsTab.tsx';
import { clearPublicProfileInfo, getPublicProfileInfo } from './actions.ts';
import { PublicAnswersTab, PublicQuestionsTab } from './CommunityTabs.tsx';
import { PublicFoldersTab } from './PublicFoldersTab.tsx';
import { PublicListsTab } from './PublicListsTab.tsx';
import { PublicProfileHeader } from './PublicProfileHeader.tsx';
import { selectPublicProfile } from './selectors.ts';
import './publicProfile.css';

/**
 * The index belongs to the tab, not to its place among the visible ones. With questions and
 * answers hidden, achievements still has 4, so the focused index and the menu items keep matching.
 */
const tabs: {
  value: 'created' | 'folders' | 'questions' | 'answers' | 'achievements';
  index: number;
  Tab: ComponentType<{ username: string }>;
}[] = [
  { value: 'created', index: 0, Tab: PublicListsTab },
  { value: 'folders', index: 1, Tab: PublicFoldersTab },
  { value: 'questions', index: 2, Tab: PublicQuestionsTab },
  { value: 'answers', index: 3, Tab: PublicAnswersTab },
  { value: 'achievements', index: 4, Tab: PublicAchievementsTab },
];

/** What a user shows to others. */
export function PublicProfilePage({ parameters: { username = '', tab } }: PageProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // The viewer's rights decide which tabs are visible, so the page also counts as loading until
  // the viewer's id is known.
  const viewer = useSelector(selectUser);
  const { loadingHeaderInfo, userInfo } = useSelector(selectPublicProfile);
  // The username whose request has been dispatched, not one whose answer has arrived. It is
  // undefined in the first render, which therefore counts as loading.
  const [loadedName, setLoadedName] = useState<string>();
  useEffect(() => {
    setLoadedName(username);
    dispatch(getPublicProfileInfo(username));
    return () => void dispatch(clearPublicProfileInfo());
  }, [username, dispatch]);

  // Until its own request has begun, the store still holds the profile that was shown before.
  const isLoading = loadedName !== username || loadingHeaderInfo || !viewer.id;
  // The tab "created" passes for every viewer. The redirect below relies on this: if its target
  // could be hidden, no tab would become active there.
  const visible = tabs.filter(({ value }) => {
    if (value === 'achievements') return userInfo.can_see_achievements;
    return viewer.can_access_qna || (value !== 'questions' && value !== 'answers');
  });
  const active = visible.find(({ value }) => value === tab);
  // Encoding keeps the name in one segment of the path: "a/b" becomes "a%2Fb".
  const address = `/${encodeURIComponent(username)}`;
  // The check of the id leaves the address alone after a failed request, when loading is over but
  // the profile is still empty.
  const isMisled = !isLoading && Boolean(userInfo.id) && !active;
  useEffect(() => {
    if (isMisled) navigateReplace(`${address}/created`);
  }, [isMisled, address]);
  return (
    <PageMain className="public-profile">
      <PublicProfileHeader isLoading={isLoading} username={username} />
      {isLoading ? (
        <Skeleton className="profile-tabs-skeleton" />
      ) : (
        <Submenu
          className="header-submenu"
          menuItems={visible.map(({ value, index }) => ({
            index,
            title: t(`public_profile.tabs.${value}`),
            link: localizePath(`${address}/${value}`),
          }))}
          focusItemIndex={active?.index}
        />
      )}
      {!isLoading && userInfo.id && active && (
        <ErrorDisplay key={`${active.value}/${username}`} errorType="content-blocking">
          <active.Tab username={username} />
        </ErrorDisplay>
      )}
    </PageMain>
  );
}
