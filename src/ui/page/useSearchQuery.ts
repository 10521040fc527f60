import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { selectLocation } from '../../core/history.ts';
import { bracketQuery, parseQuery, type Query } from '../../core/query.ts';
import { decodeText } from '../../core/routing.ts';

/** The query of the present address, and the query of the sign-in and sign-up pages that tells where a visitor was. */
export function useSearchQuery() {
  const { pathname, search } = useSelector(selectLocation);
  return useMemo(() => {
    const query = parseQuery(search);
    return { query, generateSearchString: (kind: 'sign-in' | 'sign-up') => describePage(kind, pathname, query) };
  }, [pathname, search]);
}

export function describePage(kind: 'sign-in' | 'sign-up', pathname: string, query: Query) {
  const [type, id, secondId] = (pathname.split('/learn/')[1] ?? '').split('/').filter(Boolean).map(decodeText);
  return bracketQuery({
    ...query,
    ...(kind === 'sign-up' && { last_page_slug: pathname }),
    type,
    id: type === 'exams' ? secondId : id,
  });
}
