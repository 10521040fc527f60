import { navigateReplace } from '../../core/addresses/navigation.ts';
import { LIST_STATUSES } from '../../core/constants.ts';
import type { Kind } from '../../core/outbox/kind.ts';
import { changeParcel, listParcels } from '../../core/outbox/parcels.ts';
import type { PracticeableItem } from '../../core/records.ts';
import { inTurn } from '../../core/session/inTurn.ts';
import { getUserSuggestedSubjectsSuccess, type SuggestedSubjects } from '../../core/shared/actions.ts';
import type { WorkerTools } from '../../core/workers.ts';
import { getItemId, getItemKind } from '../itemIdentity.ts';
import { getListPath } from '../listPath.ts';
import type { ListId } from '../records.ts';
import {
  createListError,
  createListSuccess,
  listSeen,
  placeOfVisit,
  renewIds,
  type SavedList,
  type SaveRequest,
  sendKeptList,
} from './actions.ts';
import { joinRows, nameRows } from './joinRows.ts';
import { getKeptVisit, keepDraft } from './keptDraft.ts';
import { noteSave, readLastSave } from './lastSave.ts';
import type { EditedList, ListData } from './records.ts';
import { selectCreateList, type WithCreateList } from './reducer.ts';

interface Saved {
  reply: SavedList & { suggested_subjects?: SuggestedSubjects };
  /** What the servers have of it since then. */
  list: Partial<ListData>;
  at: number;
}

/** What is written in a list, by the visit of its editor. */
export const listChanges: Kind<SaveRequest, Saved> = {
  resend: sendKeptList,

  async send({ content }, _visit, tools): Promise<Saved> {
    const { listData: list, listId, changed } = content;
    if (listId === null) return { list, reply: await save('lists', 'POST', list, tools), at: Date.now() };
    return inTurn(`list ${listId}`, async () => {
      const changes = pick(list, changed);
      if (changes.words_collection && !isAlone(content)) {
        const { words_collection: theirs } = await loadList(listId, tools);
        changes.words_collection = [...joinRows(list.words_collection, content.rows, renewIds(theirs))];
      }
      // Before another tab has its turn, and also when no reply has come: the servers may have taken it all the same.
      const reply = await save(`lists/${listId}`, 'PATCH', changes, tools).finally(() =>
        noteSave(listId, content.visit),
      );
      return { list: changes, reply, at: Date.now() };
    });
  },

  /** A new list stays on the device, since its first save may be on its way, and so do words that others may have changed. */
  sendAtOnce({ content }, _visit, tools) {
    const { listData, listId, changed, visit } = content;
    if (listId === null || (changed.includes('words_collection') && !isAlone(content))) return;
    noteSave(listId, visit);
    return save(`lists/${listId}`, 'PATCH', pick(listData, changed), tools);
  },

  find({ content: { listId, listData, changed } }, _visit, tools) {
    if (listId === null) return findList(listData, tools);
    return changed.join() === 'words_collection' ? findWords(listId, listData, tools) : undefined;
  },

  accept(saved, { content: { visit, listId, createList: isFinal } }, tools) {
    if (!saved) return;
    const { reply, list, at } = saved;
    const { put } = tools;
    for (const parcel of listParcels<SaveRequest>(placeOfVisit(visit)))
      if (parcel.content.listId === null) changeParcel(parcel, { content: { ...parcel.content, listId: reply.id } });
    if (listId === null) {
      // Nobody else knows which list has become of it: neither after a reload, nor who comes back to the editor.
      if (getKeptVisit() === visit) keepDraft(reply.id);
      noteSave(reply.id, visit);
    }
    const isOpen = tools.select((state: WithCreateList) => selectCreateList(state).visit) === visit;
    put(createListSuccess(reply, visit, isFinal));
    put(listSeen({ visit, list, at }));
    if (reply.suggested_subjects) put(getUserSuggestedSubjectsSuccess(reply.suggested_subjects));
    if (isFinal && isOpen) navigateReplace(getListPath(reply.id, reply.title));
  },
  refuse: (_parcel, { put }) => put(createListError()),

  join: (older, newer) =>
    // If the servers refuse to publish it, the words that came later must not go with that.
    older.createList
      ? undefined
      : {
          ...newer,
          listId: newer.listId ?? older.listId,
          changed: [...new Set([...older.changed, ...newer.changed])],
        },
  /** A list that cannot be published is kept as it stands. */
  soften: (content) =>
    content.createList
      ? { ...content, createList: false, listData: { ...content.listData, status: LIST_STATUSES.DRAFT } }
      : undefined,
};

const pick = (list: ListData, names: (keyof ListData)[]): Partial<ListData> =>
  Object.fromEntries(names.map((name) => [name, list[name]]));

/** Nobody writes on two devices at once: who begins to write looks at the list first. */
const aloneMs = 60_000;

/** Whether nobody else can have changed the words since this visit has last seen them. */
function isAlone({ visit, seenAt }: SaveRequest) {
  // Only the last save is known. If it was another list's, one of this list may have come before it.
  const last = readLastSave();
  const isOvertaken = last.visit !== visit && last.at >= seenAt;
  return Date.now() - seenAt < aloneMs && !isOvertaken;
}

async function save(path: string, method: 'POST' | 'PATCH', list: Partial<ListData>, { apiRequest }: WorkerTools) {
  const { data } = await apiRequest<Saved['reply']>(path, method, { list });
  return data;
}

export async function loadList(id: ListId, { apiRequest }: WorkerTools) {
  const { data } = await apiRequest<EditedList>(`lists/${id}/data`);
  return data;
}

/** Whether the words are as somebody has wanted to change them. */
async function findWords(id: ListId, { title, words_collection }: ListData, tools: WorkerTools) {
  const at = Date.now();
  const found = await loadList(id, tools);
  if (nameRows(found.words_collection).join() === nameRows(words_collection).join())
    return { reply: { list: { words_collection }, reply: { id: Number(id), title, words_collection }, at } };
}

/** The user's list with this title and these words, if there is one. */
async function findList(list: ListData, tools: WorkerTools): Promise<{ reply: Saved } | undefined> {
  const { title, status, words_collection } = list;
  const { data } = await tools.apiRequest<{ created_items: PracticeableItem[] }>('practiceable_items/created');
  // Of an item, only "draft" is a status to rely on.
  const isDraft = status === LIST_STATUSES.DRAFT;
  const ids = data.created_items
    .filter((item) => getItemKind(item) === 'list' && item.title === title)
    .filter((item) => (item.status === LIST_STATUSES.DRAFT) === isDraft)
    .map((item) => Number(getItemId(item)))
    .sort((a, b) => b - a);
  const words = nameRows(words_collection).join();
  const at = Date.now();
  for (const id of ids) {
    const found = await loadList(id, tools);
    if (nameRows(found.words_collection).join() === words)
      return { reply: { list, reply: { id, title, words_collection }, at } };
  }
}
