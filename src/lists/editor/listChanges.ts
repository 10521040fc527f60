import { navigateReplace } from '../../core/addresses/navigation.ts';
import { LIST_STATUSES } from '../../core/constants.ts';
import { listSubjects } from '../../core/outbox/folders.ts';
import type { Kind } from '../../core/outbox/kind.ts';
import { changeParcel, listParcels, type Parcel } from '../../core/outbox/parcels.ts';
import type { PracticeableItem } from '../../core/records.ts';
import { canOutlivePage } from '../../core/requests/api.ts';
import { inTurn } from '../../core/session/inTurn.ts';
import { getUserSuggestedSubjectsSuccess, type SuggestedSubjects } from '../../core/shared/actions.ts';
import type { WorkerTools } from '../../core/workers.ts';
import { getItemId, getItemKind } from '../itemIdentity.ts';
import { getListPath } from '../listPath.ts';
import type { ListId } from '../records.ts';
import {
  createListError,
  createListSuccess,
  listRefused,
  listSeen,
  placeOfVisit,
  renewIds,
  type SavedList,
  type SaveRequest,
  sendKeptList,
} from './actions.ts';
import { packFormer, readFormer } from './former.ts';
import { findChanges, hasSameWords, joinLists } from './joinLists.ts';
import { getKeptVisit, keepDraft } from './keptDraft.ts';
import { noteSave, readLastSave } from './lastSave.ts';
import { readListData } from './listForm.ts';
import type { EditedList, ListData, ListOptions, ListRow } from './records.ts';
import { selectCreateList, type WithCreateList } from './reducer.ts';

interface Saved {
  reply: SavedList & { suggested_subjects?: SuggestedSubjects };
  /** What the servers have since then. */
  list: ListData;
}

/** What is written in a list, by the visit of its editor. */
export const listChanges: Kind<SaveRequest, Saved> = {
  resend: sendKeptList,

  async send({ content }, _visit, tools) {
    const { listId, listData } = content;
    if (listId === null) return { list: listData, reply: await save('lists', 'POST', listData, tools) };
    return inTurnOfList(listId, async () => {
      const { list, changes } = joinWith(await lookAt(listId, tools), content);
      if (!Object.keys(changes).length) return createReply(listId, list);
      return { list, reply: await save(`lists/${listId}`, 'PATCH', changes, tools) };
    });
  },

  /** A new list stays on the device, since its first save may be on its way, and so does what others may have changed. */
  sendAtOnce({ content: { listId, visit } }, _visit, tools) {
    const { seen } = tools.select(selectCreateList);
    if (listId === null || String(seen?.listId) !== String(listId) || !seen || Date.now() - seen.at > freshMs) return;
    if (isSavedElsewhere(listId, visit, seen.at)) return;
    // The one before may be on its way.
    const join = (theirs: ListData, { content }: { content: SaveRequest }) => joinWith(theirs, content).list;
    const changes = findChanges(listParcels<SaveRequest>(placeOfVisit(visit)).reduce(join, seen.list), seen.list);
    if (Object.keys(changes).length && canOutlivePage(JSON.stringify(changes)))
      return save(`lists/${listId}`, 'PATCH', changes, tools);
  },

  find({ content, sentAt, givenAt }, _visit, tools) {
    const { listId, listData, visit } = content;
    if (listId === null) return findList(listData, tools);
    // What a closing page has sent at once took along whatever was posted before. To join that with it again would bring
    // back half a word.
    const followers = listParcels<SaveRequest>(placeOfVisit(visit), givenAt).filter((parcel) => parcel.sentAt);
    // Once more does no harm, unless a closed page's request arrives after that.
    if (sentAt || followers.length)
      return findJoined(listId, [content, ...followers.map((parcel) => parcel.content)], tools);
  },

  accept(saved, { content: { visit, listId, createList: isFinal } }, tools) {
    if (!saved) return;
    const { reply, list } = saved;
    const { put } = tools;
    for (const parcel of listParcels<SaveRequest>(placeOfVisit(visit)))
      if (parcel.content.listId === null) changeParcel(parcel, { content: { ...parcel.content, listId: reply.id } });
    // Nobody else knows which list has become of it: neither after a reload, nor who comes back to the editor.
    if (listId === null && getKeptVisit() === visit) keepDraft(reply.id);
    noteSave(reply.id, visit);
    const isOpen = tools.select((state: WithCreateList) => selectCreateList(state).visit) === visit;
    put(createListSuccess(reply, visit, isFinal));
    put(listSeen(reply.id, list));
    if (reply.suggested_subjects) put(getUserSuggestedSubjectsSuccess(reply.suggested_subjects));
    if (isFinal && isOpen) navigateReplace(getListPath(reply.id, reply.title));
  },

  /** What was changed goes with the next change. */
  refuse({ content }, { put }) {
    const { visit } = content;
    put(createListError());
    const [next] = listParcels<SaveRequest>(placeOfVisit(visit));
    if (next) changeParcel(next, { content: goOnFrom(content, next.content) });
    else put(listRefused({ visit, former: readFormer(content) }));
  },

  join: (older, newer, wasSent) =>
    // If the servers refuse to publish it, the words that came later must not go with that. And when half a word may have
    // arrived, only who knows of it can put the whole one in its place.
    older.createList || wasSent ? undefined : goOnFrom(older, newer),

  /** A list that cannot be published is kept as it stands. */
  soften: (content) =>
    content.createList
      ? { ...content, createList: false, listData: { ...content.listData, status: LIST_STATUSES.DRAFT } }
      : undefined,
};

