/*
 * Prepares a group's items for the shared list: chapters get the title to show, and the ways of
 * sorting get their translated names.
 */
import type { Translate } from '../../../core/translation/keys.ts';
import type { ItemSortOption } from '../../../lists/shared/sorting.ts';
import type { GroupItem } from '../../records.ts';

/** Chapters have a title only as it is displayed. */
export const nameChapters = (items: readonly GroupItem[]) =>
  items.map((item) => (item.type === 'chapter' ? { ...item, title: item.title_display ?? item.title } : item));

/**
 * Built from the translate function, so it has to be made again when the language changes. The
 * keys name the sorting and are not translated.
 */
export const getGroupListSortingOptions = (t: Translate): ItemSortOption[] => [
  { title: t('group_details.sorting_options.added'), key: 'added_on_timestamp' },
  { title: t('group_details.sorting_options.last_practiced'), key: 'last_practiced_timestamp' },
  { title: t('group_details.sorting_options.alphabetical'), key: 'alphabetical' },
  { title: t('group_details.sorting_options.language'), key: 'language' },
];
