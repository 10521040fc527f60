import type { PracticeableItem } from '../../core/records.ts';
import { getItemKey } from '../itemIdentity.ts';
import type { RecentItemsPage } from '../records.ts';

/** The page without one item. The total stays as the server sent it. */
export const removeRecentItem = (page: RecentItemsPage, type: string, id: number): RecentItemsPage => ({
  ...page,
  recent_items: page.recent_items?.filter(({ link }) => link?.type !== type || link.id !== id),
});

/** Adds the next page. Items opened in the meantime have shifted the pages, so some items would come twice. */
export function appendRecentItems(held: PracticeableItem[], page: RecentItemsPage): RecentItemsPage {
  const known = new Set(held.map(getItemKey));
  return {
    ...page,
    recent_items: [...held, ...(page.recent_items ?? []).filter((item) => !known.has(getItemKey(item)))],
  };
}

interface ItemGroup {
  title: string;
  results: PracticeableItem[];
}

/** The items under the values of one field, in the order in which the values first occur. */
export function groupByField(items: PracticeableItem[], field: 'added_on_category'): ItemGroup[] {
  const groups = new Map<string, PracticeableItem[]>();
  for (const item of items) {
    const value = item[field] ?? '';
    const group = groups.get(value);
    if (group) group.push(item);
    else groups.set(value, [item]);
  }
  return [...groups].map(([value, results]) => ({ title: value.charAt(0).toUpperCase() + value.slice(1), results }));
}