/** Whoever types has looked at the servers' copy not much longer ago. */
const freshMs = 15_000;

/** Whether another tab has saved the list since then, or is about to. What a closed one has left waits for the next visit. */
function isSavedElsewhere(id: ListId, visit: string, since: number) {
  const last = readLastSave();
  const isOnItsWay = ({ content, givenAt, sentAt = givenAt }: Parcel<SaveRequest>) =>
    String(content.listId) === String(id) && sentAt > since;
  const others = listSubjects().filter(({ type, subject }) => type === sendKeptList.type && subject !== visit);
  return (
    (last.listId === String(id) && last.visit !== visit && last.at > since) ||
    others.some((place) => listParcels<SaveRequest>(place).some(isOnItsWay))
  );
}

/** The list with what others have written, and the fields in which the servers' copy differs from that. */
function joinWith(theirs: ListData, request: SaveRequest) {
  const { listData, createList } = request;
  // Earlier releases did not keep what a list was changed from. Nothing is removed then.
  const joined = joinLists(readFormer(request) ?? { ...theirs, words_collection: [] }, listData, theirs);
  const list = createList ? { ...joined, status: listData.status } : joined;
  return { list, changes: findChanges(list, theirs) };
}

/** Both changes in one. */
const goOnFrom = (older: SaveRequest, newer: SaveRequest): SaveRequest => ({
  ...newer,
  listId: newer.listId ?? older.listId,
  former: packFormer(readFormer(older), newer.listData),
});

const createReply = (listId: ListId, list: ListData): Saved => ({ list, reply: { ...list, id: Number(listId) } });

/** Nobody saves a list between another tab's look at it and its save. */
export const inTurnOfList = <T>(listId: ListId, work: () => Promise<T>) => inTurn(`list ${listId}`, work);

async function save(path: string, method: 'POST' | 'PATCH', list: Partial<ListData>, { apiRequest }: WorkerTools) {
  const { data } = await apiRequest<Saved['reply']>(path, method, { list });
  return data;
}

export async function loadList(id: ListId, { apiRequest }: WorkerTools) {
  const { data } = await apiRequest<EditedList>(`lists/${id}/data`);
  return data;
}

/** What the servers have of a list. */
export async function lookAt(id: ListId, tools: WorkerTools): Promise<ListData> {
  const list = await loadList(id, tools);
  let { languages } = tools.select(selectCreateList);
  // No editor is open.
  if (!languages.length) ({ languages } = (await tools.apiRequest<ListOptions>('list_options')).data);
  return readListData({ ...list, words_collection: renewIds(list.words_collection) }, languages);
}

/** Whether the servers have what one of these has changed. */
async function findJoined(id: ListId, requests: SaveRequest[], tools: WorkerTools) {
  const theirs = await lookAt(id, tools);
  const isThere = (request: SaveRequest) => !Object.keys(joinWith(theirs, request).changes).length;
  if (requests.some(isThere)) return { reply: createReply(id, theirs) };
}

/** The user's list with this title and these words, if there is one. Somebody may have gone on with it elsewhere. */
async function findList(list: ListData, tools: WorkerTools): Promise<{ reply: Saved } | undefined> {
  const { data } = await tools.apiRequest<{ created_items: PracticeableItem[] }>('practiceable_items/created');
  const lists = data.created_items.filter((item) => getItemKind(item) === 'list');
  const newestId = Math.max(...lists.map((item) => Number(getItemId(item))));
  // Of an item, only "draft" is a status to rely on.
  const isDraft = list.status === LIST_STATUSES.DRAFT;
  const ids = lists
    .filter(({ title, status }) => title === list.title && (status === LIST_STATUSES.DRAFT) === isDraft)
    .map((item) => Number(getItemId(item)))
    .sort((a, b) => b - a);
  for (const id of ids) {
    const theirs = await lookAt(id, tools);
    if (hasSameWords(theirs.words_collection, list.words_collection) || (id === newestId && goesOnFrom(theirs, list)))
      return { reply: createReply(id, theirs) };
  }
}

/** Each pair is still there, perhaps with another meaning or the other way round. */
function goesOnFrom({ locales, words_collection }: ListData, former: ListData) {
  const words = new Set(words_collection.flatMap((row) => row.words));
  const isThere = (row: ListRow) => row.words.some((word) => word && words.has(word));
  return locales.toSorted().join() === former.locales.toSorted().join() && former.words_collection.every(isThere);
}
