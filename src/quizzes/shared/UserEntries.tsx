import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { SkeletonList } from '../../ui/kit/base/SkeletonList.tsx';
import { InfiniteLoad } from '../../ui/kit/scrolling/InfiniteLoad.tsx';
import type { PageQuery, ResultsPage } from '../records.ts';
import './communityList.css';

export interface UserEntriesProps<Entry> {
  data: ResultsPage<Entry>;
  /** The first page is loading. */
  loading: boolean;
  /** A further one is. */
  loadingMore: boolean;
  /** The viewer is a visitor, who has none. */
  isPublic?: boolean;
}

interface Props<Entry> extends UserEntriesProps<Entry> {
  /** Loads the first page, or with a query the next one. */
  getPage: (query?: PageQuery) => void;
  /** What stands in place of an empty list. */
  empty: ReactNode;
  draw: (entry: Entry) => ReactNode;
}

/** What one user has written in the community, page by page. */
export function UserEntries<Entry>(props: Props<Entry>) {
  const { data, loading, loadingMore, isPublic, getPage, empty, draw } = props;
  const { results, total_count } = data;
  const load = useEffectEvent(() => isPublic || getPage());
  useEffect(() => void load(), []);
  if (loading && !isPublic)
    return <SkeletonList count={5} type="card" className="list-item-skeleton community-skeleton" />;
  if (!results.length) return empty;
  return (
    <InfiniteLoad
      className="community-list"
      resultsLength={results.length}
      totalCount={total_count}
      loading={loadingMore}
      handlePagination={() => getPage({ offset: results.length })}
    >
      {results.map(draw)}
    </InfiniteLoad>
  );
}
