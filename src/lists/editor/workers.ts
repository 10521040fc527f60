/*
 * Does the asynchronous work of the list editor: it loads options, lists and suggestions, sends
 * saves through the outbox and deletes drafts. Actions start the watchers, and results go back to
 * the store as further actions. The watchers in `loads` end with the editor, while saving and
 * deleting go on after it has closed. A visit names one opening of the editor, and what earlier
 * visits still have to send is settled before a list is loaded.
 */
import { markOver } from '../../core/addresses/moves.ts';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import { listSubjects } from '../../core/outbox/folders.ts';
import { inPlaceOfParcels, outlivePage, post, resends } from '../../core/outbox/outbox.ts';
import { listParcels, type Parcel } from '../../core/outbox/parcels.ts';
import { settle } from '../../core/outbox/settle.ts';
import { untilUserIsNamed } from '../../core/outbox/waiting.ts';
import { t } from '../../core/translation/translation.ts';
import { every, fetchesLatest, latest, shows, until, type WorkerTools } from '../../core/workers.ts';
import type { ListId } from '../records.ts';
import {
  cleanCreateListState,
  closeCreateListPage,
  createList,
  createListError,
  deleteDraftList,
  deleteDraftListError,
  findFormerList,
  getEditListData,
  getEditListDataError,
  getEditListDataSuccess,
  getListOptions,
  getListOptionsError,
  getListOptionsSuccess,
  getWordSuggestions,
  getWordSuggestionsError,
  listSeen,
  lookAtList,
  placeOfVisit,
  type SaveRequest,
  sendKeptList,
  setWordSuggestions,
  takeUpEdits,
} from './actions.ts';
import { getKeptDraft, keepEdits, readEdits } from './keptDraft.ts';
import { readLastSave } from './lastSave.ts';
import { inTurnOfList, listChanges, loadList, lookAt } from './listChanges.ts';
import { selectCreateList, type WithCreateList } from './reducer.ts';
import { repairMisdecodedUtf8 } from './wordSuggestions.ts';

/** What is written meanwhile waits for a look. */
const lookLimitMs = 5000;

/** What an editor has asked for must not arrive in the next one. */
const loads = [
  fetchesLatest(
    getListOptions,
    () => ['list_options'],
    getListOptionsSuccess,
    shows('page-blocking', getListOptionsError),
  ),

  latest(
    getEditListData,
    async ({ listId }, tools) => {
      // One visit after the other, and all before the load: a list fetched sooner could lack words
      // that still wait to be sent.
      for (const visit of await listVisits(listId, tools)) await settle(placeOfVisit(visit), tools);
      tools.put(getEditListDataSuccess(await loadList(listId, tools)));
    },
    shows('page-blocking', getEditListDataError),
  ),

  latest(
    findFormerList,
    async ({ formerVisit, visit }, tools) => {
      // Has to come before the two reads below, since a save that goes through here may be what
      // gives the list its id.
      await settle(placeOfVisit(formerVisit), tools);
      const last = readLastSave();
      // It may have been saved after its page was left.
      const listId = getKeptDraft() ?? (last.visit === formerVisit ? last.listId : undefined);
      // The list is saved already, so the watcher above loads it, and no edits are taken up here.
      if (listId !== undefined) return tools.put(getEditListData(listId));
      // The edits are read and handed to the new visit before the next line removes them from the
      // former one. Without kept edits the visit starts from an empty object.
      tools.put(takeUpEdits({ visit, edits: readEdits(formerVisit) ?? {} }));
      keepEdits(formerVisit, undefined);
    },
    shows('page-blocking', getEditListDataError),
  ),

  latest(
    lookAtList,
    async ({ listId }, tools) => {
      // Only the look itself gets these limited tools, as it holds the turn of the list while it
      // runs. The result is put with the editor's own tools.
      const limited = outlivePage(tools, lookLimitMs);
      await inTurnOfList(listId, async () => tools.put(listSeen(listId, await lookAt(listId, limited))));
    },
    shows('ignore'),
  ),

  latest(
    getWordSuggestions,
    async ({ word, languageFrom, languageTo, id, column }, { apiRequest, put }) => {
      const query = { from_lang: languageFrom.code, to_lang: languageTo.code, word };
      const { data } = await apiRequest<string[]>('word_suggestions/search', 'GET', query);
      // `id` and `column` travel along, so that the suggestions reach the cell they were asked
      // for.
      put(setWordSuggestions({ id, column, suggestions: data.map(repairMisdecodedUtf8) }));
    },
    shows('ignore', getWordSuggestionsError),
  ),
].map((watcher) => until(closeCreateListPage, watcher));

export const listEditorWatchers = [
  ...loads,

  every(
    createList,
    async (request, tools) => {
      // Posted under its visit, by which `listVisits` finds it again as long as it waits.
      await post(listChanges, request.visit, request, tools);
    },
    shows('notification', createListError),
  ),
  resends(listChanges),

  every(
    deleteDraftList,
    async ({ listId, visit }, tools) => {
      const { put, select } = tools;
      // Takes the place of what the visit still had to send, since a save that followed the
      // deletion would concern a list that is gone.
      await inPlaceOfParcels(placeOfVisit(visit), tools, ({ apiRequest }) => apiRequest(`lists/${listId}`, 'DELETE'));
      markOver(`/lists/${listId}`, `/edit-lists/${listId}`);
      // The user may write another list by now.
      if (select((state: WithCreateList) => selectCreateList(state).visit) === visit) {
        // If `first` is deleted while `second` is open, both steps are skipped. The notification
        // below comes in either case.
        put(cleanCreateListState());
        navigateReplace('/');
      }
      put(createNotification({ title: t('create_list.success_remove_lis_notification') }));
    },
    shows('ignore', deleteDraftListError),
  ),
];

/** The editors that were open before, and still have words of this list to send. A first save may have made it. */
async function listVisits(listId: ListId, tools: WorkerTools) {
  await untilUserIsNamed(tools);
  // A save without a list id makes a new list. Once sent, it may have made the very list that is
  // asked for, even if no answer came, so it counts for every list; unsent, it counts for none.
  // Ids are compared as text, so 5 matches "5".
  const isOfList = ({ content, sentAt }: Parcel<SaveRequest>) =>
    content.listId === null ? sentAt !== undefined : String(content.listId) === String(listId);
  return listSubjects()
    .filter(({ type }) => type === sendKeptList.type)
    .map(({ subject }) => subject)
    .filter((visit) => listParcels<SaveRequest>(placeOfVisit(visit)).some(isOfList));
}
