import { markOver } from '../../core/addresses/moves.ts';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import { LIST_STATUSES } from '../../core/constants.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import { mayHaveArrived } from '../../core/outbox/pauses.ts';
import type { PracticeableItem } from '../../core/records.ts';
import { afterSaving } from '../../core/saving/afterSaving.ts';
import type { SaveQueue } from '../../core/saving/saveQueue.ts';
import { saves } from '../../core/saving/saves.ts';
import { getUserSuggestedSubjectsSuccess, type SuggestedSubjects } from '../../core/shared/actions.ts';
import { t } from '../../core/translation/translation.ts';
import { fetchesLatest, latest, shows, until, type WorkerTools } from '../../core/workers.ts';
import { getItemId, getItemKind } from '../itemIdentity.ts';
import { getListPath } from '../listPath.ts';
import type { ListId } from '../records.ts';
import {
  cleanCreateListState,
  closeCreateListPage,
  createList,
  createListError,
  createListSuccess,
  deleteDraftList,
  deleteDraftListError,
  getEditListData,
  getEditListDataError,
  getEditListDataSuccess,
  getListOptions,
  getListOptionsError,
  getListOptionsSuccess,
  getWordSuggestions,
  getWordSuggestionsError,
  type SavedList,
  setWordSuggestions,
} from './actions.ts';
import type { EditedList, ListData } from './records.ts';
import type { WithCreateList } from './reducer.ts';
import { selectCreateList } from './reducer.ts';
import { repairMisdecodedUtf8 } from './wordSuggestions.ts';

/** What has become of the list of one visit so far. */
interface Progress {
  id: ListId;
  isActive?: boolean;
  isDeleted?: boolean;
}

/** A connection that has died without a word would hold back everything after it. */
const saveTimeoutMs = 60_000;

/** The visits whose list was published without an answer. It is not made a draft again, since others may see it. */
const perhapsPublished = new Set<string>();

/** What an editor has asked for must not arrive in the next one. */
const loads = [
  fetchesLatest(
    getListOptions,
    () => ['list_options'],
    getListOptionsSuccess,
    shows('page-blocking', getListOptionsError),
  ),

  afterSaving(
    fetchesLatest(
      getEditListData,
      ({ listId }) => [`lists/${listId}/data`],
      (list: EditedList) => getEditListDataSuccess(list),
      shows('page-blocking', getEditListDataError),
    ),
    isOfList,
  ),

  latest(
    getWordSuggestions,
    async ({ word, languageFrom, languageTo, id, column }, { apiRequest, put }) => {
      const query = { from_lang: languageFrom.code, to_lang: languageTo.code, word };
      const { data } = await apiRequest<string[]>('word_suggestions/search', 'GET', query);
      put(setWordSuggestions({ id, column, suggestions: data.map(repairMisdecodedUtf8) }));
    },
    shows('ignore', getWordSuggestionsError),
  ),
].map((watcher) => until(closeCreateListPage, watcher));

export const listEditorWatchers = [
  ...loads,

  saves(createList, {
    getDocument: ({ visit }) => visit,
    isStep: ({ createList: isFinal }) => isFinal,
    async send({ listData, listId, createList: isFinal, visit }, tools, former: Progress | undefined) {
      if (former?.isDeleted) return former;
      const id = former?.id ?? listId;
      // Words that were written while the list was being published must not make it a draft again.
      const isActive = former?.isActive || perhapsPublished.has(visit);
      const list = isActive ? { ...listData, status: 'active' } : listData;
      const saved = await sendList(id, list, tools).catch((failure) => {
        if (isFinal && mayHaveArrived(failure)) perhapsPublished.add(visit);
        throw failure;
      });
      tools.put(createListSuccess(saved, visit, isFinal));
      if (saved.suggested_subjects) tools.put(getUserSuggestedSubjectsSuccess(saved.suggested_subjects));
      if (isFinal && isOpen(visit, tools)) navigateReplace(getListPath(saved.id, saved.title));
      return { id: saved.id, isActive: isFinal || isActive };
    },
    // A list that had its id already is no other one that looks the same, such as its copy.
    find: async ({ listData, listId }, tools) => (listId === null ? findList(listData, tools) : undefined),
    fail: shows('notification', createListError),
  }),

  saves(deleteDraftList, {
    getDocument: ({ visit }) => visit,
    isStep: () => true,
    async send({ listId, visit }, tools, former: Progress | undefined): Promise<Progress> {
      if (former?.isDeleted) return former;
      const { apiRequest, put } = tools;
      await apiRequest(`lists/${listId}`, 'DELETE', {}, getSaveOptions());
      markOver(`/lists/${listId}`, `/edit-lists/${listId}`);
      // The user may write another list by now.
      if (isOpen(visit, tools)) {
        put(cleanCreateListState());
        navigateReplace('/');
      }
      put(createNotification({ title: t('create_list.success_remove_lis_notification') }));
      return { id: listId, isDeleted: true };
    },
    fail: shows('ignore', deleteDraftListError),
  }),
];

const getSaveOptions = () => ({ outlivesPage: true, signal: AbortSignal.timeout(saveTimeoutMs) });

async function sendList(id: ListId | null, list: ListData, { apiRequest }: WorkerTools) {
  const { data } = await apiRequest<SavedList & { suggested_subjects?: SuggestedSubjects }>(
    id === null ? 'lists' : `lists/${id}`,
    id === null ? 'POST' : 'PATCH',
    { list },
    getSaveOptions(),
  );
  return data;
}

/** Whether an editor that was open before still has words of this list to send. */
function isOfList({ unsaved, saved }: SaveQueue, { listId }: { listId: ListId }) {
  const getId = (content: object) => (content as { listId?: ListId }).listId ?? (saved as Progress | undefined)?.id;
  return unsaved.some(({ content }) => 'listData' in content && String(getId(content)) === String(listId));
}

const isOpen = (visit: string, { select }: WorkerTools) =>
  select((state: WithCreateList) => selectCreateList(state).visit) === visit;

/** The user's list with this title and these words, if there is one. */
async function findList({ title, status, words_collection }: ListData, { apiRequest }: WorkerTools) {
  const load = <T>(path: string) => apiRequest<T>(path, 'GET', {}, getSaveOptions());
  const { data } = await load<{ created_items: PracticeableItem[] }>('practiceable_items/created');
  // Of an item, only "draft" is a status to rely on.
  const isDraft = status === LIST_STATUSES.DRAFT;
  const ids = data.created_items
    .filter((item) => getItemKind(item) === 'list' && item.title === title)
    .filter((item) => (item.status === LIST_STATUSES.DRAFT) === isDraft)
    .map((item) => Number(getItemId(item)))
    .sort((a, b) => b - a);
  for (const id of ids) {
    const { data: list } = await load<EditedList>(`lists/${id}/data`);
    if (describeWords(list) === describeWords({ words_collection })) return { id, isActive: status === 'active' };
  }
}

const describeWords = ({ words_collection }: Pick<ListData, 'words_collection'>) =>
  JSON.stringify(words_collection.map(({ words }) => words));
