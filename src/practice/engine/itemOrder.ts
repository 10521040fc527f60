import { randomInt } from '../../core/random.ts';
import type { WordQueueItem } from '../records.ts';
import type { Random } from './random.ts';

/** How many questions come first when an item goes back into a list. */
export const REINSERT_POSITION = 2;
/** Where the item goes in a list too short for its place. */
const FALLBACK_REINSERT_POSITION = 1;

export function reinsert(items: WordQueueItem[], item: WordQueueItem, position: number): WordQueueItem[] {
  return items.toSpliced(items.length >= position ? position : FALLBACK_REINSERT_POSITION, 0, item);
}

export function bringToFront(items: WordQueueItem[], isWanted: (item: WordQueueItem) => boolean): WordQueueItem[] {
  const item = items.find(isWanted);
  return item ? [item, ...items.filter((other) => other !== item)] : items;
}

/** Where a postponed item goes: anywhere behind the next two questions; with fewer left, up to the second place. */
export function drawReinsertPosition(itemsLeft: number, random: Random): number {
  return randomInt(Math.min(REINSERT_POSITION, itemsLeft), Math.max(REINSERT_POSITION, itemsLeft), random);
}

/** How many entries have the item's value under the key; false when there are no entries. */
export function countMatchingItems(items: WordQueueItem[], item: WordQueueItem, key: keyof WordQueueItem) {
  return items.length > 0 && items.filter((other) => other[key] === item[key]).length;
}

/** The share in percent, not rounded; nothing out of nothing is 0. */
export function getPercentage(part: number, whole: number): number {
  return whole ? (part / whole) * 100 : 0;
}
