/*
 * Loads the items that can be picked from one place, such as a folder, a group or a book, when
 * `getLists` is dispatched. The type of the place selects the request, and the reply is brought
 * into one shape before `getListsSuccess` hands it to the store. A book answers in chapters and
 * goes through `readBook`; the other places answer with one flat array.
 */
import { latest, shows, until } from '../../core/workers.ts';
import { getItemId, getItemKind } from '../itemIdentity.ts';
import { clearAddListModalState, getLists, getListsError, getListsSuccess } from './actions.ts';
import type { AddableItem, BookChapter, BookContent, LocationType } from './records.ts';

interface Place {
  id: number | string;
  groupId?: number;
}
/**
 * The record must have an entry for each `LocationType`, so a new type does not compile until it
 * has a request. A group without a `groupId` sends `ambiguous_selection` in its place.
 */
const requests: Record<LocationType, (place: Place) => [path: string, query?: Record<string, unknown>]> = {
  own: () => ['practiceable_items/created'],
  recent: () => ['practiceable_items/recent'],
  book: ({ id, groupId }) => [`books/${id}/practiceable_items`, { group_id: groupId }],
  group: ({ id, groupId }) => [
    `groups/${id}/practiceable_items`,
    groupId ? { target_group_id: groupId } : { ambiguous_selection: true },
  ],
  folder: ({ id }) => [`folders/${id}/practiceable_items`],
};

interface ItemsReply {
  created_items?: AddableItem[];
  practiceable_items?: AddableItem[];
}

export const addListsWatchers = [
  until(
    clearAddListModalState,
    latest(
      getLists,
      async ({ type, generalType, ...place }, { apiRequest, put }) => {
        const { data } = await apiRequest<ItemsReply & BookContent>(...withMethod(requests[type](place)));
        // Only word lists can be practised together.
        const isForPractice = generalType === 'combine';
        // A book leaves here, since its reply has chapters and the flat arrays read below do not
        // apply to it.
        if (type === 'book') return put(getListsSuccess(readBook(data, isForPractice)));
        // `created_items` wins when both arrays are there; with neither, the result is an empty
        // list and not an error.
        const items = (data.created_items ?? data.practiceable_items ?? []).map(identify);
        // The filter has to come after `identify`, which sets the `type` that it compares.
        put(getListsSuccess(isForPractice ? items.filter((item) => item.type === 'list') : items));
      },
      shows('notification', getListsError),
    ),
  ),
];

const withMethod = ([path, query]: [path: string, query?: Record<string, unknown>]) => [path, 'GET', query] as const;

/** Some records name the thing that they stand for only in their link. */
const identify = (item: AddableItem): AddableItem => ({
  ...item,
  id: getItemId(item) ?? item.id,
  type: getItemKind(item),
});

function readBook(content: BookContent, isForPractice: boolean): BookContent {
  const readChapters = (chapters?: BookChapter[]) =>
    chapters?.map((chapter) => ({
      ...chapter,
      lists: chapter.lists?.map(identify),
      topics: chapter.topics?.map(identify),
    }));
  const list_chapters = readChapters(content.list_chapters);
  // Practice keeps the list chapters only; topic and diagnostic chapters are left out of the
  // result altogether, not passed on empty.
  if (isForPractice) return { list_chapters };
  return {
    list_chapters,
    topic_chapters: readChapters(content.topic_chapters),
    diagnostic_chapters: content.diagnostic_chapters?.map(identify),
  };
}
