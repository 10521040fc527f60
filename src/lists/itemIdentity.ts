import type { PracticeableItem } from '../core/records.ts';

type Identity = Pick<PracticeableItem, 'id' | 'type' | 'link'>;

/** An item is identified by its kind and its id: quiz 7 and list 7 are two items. */
export const getItemKind = ({ link, type }: Identity) => link?.type ?? type ?? 'list';
export const getItemId = ({ id, link }: Identity) => id ?? link?.id;

export const isSameItem = (item: Identity, { type, id }: { type: string; id: number | string }) =>
  getItemKind(item) === type && String(getItemId(item)) === String(id);
