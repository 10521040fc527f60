/*
 * Loads and shows the folders that a user shares, with a text filter and a choice of order. The
 * outer component requests them on mount and for each new username, clears them on leaving, and
 * chooses between the folders, a skeleton and an empty state. Filtering and sorting work on the
 * folders already loaded and leave the array in the store unchanged.
 */
import { useEffect, useMemo } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useKept } from '../../core/addresses/kept.ts';
import { truncateText } from '../../core/text/titles.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import type { Folder } from '../../lists/records.ts';
import { FolderCard } from '../../lists/shared/FolderCard.tsx';
import { EmptyState } from '../../ui/cards/EmptyState.tsx';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { searchingIcon, shoeboxesIcon } from '../../ui/pictures/illustrations.ts';
import { FilterSort } from '../../ui/search/FilterSort.tsx';
import { clearPublicFolders, getPublicFolders } from './actions.ts';
import { selectPublicProfile } from './selectors.ts';

/** The folders that the user shares. */
export function PublicFoldersTab({ username }: { username: string }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // Loaded folders show even while loading is true. The skeleton appears only when there are none
  // yet, and the empty state only once loading has ended.
  const { loading, publicFolders, userInfo } = useSelector(selectPublicProfile);
  useEffect(() => {
    dispatch(getPublicFolders(username));
    // Runs before the request for the next username as well as on unmount, so folders already
    // loaded for one user don't stay on under another's name. The void drops the result of
    // dispatch, because a cleanup function should return nothing.
    return () => void dispatch(clearPublicFolders());
  }, [username, dispatch]);
  const firstName = truncateText(userInfo.first_name);
  return (
    <>
      <HelmetWrapper title="titles.public_profile_detail_folders" titleProps={{ userName: userInfo.first_name }} />
      {publicFolders.length > 0 ? (
        <FilteredFolders folders={publicFolders} />
      ) : loading ? (
        <FoldersSkeleton />
      ) : (
        <EmptyState
          image={shoeboxesIcon}
          title={t('public_profile.folders.empty_state.title', { firstName })}
          description={t('public_profile.folders.empty_state.description', { firstName })}
        />
      )}
    </>
  );
}

const FoldersSkeleton = () => (
  <div aria-hidden="true">
    <div className="filter-wrap">
      <Skeleton type="dropdown-form" />
    </div>
    <div className="folder-cards">
      {[1, 2, 3, 4].map((place) => (
        <Skeleton key={place} type="card" className="profile-folder-skeleton" />
      ))}
    </div>
  </div>
);

type SortKey = 'created_at_timestamp' | 'alphabetical';

/**
 * Rendered only with at least one folder, so an empty result in here means that the text matched
 * nothing; hence the empty state of a search.
 */
function FilteredFolders({ folders }: { folders: Folder[] }) {
  const { t } = useTranslation();
  const options: { title: string; key: SortKey }[] = [
    { title: t('public_profile.sorting_options.created_at'), key: 'created_at_timestamp' },
    { title: t('public_profile.sorting_options.alphabetical'), key: 'alphabetical' },
  ];
  const [text, setText] = useKept('text', '');
  const [sortKey, setSortKey] = useKept<SortKey>('order', 'created_at_timestamp');
  // The text "12" keeps folders with "12" in the title and those with exactly 12 lists. The
  // filter's check for blank text matters because Number("  ") is 0, so two spaces would otherwise
  // find every folder without lists.
  const shown = useMemo(() => sortFolders(filterFolders(folders, text), sortKey), [folders, text, sortKey]);
  return (
    <>
      <FilterSort
        text={text}
        handleFilter={setText}
        handleSorting={({ key }) => setSortKey(key)}
        sortingOptions={options}
        selectedSortingOption={options.find(({ key }) => key === sortKey)}
      />
      {shown.length > 0 ? (
        <div className="folder-cards">
          {shown.map((folder) => (
            <FolderCard key={folder.id} folder={folder} openFrom="profile" />
          ))}
        </div>
      ) : (
        <EmptyState
          image={searchingIcon}
          title={t('search.search_empty_state.title', { searchTerms: text })}
          description={t('search.search_empty_state.description')}
        />
      )}
    </>
  );
}

/** A number also finds the folders with so many lists. */
const filterFolders = (folders: Folder[], text: string) =>
  folders.filter(
    ({ title = '', lists_count }) =>
      title.toLowerCase().includes(text.toLowerCase()) || (text.trim() !== '' && lists_count === Number(text)),
  );

/**
 * Sorts by date with the newest first, or by title without regard to case. A missing timestamp
 * counts as 0, so 100, missing and 300 become 300, 100, missing. Folders that compare as equal
 * keep their incoming order.
 */
function sortFolders(folders: Folder[], key: SortKey) {
  if (key === 'created_at_timestamp')
    return folders.toSorted((a, b) => (b.created_at_timestamp ?? 0) - (a.created_at_timestamp ?? 0));
  // Titles are compared by character code, not by the rules of a language: "É" comes after "Z". A
  // missing title counts as empty and comes first.
  const nameOf = ({ title = '' }: Folder) => title.toUpperCase();
  return folders.toSorted((a, b) => (nameOf(a) < nameOf(b) ? -1 : nameOf(a) > nameOf(b) ? 1 : 0));
}
