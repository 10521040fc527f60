import { type SandboxApp, userOf } from '../server/request.ts';

/** Folders, and what is put into folders and groups. */
export function mountFolders(app: SandboxApp) {
  app.get('/api/v3/folders', (c) => {
    const { id } = userOf(c);
    const folder = (folderId: number, name: string, total_items_count: number) => ({
      id: folderId,
      name,
      total_items_count,
      shared: folderId === 1,
      is_own_folder: true,
    });
    return c.json(id === 1 ? [folder(1, 'Test week', 4), folder(2, 'German', 2)] : []);
  });
  for (const kind of ['lists', 'user_quizzes'])
    for (const target of ['folder', 'group'])
      app.post(`/api/v3/${kind}/:id/${target}_${kind}_collections`, (c) => {
        userOf(c);
        return c.body(null, 204);
      });
}
