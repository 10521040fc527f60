import { splitAddress } from '../core/addresses/address.ts';
import { history } from '../core/addresses/history.ts';

const getPath = () => splitAddress(history.location.pathname)?.path;

/** Whether this page is open, named by its bare path. */
export const isAt = (path: string) => getPath() === path;

/**
 * Whether a page of the group is open, or only the given tab of it. What is done in one group must not show in the
 * next, when the answer comes late. Who has come back to the same group meanwhile may see it as it was before.
 */
export const isGroupOpen = (groupId: number | string, tab = '') =>
  Boolean(getPath()?.startsWith(`/groups/${groupId}/${tab}`));
