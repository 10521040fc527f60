/*
 * Keeps the folders of each user and serves the places that items can be picked from or put into:
 * folders, groups and books. A folder stores only references, by type and id. itemsIn turns them
 * into full records for every answer, and folderCard and folderRecord build on that, so what a
 * folder shows and counts follows the current content. Changes go through ownFolder or ownFolders,
 * which search only the user's own folders, while reading a single folder also works for one that
 * is shared.
 */
import type { Context } from 'hono';
import type { PracticeableItem } from '../../src/core/records.ts';
import type { UserCollections } from '../../src/core/shared/actions.ts';
import type { AddableItem, BookContent } from '../../src/lists/addLists/records.ts';
import type { Folder, FolderItemRef } from '../../src/lists/records.ts';
import { publicUser } from '../accounts/people.ts';
import { books, chapters } from '../content/curriculum.ts';
import type { ItemType } from '../content/items.ts';
import { bookCard, booksOf, find, topicsIn } from '../content/records.ts';
import { groupCard, isInside, isLeader } from '../groups/records.ts';
import { addItems } from '../groups/results.ts';
import { groupsOf } from '../groups/store.ts';
import {
  refuse,
  removeFrom,
  type SandboxApp,
  type SandboxEnv,
  userOf,
  type Viewer,
  viewerOf,
} from '../server/request.ts';
import { numbersFrom, stateOf } from '../server/world.ts';
import { contentItem, listItem, recentItems } from './records.ts';
import { listsInChapter, listsOf } from './store.ts';

/**
 * Items stand newest first: the starting folders are dated that way, and putInto adds at the
 * front.
 */
interface StoredFolder {
  id: number;
  ownerId: number;
  name: string;
  shared: boolean;
  createdAt: number;
  items: { type: string; id: number; addedAt: number }[];
}

const dayMs = 86_400_000;
const [emma, sem] = [1, 2];

/**
 * Dates are counted back from the moment of creation, so they stay recent. Folder 2 was made 18
 * days ago, and the third item of a folder was added 4 days ago.
 */
const foldersOf = stateOf((): StoredFolder[] => {
  const now = Date.now();
  const folder = (id: number, ownerId: number, name: string, shared: boolean, items: [type: string, id: number][]) => ({
    id,
    ownerId,
    name,
    shared,
    createdAt: now - id * 9 * dayMs,
    items: items.map(([type, itemId], index) => ({ type, id: itemId, addedAt: now - index * 2 * dayMs })),
  });
  return [
    folder(1, emma, 'Test week', true, [
      ['list', 1],
      ['user_quiz', 7],
      ['list', 4],
      ['topic', 15],
    ]),
    folder(2, emma, 'German', false, [
      ['list', 3],
      ['list', 1005],
    ]),
    folder(3, sem, 'Aardrijkskunde', true, [
      ['list', 6],
      ['user_quiz', 8],
    ]),
    folder(4, sem, 'Geheim', false, [['list', 8]]),
    folder(
      5,
      emma,
      'Everything that I have to know before the exams begin, and a little more for the holidays',
      true,
      [],
    ),
  ];
});

/**
 * The starting folders take 1 to 5.
 */
const nextFolderId = numbersFrom(6);

