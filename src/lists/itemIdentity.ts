interface Identity {
  id?: number;
  type?: string;
  link?: { type: string; id: number };
}

/** An item is identified by its kind and its id: quiz 7 and list 7 are two items. */
export const getItemKind = ({ link, type }: Identity) => link?.type ?? type ?? 'list';
export const getItemId = ({ id, link }: Identity) => id ?? link?.id;
export const getItemKey = (item: Identity) => `${getItemKind(item)}/${getItemId(item)}`;

export const isSameItem = (item: Identity, { type, id }: { type: string; id: number | string }) =>
  getItemKey(item) === `${type}/${id}`;
