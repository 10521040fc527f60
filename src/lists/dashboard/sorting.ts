/*
 * Supplies the choices for sorting lists, each with a translated title and the key to sort by.
 */
import type { TFunction } from 'i18next';

export type ListSortKey = 'last_updated_at_timestamp' | 'last_practiced_timestamp' | 'alphabetical' | 'language';
export interface ListSortOption {
  title: string;
  key: ListSortKey;
}

/** A page that shows one subject has no use for the order of languages. */
export function getListSortOptions(t: TFunction, isWithoutLanguage = false): ListSortOption[] {
  const options: ListSortOption[] = [
    { title: t('lists.sorting_options.last_modified'), key: 'last_updated_at_timestamp' },
    { title: t('lists.sorting_options.last_practiced'), key: 'last_practiced_timestamp' },
    { title: t('lists.sorting_options.alphabetically'), key: 'alphabetical' },
  ];
  // Language comes last, so leaving it out does not move the other three. A new array is made on
  // each call.
  return isWithoutLanguage ? options : [...options, { title: t('lists.sorting_options.language'), key: 'language' }];
}
