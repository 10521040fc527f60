/*
 * Puts a word list on screen with its header, tabs and actions, or a notice when the server
 * refuses it. The address says which list to load and which tab is open, so the tab needs no state
 * of its own and changes with the links. useLoadedList supplies the list, which has no id until it
 * has loaded. Beside the drawing, one effect fetches the results and another corrects the address
 * once the title is known.
 */
import { useEffect, useEffectEvent } from 'react';
import { useDispatch } from 'react-redux';
import { history } from '../../../core/addresses/history.ts';
import { navigateReplace } from '../../../core/addresses/navigation.ts';
import type { PageProps } from '../../../core/addresses/routing.ts';
import { lazy } from '../../../core/lazy.tsx';
import { getSlug } from '../../../core/text/titles.ts';
import { localizePath } from '../../../core/translation/languages.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { LanguageSelector } from '../../../ui/page/languages/LanguageSelector.tsx';
import { PageMain } from '../../../ui/page/PageMain.tsx';
import { getListPath } from '../../listPath.ts';
import { ListHeader } from '../../shared/ListHeader.tsx';
import { getListResults } from '../actions.ts';
import { ListActions } from '../header/ListActions.tsx';
import { isLocked, isRefused } from '../listAccess.ts';
import type { ListDetails } from '../reducer.ts';
import { getListDetailsTabs } from '../tabs.ts';
import { useLoadedList } from '../useLoadedList.ts';
import { ListWordsTab } from '../words/ListWordsTab.tsx';
import { NotSharedState } from './NotSharedState.tsx';
import './listDetailsPage.css';

/**
 * The code of these two tabs is fetched when they are first drawn, so readers of the words alone
 * do not wait for it.
 */
const ListResultsTab = lazy(() => import('../results/ListResultsTab.tsx'));
const ListSongsTab = lazy(() => import('../songs/ListSongsTab.tsx'));

/** A word list, for its owner, for others, and for visitors. */
export function ListDetailsPage({ parameters, pattern, isPublic, setIsOpenRegisterModal }: PageProps) {
  const { id = '', title: titleInAddress } = parameters;
  const { t } = useTranslation();
  const list = useLoadedList(id);
  const tabs = getListDetailsTabs(t);
  // For /lists/:id/:title/results the pieces are an empty one, lists, :id, :title and results, so
  // index 4 names the tab. Shorter patterns have no such piece and fall back to the words.
  const segment = pattern.split('/')[4] ?? '';
  const tab = tabs.find(({ value }) => value === segment)?.index ?? 0;
  useResults(id, segment === 'results', isPublic);
  useCanonicalAddress(id, titleInAddress, list.title);

  // Also true while neither is_own_list nor shared is set, which keeps the results tab from being
  // drawn for a list without data.
  const locked = isLocked(list);
  const isLoading = list.id === undefined;
  const view = { isPublic, setIsOpenRegisterModal };
  return (
    <PageMain className="list-details" isPublic={isPublic}>
      {isRefused(list) ? (
        <NotSharedState />
      ) : (
        <>
          <ListHeader
            title={list.title}
            description={list.description}
            wordsCount={list.word_count}
            book={list.book}
            isFromPublisher={list.is_from_publisher}
            creator={list.creator}
            subject={list.subject}
            breadcrumbs={list.breadcrumbs}
            actions={<ListActions {...view} />}
            subMenu={getTabLinks(id, list, tabs)}
            activeTabIndex={tab}
            loading={isLoading}
            locked={locked}
            {...view}
          />
          {tab === 0 && <ListWordsTab list={list} locked={locked} {...view} />}
          {tab === 1 && !locked && <ListResultsTab list={list} />}
          {tab === 2 && <ListSongsTab listId={id} title={titleInAddress} />}
        </>
      )}
      {isPublic && <LanguageSelector className="public" showDisclaimer />}
    </PageMain>
  );
}

/** Only tabs with content are offered, and a single tab needs no bar. */
function getTabLinks(id: string, list: ListDetails, tabs: ReturnType<typeof getListDetailsTabs>) {
  const isOffered: Record<string, boolean> = {
    '': true,
    results: list.listResults.results.length > 0,
    'study-songs': Boolean(list.has_songs),
  };
  // A list with results but no songs offers two tabs and gets the bar. With neither, only the
  // words are left and the function returns false, as it does while the title is unknown.
  const offered = tabs
    .filter(({ value }) => isOffered[value])
    .map(({ value, ...tab }) => ({ ...tab, link: localizePath(getListPath(id, list.title, value)) }));
  return list.title !== undefined && offered.length > 1 && offered;
}

/** Loads the user's results; visitors have none. */
function useResults(id: string, isOnScreen: boolean, isPublic = false) {
  const dispatch = useDispatch();
  // The effect event reads the current isOnScreen without making it a trigger, so changing the tab
  // does not fetch again. The results are loaded on the other tabs too, because their number
  // decides whether their tab is offered.
  const load = useEffectEvent(() => dispatch(getListResults(id, isOnScreen)));
  useEffect(() => {
    if (id && !isPublic) load();
  }, [id, isPublic]);
}

/** Puts the title into the address. Both titles are compared decoded, because accents can be encoded in two ways. */
function useCanonicalAddress(id: string, titleInAddress: string | undefined, title: string | undefined) {
  useEffect(() => {
    // Waits for the title, and ends the matter once the address has the right slug: the
    // replacement changes titleInAddress, the effect runs again and stops here.
    if (title === undefined || titleInAddress === getSlug(title)) return;
    // Replacing keeps the former address out of the back history, and the query is carried over.
    navigateReplace(getListPath(id, title) + history.location.search);
  }, [id, titleInAddress, title]);
}
