import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { selectLocation } from '../../../core/addresses/history.ts';
import { decodeText } from '../../../core/addresses/routing.ts';
import { bracketQuery, parseQuery, type Query } from '../../../core/requests/query.ts';

/** The query of the address, and the one for the sign-in and sign-up pages, which says where a visitor comes from. */
export function useSearchQuery() {
  const { pathname, search } = useSelector(selectLocation);
  const query = useMemo(() => parseQuery(search), [search]);
  return useMemo(
    () => ({ query, generateSearchString: (kind: 'sign-in' | 'sign-up') => describeOrigin(kind, pathname, query) }),
    [pathname, query],
  );
}

export function describeOrigin(kind: 'sign-in' | 'sign-up', pathname: string, query: Query) {
  const [type, id, secondId] = (pathname.split('/learn/')[1] ?? '').split('/').filter(Boolean).map(decodeText);
  return bracketQuery({
    ...query,
    ...(kind === 'sign-up' && { last_page_slug: pathname }),
    type,
    id: type === 'exams' ? secondId : id,
  });
}
