import type { PracticeableItem } from '../../core/records.ts';
import type { Translate } from '../../core/translation/keys.ts';

export type Timestamp =
  'last_updated_at_timestamp' | 'last_practiced_timestamp' | 'added_to_folder_at_timestamp' | 'added_on_timestamp';
export type ItemSortKey = Timestamp | 'alphabetical' | 'language';
export interface ItemSortOption {
  title: string;
  key: ItemSortKey;
}

/** Pages of one subject do not offer the order by language. */
export function getListSortOptions(t: Translate, isWithoutLanguage = false): ItemSortOption[] {
  const options: ItemSortOption[] = [
    { title: t('lists.sorting_options.last_modified'), key: 'last_updated_at_timestamp' },
    { title: t('group_details.sorting_options.last_practiced'), key: 'last_practiced_timestamp' },
    { title: t('lists.sorting_options.alphabetically'), key: 'alphabetical' },
  ];
  return isWithoutLanguage ? options : [...options, { title: t('lists.sorting_options.language'), key: 'language' }];
}

/** The items whose title contains the text; with `isCreatorSearched` also those whose creator's name does. */
export function filterItems<Item extends PracticeableItem>(items: Item[], text: string, isCreatorSearched = true) {
  const wanted = text.toLocaleLowerCase();
  const holds = (name = '') => name.toLocaleLowerCase().includes(wanted);
  return items.filter(({ title, creator }) => holds(title) || (isCreatorSearched && holds(creator?.name)));
}

/**
 * Sorts texts by character code; a missing one counts as empty (quizzes have no language). Items of one language are
 * sorted by `newestBy`. Times are sorted from new to old, with missing ones last.
 */
export function sortItems<Item extends PracticeableItem>(
  items: Item[],
  key: ItemSortKey,
  newestBy: Timestamp = 'last_updated_at_timestamp',
): Item[] {
  const byTime = (field: Timestamp) => (a: Item, b: Item) => (b[field] ?? 0) - (a[field] ?? 0);
  const byText = (textOf: (item: Item) => string) => (a: Item, b: Item) =>
    textOf(a) < textOf(b) ? -1 : textOf(a) > textOf(b) ? 1 : 0;
  switch (key) {
    case 'alphabetical':
      return items.toSorted(byText(({ title }) => title?.toUpperCase() ?? ''));
    case 'language':
      return items.toSorted(byTime(newestBy)).sort(byText((item) => item.prioritized_language?.locale ?? ''));
    default:
      return items.toSorted(byTime(key));
  }
}