/** What a user has added: groups, books and folders, and what is put into them. */
export function mountFolders(app: SandboxApp) {
  const ownFolders = (c: Context<SandboxEnv>) =>
    foldersOf(c.get('world')).filter(({ ownerId }) => ownerId === userOf(c).id);
  // Looks among the user's own folders only, so somebody else's id is treated like one that does
  // not exist, also when that folder is shared.
  const ownFolder = (c: Context<SandboxEnv>) => find(ownFolders(c), c.req.param('id'));

  app.get('/api/v3/folders', (c) => c.json(ownFolders(c).map((folder) => folderCard(folder, viewerOf(c)))));
  app.post('/api/v3/folders', async (c) => {
    const { folder } = await c.req.json<{ folder: { name: string; shared: boolean } }>();
    const id = nextFolderId(c.get('world'));
    // The server's fields come after the spread, so an id, owner, date or items in the request
    // cannot replace them.
    const made = { ...folder, id, ownerId: userOf(c).id, createdAt: Date.now(), items: [] };
    foldersOf(c.get('world')).unshift(made);
    return c.json({ folder: folderRecord(made, viewerOf(c)) });
  });
  app.get('/api/v3/folders/:id', (c) => {
    const { id: userId } = userOf(c);
    // Searches all folders instead of the user's own, because a shared one is open to others too.
    // The check below is what keeps the rest closed.
    const folder = find(foldersOf(c.get('world')), c.req.param('id'));
    if (!folder.shared && folder.ownerId !== userId) return refuse(403, { error: 'This folder is not shared' });
    return c.json({ folder: folderRecord(folder, viewerOf(c)) });
  });
  app.patch('/api/v3/folders/:id', async (c) => {
    const folder = Object.assign(ownFolder(c), (await c.req.json<{ folder: Partial<StoredFolder> }>()).folder);
    return c.json({ folder: folderRecord(folder, viewerOf(c)) });
  });
  app.delete('/api/v3/folders/:id', (c) => {
    const all = foldersOf(c.get('world'));
    // Removes from the stored array itself. ownFolder returns the same object that the array
    // holds, which is what lets indexOf find it.
    all.splice(all.indexOf(ownFolder(c)), 1);
    return c.body(null, 204);
  });
  app.post('/api/v3/folders/:id/add_practiceable_items', async (c) => {
    const folder = ownFolder(c);
    putInto(folder, (await c.req.json<{ practiceable_items: FolderItemRef[] }>()).practiceable_items);
    return c.json({ folder: folderRecord(folder, viewerOf(c)) });
  });
  app.post('/api/v3/folders/:id/remove_practiceable_item', async (c) => {
    const folder = ownFolder(c);
    const { practiceable_item: removed } = await c.req.json<{ practiceable_item: FolderItemRef }>();
    // The ids are compared as they come, without conversion, so the request has to send a number.
    folder.items = removeFrom(folder.items, ({ type, id }) => type === removed.type && id === removed.id);
    return c.json({});
  });
  app.get('/api/v3/public/users/:username/folders', (c) => {
    const owner = c.get('world').accounts.find(({ username }) => username === c.req.param('username'));
    // An unknown username leaves the owner undefined, which equals no ownerId: the answer is then
    // an empty array and not an error.
    const shared = foldersOf(c.get('world')).filter((folder) => folder.shared && folder.ownerId === owner?.id);
    return c.json({
      folders: shared.map((folder) => {
        // The public page knows the name and the count under other keys, so both are taken out of
        // the card before it is spread.
        const { name, total_items_count, ...card } = folderCard(folder, viewerOf(c));
        return { ...card, title: name, lists_count: total_items_count, created_at_timestamp: folder.createdAt };
      }),
    });
  });

  // Passes ownFolder on, so that the routes there find a folder by the same rule of ownership.
  mountPlaces(app, ownFolder);

  app.get('/api/v3/get_user_data/added_items', (c) => {
    const viewer = viewerOf(c);
    const all: UserCollections = {
      groups: groupsOf(viewer.world)
        .filter((group) => isInside(group, userOf(c).id))
        .map((group) => {
          const { id, name, image, school_name, grade_short_name, school_track, subject } = groupCard(group, viewer);
          // Leaves out whichever part is missing, so there is no stray space: "havo" and "4" give
          // "havo 4", and "4" alone stays "4".
          const grade_display = [school_track?.name, grade_short_name].filter(Boolean).join(' ');
          // The same rule as for adding items in the group routes: a shared group takes them from
          // its members, another one only from its leaders.
          const can_current_user_add_lists = group.shared || isLeader(group, viewer.userId);
          const small_image = image?.url ?? undefined;
          return { id, name, small_image, school_name, grade_display, subject, can_current_user_add_lists };
        }),
      books: booksOf(viewer).map((book) => {
        const card = bookCard(book, viewer);
        return { ...card, small_image: card.cover_picture_url ?? undefined };
      }),
      folders: ownFolders(c).map(({ id, name }) => ({ id, name })),
    };
    const kind = c.req.query('item_type') as keyof UserCollections | undefined;
    // With item_type=books the answer holds just the key "books"; without the parameter it holds
    // all three.
    return c.json(kind ? { [kind]: all[kind] } : all);
  });
  // Makes two routes for each kind, one that puts the item into folders and one for groups. The
  // plural is part of the address, the singular is the stored type.
  for (const [kind, type] of [
    ['lists', 'list'],
    ['user_quizzes', 'user_quiz'],
  ] as const) {
    app.post(`/api/v3/${kind}/:id/folder_${kind}_collections`, async (c) => {
      const { folder_ids } = await c.req.json<{ folder_ids: number[] }>();
      // Ids of folders that are not the user's are passed over in silence, and the others still
      // get the item.
      for (const folder of ownFolders(c).filter(({ id }) => folder_ids.includes(id)))
        putInto(folder, [{ type, id: Number(c.req.param('id')) }]);
      return c.body(null, 204);
    });
    app.post(`/api/v3/${kind}/:id/group_${kind}_collections`, async (c) => {
      const { id: userId } = userOf(c);
      const { group_ids } = await c.req.json<{ group_ids: (number | string)[] }>();
      // Group ids can arrive as strings, so they are made numbers before they are compared with
      // the stored ones.
      const chosen = groupsOf(c.get('world')).filter(({ id }) => group_ids.map(Number).includes(id));
      // A group that the user is not inside is skipped without an error.
      for (const group of chosen.filter((entry) => isInside(entry, userId)))
        addItems(group, [{ type, id: Number(c.req.param('id')) }]);
      return c.body(null, 204);
    });
  }
}

