/*
 * Serves the routes for a single word list: reading, deleting and copying it, its songs, and the
 * viewer's results on it. Handlers look the list up through `listOf`, or through `ownListOf` where
 * ownership matters, and both hand out the stored object itself, so changes to it change the
 * world. The code after a `refuse` call relies on that call ending the request.
 */
import type { Context } from 'hono';
import type { SharedGroup } from '../../src/lists/records.ts';
import { memberOf } from '../groups/records.ts';
import { groupsOf } from '../groups/store.ts';
import { refuse, type SandboxApp, type SandboxEnv, userOf, type Viewer, viewerOf } from '../server/request.ts';
import { exerciseTypes, listResult, resultsOn, wordList } from './records.ts';
import { listsOf, nextListId, nextWordId, type StoredList, visit } from './store.ts';

function listOf(c: Context<SandboxEnv>): StoredList {
  // An id that is not a number becomes NaN, which equals nothing, so it ends in the same 404 as an
  // unknown id.
  const list = listsOf(c.get('world')).find(({ id }) => id === Number(c.req.param('id')));
  return list ?? refuse(404, { error: 'There is no such list' });
}

/** A list that its owner may change. */
export function ownListOf(c: Context<SandboxEnv>): StoredList {
  // The lookup comes first, so a missing list answers 404 and only an existing one can answer 403.
  const list = listOf(c);
  return list.ownerId === userOf(c).id ? list : refuse(403, { error: 'The list belongs to somebody else' });
}

export function mountWordLists(app: SandboxApp) {
  app.get('/api/v3/public/lists/:id', (c) => {
    const list = listOf(c);
    const viewer = viewerOf(c);
    // `shared` only decides here for a viewer without an account. Somebody logged in who does not
    // own an unshared list still gets its record, but `wordList` leaves the words out.
    if (!viewer.userId && !list.shared) refuse(401, { error: 'The list is not public' });
    if (viewer.userId) visit(viewer.world, viewer.userId, { type: 'list', id: list.id });
    return c.json(wordList(list, viewer));
  });
  app.delete('/api/v3/lists/:id', (c) => {
    const lists = listsOf(c.get('world'));
    // The argument is worked out before `splice` runs, so a refusal leaves the array untouched. It
    // also means `indexOf` is never given a list that was not found, for which -1 would remove the
    // last one.
    lists.splice(lists.indexOf(ownListOf(c)), 1);
    return c.body(null, 204);
  });
  app.post('/api/v3/lists/:id/duplicate', async (c) => {
    const original = listOf(c);
    const ownerId = userOf(c).id;
    const { force } = await c.req.json<{ force: boolean }>();
    // The teacher who shared the list cannot see how the copy is practised.
    const shared_groups = groupsWith(original.id, viewerOf(c));
    // Nothing has been stored yet at this point, so the client can show the groups and repeat the
    // request with `force` set.
    if (shared_groups.length && original.ownerId !== ownerId && !force) return c.json({ prompt: true, shared_groups });
    const world = c.get('world');
    const id = nextListId(world);
    // Answers are grouped by word id, so the copied words need ids of their own.
    const words = original.words.map((word) => ({ ...word, id: nextWordId(world) }));
    // These fields must be spread after the original to replace its own. Without a chapter,
    // `placeInBook` finds no book, and the copy no longer counts as coming from a publisher.
    const own = { ownerId, words, chapterId: undefined, songs: [] };
    listsOf(world).push({ ...original, ...own, id, updatedAt: Date.now() });
    return c.json({ id });
  });
  app.get('/api/v3/results', (c) => {
    userOf(c);
    const viewer = viewerOf(c);
    const id = Number(c.req.query('list_id'));
    // An unknown list counts as 0 words, which `listResult` can handle without dividing by zero.
    const words = listsOf(viewer.world).find((list) => list.id === id)?.words.length ?? 0;
    // The store keeps the latest result last, and the reply begins with it. `toReversed` makes a
    // copy.
    const results = resultsOn(id, viewer).toReversed();
    const codes = results.map(({ exerciseTypeCode }) => exerciseTypeCode);
    return c.json({
      results: results.map((result) => listResult(result, words, viewer)),
      exercise_types: exerciseTypes(viewer, codes),
    });
  });
  app.get('/api/v3/lists/:id/songs', (c) => c.json({ songs: listOf(c).songs }));
  app.delete('/api/v3/rell_ix/:songId/unfavorite_song', (c) => {
    const songId = Number(c.req.param('songId'));
    for (const list of listsOf(c.get('world'))) list.songs = list.songs.filter(({ id }) => id !== songId);
    return c.body(null, 204);
  });
}

/** The groups through which a teacher sees how the viewer practises a list. */
const groupsWith = (listId: number, viewer: Viewer): SharedGroup[] =>
  groupsOf(viewer.world)
    .filter((group) => memberOf(group, viewer.userId)?.status === 'is_group_member_but_not_owner')
    .filter(({ items }) => items.some(({ type, id }) => type === 'list' && id === listId))
    .map(({ name, ownerId }) => {
      const owner = viewer.world.accounts.find(({ id }) => id === ownerId);
      return { name, owner_first_name: owner?.first_name ?? '' };
    });
