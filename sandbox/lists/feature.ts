import type { SandboxApp } from '../server/request.ts';
import { mountListEditor } from './editor.ts';
import { mountFolders } from './folders.ts';
import { mountWordLists } from './lists.ts';
import { mountOverview } from './overview.ts';
import { mountSearch } from './search.ts';

/** Word lists, folders, the items of the home page, and the search. */
export function mountLists(app: SandboxApp) {
  mountOverview(app);
  mountWordLists(app);
  mountListEditor(app);
  mountFolders(app);
  mountSearch(app);
}
