import { history } from '../core/addresses/history.ts';
import { localizePath } from '../core/translation/languages.ts';

/**
 * Whether a page of the group is open, or only the given tab of it. What is done in one group must not show in the
 * next, when the answer comes late. Who has come back to the same group meanwhile may see it as it was before.
 */
export const isGroupOpen = (groupId: number | string, tab = '') =>
  history.location.pathname.startsWith(`${localizePath(`/groups/${groupId}`)}/${tab}`);
