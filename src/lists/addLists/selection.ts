import { LIST_STATUSES } from '../../core/constants.ts';
import { getItemKey, getItemKind } from '../itemIdentity.ts';
import type { FolderItemRef } from '../records.ts';
import type { AddListsDialog } from './actions.ts';
import type { AddableItem, AddListsPurpose, BookChapter, BookContent, SelectedItem } from './records.ts';

/** An unticked item stays listed, so that it can be ticked again. A list that stands in two chapters is one item. */
export function tick(selection: readonly SelectedItem[], item: AddableItem, checked: boolean): SelectedItem[] {
  const key = getItemKey(item);
  const isListed = selection.some((other) => getItemKey(other) === key);
  if (!isListed) return [...selection, { ...item, checked }];
  return selection.map((other) => (getItemKey(other) === key ? { ...other, checked } : other));
}

export const keepTicked = (selection: readonly SelectedItem[]) => selection.filter(({ checked }) => checked);

/** What the dialog hands back: the ids of folders, groups or lists, or references to the items to add. */
export function mapSelectedItems(selection: readonly SelectedItem[], purpose: AddListsPurpose) {
  const ticked = keepTicked(selection);
  if (purpose !== 'addPractiseableItems') return ticked.map(({ id }) => id);
  return ticked.map(
    (item): FolderItemRef => ({
      type: getItemKind(item),
      id: item.id,
      ...(item.book_id ? { book_id: item.book_id } : undefined),
    }),
  );
}

/** Without drafts, and without what is in the folder or group already. */
export function leaveOutAdded(items: readonly AddableItem[], parentList: AddListsDialog['parentList'] = []) {
  const added = new Set(parentList.map(getItemKey));
  return items.filter((item) => !isDraft(item) && !added.has(getItemKey(item)));
}
export const isDraft = ({ status }: AddableItem) => status === LIST_STATUSES.DRAFT;

export function filterByTitle(items: readonly AddableItem[], text: string) {
  const wanted = text.toLocaleLowerCase();
  return items.filter(({ title, name }) => (title ?? name ?? '').toLocaleLowerCase().includes(wanted));
}

/** The items of a book's part, chapter by chapter; its tests stand in no chapter. Empty chapters are left out. */
export function listChapters(
  content: BookContent,
  part: keyof BookContent,
  choose: (items: readonly AddableItem[]) => AddableItem[],
): { id?: number; title?: string; items: AddableItem[] }[] {
  const chapters =
    part === 'diagnostic_chapters'
      ? [{ items: choose(content.diagnostic_chapters ?? []) }]
      : (content[part] ?? []).map(({ id, title, lists, topics }: BookChapter) => ({
          id,
          title,
          items: choose(lists ?? topics ?? []),
        }));
  return chapters.filter(({ items }) => items.length > 0);
}
