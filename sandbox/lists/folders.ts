import type { UserCollections } from '../../src/core/shared/actions.ts';
import { bookCard, booksOf } from '../content/records.ts';
import { groupCard, isInside, isLeader } from '../groups/records.ts';
import { addItems } from '../groups/results.ts';
import { groupsOf } from '../groups/store.ts';
import { type SandboxApp, userOf, viewerOf } from '../server/request.ts';

/** What a user has added: groups, books and folders, and what is put into them. */
export function mountFolders(app: SandboxApp) {
  app.get('/api/v3/folders', (c) => c.json(foldersOf(userOf(c).id)));
  app.get('/api/v3/get_user_data/added_items', (c) => {
    const viewer = viewerOf(c);
    const all: UserCollections = {
      groups: groupsOf(viewer.world)
        .filter((group) => isInside(group, userOf(c).id))
        .map((group) => {
          const { id, name, image, school_name, grade_short_name, school_track, subject } = groupCard(group, viewer);
          const grade_display = [school_track?.name, grade_short_name].filter(Boolean).join(' ');
          const can_current_user_add_lists = group.shared || isLeader(group, viewer.userId);
          const small_image = image?.url ?? undefined;
          return { id, name, small_image, school_name, grade_display, subject, can_current_user_add_lists };
        }),
      books: booksOf(viewer).map((book) => {
        const card = bookCard(book, viewer);
        return { ...card, small_image: card.cover_picture_url };
      }),
      folders: foldersOf(userOf(c).id),
    };
    const kind = c.req.query('item_type') as keyof UserCollections | undefined;
    return c.json(kind ? { [kind]: all[kind] } : all);
  });
  for (const [kind, type] of [
    ['lists', 'list'],
    ['user_quizzes', 'user_quiz'],
  ] as const) {
    app.post(`/api/v3/${kind}/:id/folder_${kind}_collections`, (c) => {
      userOf(c);
      return c.body(null, 204);
    });
    app.post(`/api/v3/${kind}/:id/group_${kind}_collections`, async (c) => {
      const { id: userId } = userOf(c);
      const { group_ids } = await c.req.json<{ group_ids: (number | string)[] }>();
      const chosen = groupsOf(c.get('world')).filter(({ id }) => group_ids.map(Number).includes(id));
      for (const group of chosen.filter((entry) => isInside(entry, userId)))
        addItems(group, [{ type, id: Number(c.req.param('id')) }]);
      return c.body(null, 204);
    });
  }
}

function foldersOf(userId: number) {
  const folder = (id: number, name: string, total_items_count: number) => ({
    id,
    name,
    total_items_count,
    shared: id === 1,
    is_own_folder: true,
  });
  return userId === 1 ? [folder(1, 'Test week', 4), folder(2, 'German', 2)] : [];
}
