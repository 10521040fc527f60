import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { selectUser } from '../../../core/user/selectors.ts';
import { buildAppliedFilters, isNothing, readChosenFilters } from '../../../ui/search/appliedFilters.ts';
import type { AppliedFilters } from '../../../ui/search/records.ts';
import { changeLessonOverviewFilters, getLessonOverview } from './actions.ts';
import { selectLessonOverview } from './reducer.ts';

const none: AppliedFilters = {};

/**
 * What the search bar works with. The page begins with the filters that were chosen on it, else with those of the last visit,
 * else the server chooses.
 */
export function useLessonSearch(isPublic: boolean) {
  const dispatch = useDispatch();
  const { id: userId } = useSelector(selectUser);
  const { data, loading, appliedFilters } = useSelector(selectLessonOverview);
  const changeFilters = (change: { appliedFilters: AppliedFilters }) => dispatch(changeLessonOverviewFilters(change));

  /** The server's choice, whose lessons have come with it. */
  const preset = useRef<AppliedFilters | 'awaited'>(undefined);
  const adoptPreset = useEffectEvent(() => {
    if (preset.current !== 'awaited') return;
    const { applied_filters = none, available_filters } = data;
    preset.current = buildAppliedFilters(applied_filters, available_filters ?? {});
    if (available_filters && !isNothing(applied_filters) && isNothing(appliedFilters))
      changeFilters({ appliedFilters: preset.current });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: for every reply
  useEffect(() => adoptPreset(), [data]);

  const [firstLoad, setFirstLoad] = useState(false);
  const begin = useEffectEvent(() => {
    const chosen = readChosenFilters();
    if (chosen) changeFilters({ appliedFilters: chosen });
    else if (isNothing(appliedFilters)) {
      preset.current = 'awaited';
      dispatch(getLessonOverview({ apply_default_filters: !isPublic, pelmora_user_id: userId }));
    }
    setFirstLoad(true);
  });
  useEffect(() => {
    if (isPublic || userId) begin();
  }, [isPublic, userId]);

  return {
    data,
    loading: loading || !firstLoad,
    firstLoad,
    // Those of the last visit wait until the address has been read.
    appliedFilters: firstLoad || isNothing(appliedFilters) ? appliedFilters : none,
    availableFilters: data.available_filters,
    changeFilters,
    getData: (applied: AppliedFilters = none) => {
      // Only the very same record has come with its lessons: equal filters may follow a search.
      if (applied !== preset.current) dispatch(getLessonOverview(applied));
    },
    loadMore: () =>
      dispatch(getLessonOverview({ ...appliedFilters, pelmora_user_id: userId, offset: data.results.length })),
  };
}
