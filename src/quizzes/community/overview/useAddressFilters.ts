import { useLayoutEffect, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { selectLocation } from '../../../core/addresses/history.ts';
import { isSame, readAppliedFilters } from '../../../ui/search/appliedFilters.ts';
import { changeOverviewFilters } from '../actions.ts';
import { selectCommunity, type WithCommunity } from '../reducer.ts';

/**
 * Applies the filters of the address, at the start and when a link changes them. A filter that is chosen on the page
 * is in the slice before it is in the address. Returns whether they have been read.
 */
export function useAddressFilters() {
  const dispatch = useDispatch();
  const store = useStore<WithCommunity>();
  const { search } = useSelector(selectLocation);
  const [isRead, setIsRead] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: for every address
  useLayoutEffect(() => {
    const appliedFilters = readAppliedFilters();
    if (!isSame(selectCommunity(store.getState()).appliedFilters, appliedFilters))
      dispatch(changeOverviewFilters({ appliedFilters }));
    setIsRead(true);
  }, [dispatch, store, search]);
  return isRead;
}
