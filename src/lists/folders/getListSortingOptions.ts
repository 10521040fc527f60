/*
 * Builds the sorting choices for the items of a folder, with titles from the given translator; the
 * caller keeps the result for as long as `t` is the same.
 */
import type { Translate } from '../../core/translation/keys.ts';
import type { ItemSortOption } from '../shared/sorting.ts';

export const getListSortingOptions = (t: Translate): ItemSortOption[] => [
  { title: t('group_details.sorting_options.last_added'), key: 'added_to_folder_at_timestamp' },
  { title: t('group_details.sorting_options.last_practiced'), key: 'last_practiced_timestamp' },
  { title: t('group_details.sorting_options.alphabetical'), key: 'alphabetical' },
  { title: t('group_details.sorting_options.language'), key: 'language' },
];
