import type { Location } from 'history';
import { splitAddress } from '../../core/addresses/address.ts';
import { parseQuery } from '../../core/requests/query.ts';
import { findOrigin } from '../../core/session/origin.ts';

/**
 * Where a visitor goes after signing in: the page that was asked for, else the one that the query of the sign-in page
 * names, as links from outside do.
 */
export function getSignInReturnPath({ state, search }: Pick<Location, 'state' | 'search'>): string {
  const from = findOrigin(state);
  const page = from && splitAddress(from.pathname);
  if (page) return page.path + from.search;
  const { type, id, status } = parseQuery(search);
  // The address of an exam also contains its kind, which the query does not name.
  if (typeof type !== 'string' || type === 'exams') return '/';
  if (typeof id === 'string') return `/${encodeURIComponent(type)}/${encodeURIComponent(id)}`;
  if (typeof status === 'string') return `/${encodeURIComponent(type)}?status=${encodeURIComponent(status)}`;
  return '/';
}