/** What the user's places offer to folders, groups and combined practice. The lists of a group are its own concern. */
function mountPlaces(app: SandboxApp, ownFolder: (c: Context<SandboxEnv>) => StoredFolder) {
  app.get('/api/v3/folders/:id/practiceable_items', (c) =>
    c.json({ practiceable_items: itemsIn(ownFolder(c), viewerOf(c)) }),
  );
  app.get('/api/v3/practiceable_items/recent', (c) => {
    userOf(c);
    return c.json({ practiceable_items: recentItems(viewerOf(c)) });
  });
  app.get('/api/v3/books/:id/practiceable_items', (c) => {
    const viewer = viewerOf(c);
    const book = find(books, c.req.param('id'));
    // Compares the objects themselves and not their ids, so a chapter must refer to the very book
    // that stands in books.
    const own = chapters.filter((chapter) => chapter.book === book);
    const fromBook = (item: PracticeableItem | undefined) => ({ ...(item as AddableItem), book_id: book.id });
    // A chapter without a title goes by its number.
    const place = ({ id, title, number }: (typeof own)[number]) => ({ id, title: title ?? number });
    // Lists and topics are grouped under their chapter. For the diagnostic part the chapter itself
    // is the item, so that array is flat.
    const content: BookContent = {
      list_chapters: own.map((chapter) => ({
        ...place(chapter),
        lists: listsInChapter(viewer.world, chapter).map((list) => fromBook(listItem(list, viewer))),
      })),
      topic_chapters: own.map((chapter) => ({
        ...place(chapter),
        topics: topicsIn(chapter).map((topic) => fromBook(contentItem('topic', topic.id, viewer))),
      })),
      diagnostic_chapters: own.map(({ id }) => fromBook(contentItem('chapter', id, viewer))),
    };
    return c.json(content);
  });
}

function putInto(folder: StoredFolder, items: { type: string; id: number }[]) {
  // Keeps an item from standing in the folder twice. One that is already there keeps its place and
  // its date.
  const isNew = ({ type, id }: FolderItemRef) => !folder.items.some((item) => item.type === type && item.id === id);
  folder.items.unshift(...items.filter(isNew).map(({ type, id }) => ({ type, id, addedAt: Date.now() })));
}

function itemsIn({ items }: StoredFolder, viewer: Viewer): PracticeableItem[] {
  const day = new Intl.DateTimeFormat(viewer.locale, { day: 'numeric', month: 'short' });
  return items.flatMap(({ type, id, addedAt }) => {
    // Lists have a store of their own; the other types go to contentItem. A list that is not found
    // must stop here, as contentItem is meant for the other types.
    const list = type === 'list' ? listsOf(viewer.world).find((entry) => entry.id === id) : undefined;
    const item = list
      ? listItem(list, viewer)
      : type === 'list'
        ? undefined
        : contentItem(type as ItemType, id, viewer);
    // A reference without a record is left out of the answer but stays in the folder's stored
    // items.
    if (!item) return [];
    return { ...item, added_to_folder_at_timestamp: addedAt, added_to_folder_at_display: day.format(addedAt) };
  });
}

/**
 * The count is taken from itemsIn and not from the stored references, so that it agrees with the
 * number of items that the folder shows.
 */
const folderCard = (folder: StoredFolder, viewer: Viewer) => ({
  id: folder.id,
  name: folder.name,
  shared: folder.shared,
  is_own_folder: folder.ownerId === viewer.userId,
  total_items_count: itemsIn(folder, viewer).length,
});

/**
 * The card with what only a single folder needs: its creator and its items. "lists" repeats the
 * ids of all the items, whatever their type, with 0 for a record that has none.
 */
function folderRecord(folder: StoredFolder, viewer: Viewer): Folder {
  const practiceable_items = itemsIn(folder, viewer);
  return {
    ...folderCard(folder, viewer),
    creator: publicUser(viewer, folder.ownerId),
    practiceable_items,
    lists: practiceable_items.map(({ id = 0 }) => ({ id })),
  };
}
