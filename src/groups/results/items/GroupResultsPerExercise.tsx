import { useCallback, useDeferredValue, useEffect, useEffectEvent, useMemo, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { FilteredItemsSkeleton } from '../../../lists/shared/FilteredItemsSkeleton.tsx';
import { filterItems, type ItemSortKey } from '../../../lists/shared/sorting.ts';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { CardsInView } from '../../../ui/longLists/CardsInView.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import { searchingIcon, teacherIcon } from '../../../ui/pictures/illustrations.ts';
import { FilterSort } from '../../../ui/search/FilterSort.tsx';
import { getGroupLists } from '../../details/actions.ts';
import { getGroupListSortingOptions, nameChapters } from '../../details/exercises/groupItems.ts';
import { selectGroupPage } from '../../details/reducer.ts';
import type { GroupItem } from '../../records.ts';
import { setResultsModal } from '../actions.ts';
import { ResultsDrawer } from '../drawer/ResultsDrawer.tsx';
import { ResultCard } from '../ResultCard.tsx';
import { ResultsToggle } from '../ResultsToggle.tsx';
import { type ResultRecord, recordKey } from '../resultRecord.ts';
import { useOwnersOnly } from '../useOwnersOnly.ts';
import { orderItems } from './orderItems.ts';

/** What the group practises, with how many of its members have. */
export default function GroupResultsPerExercise({ groupId }: { groupId: string }) {
  const dispatch = useDispatch();
  useOwnersOnly(groupId, 'exercises');
  useEffect(() => void dispatch(getGroupLists({ groupId })), [groupId, dispatch]);
  const { lists, groupDetails: group } = useSelector(selectGroupPage);
  return (
    <>
      <HelmetWrapper
        title={group.name ? 'titles.group_detail_lists_results' : undefined}
        titleProps={{ groupName: group.name }}
      />
      <div className="results-bar">
        <ResultsToggle groupId={groupId} selected="per-exercises" />
      </div>
      {lists ? <Items items={lists} groupId={groupId} /> : <FilteredItemsSkeleton />}
      <ResultsDrawer />
    </>
  );
}

function Items({ items, groupId }: { items: GroupItem[]; groupId: string }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const named = useMemo(() => nameChapters(items), [items]);
  const options = useMemo(() => getGroupListSortingOptions(t), [t]);
  const [view, setView] = useState<{ text: string; order: ItemSortKey }>({ text: '', order: 'added_on_timestamp' });
  // Typing goes on while the cards are drawn.
  const { text, order } = useDeferredValue(view);
  const shown = useMemo(() => orderItems(filterItems(named, text), order), [named, text, order]);
  const openRecord = useEffectEvent((currentItem: ResultRecord) =>
    dispatch(
      setResultsModal({
        open: true,
        list: shown,
        currentItem,
        componentData: { type: 'listCardResult', groupId },
      }),
    ),
  );
  // The same function each time: a new one draws all cards again.
  const open = useCallback((record: ResultRecord) => openRecord(record), []);
  if (!items.length)
    return (
      <EmptyState
        image={teacherIcon}
        title={t('group_details.members_activity_empty_state.title')}
        description={t('group_details.members_activity_empty_state.description')}
      />
    );
  return (
    <>
      <FilterSort
        handleFilter={(typed) => setView({ ...view, text: typed })}
        handleSorting={({ key }) => setView({ ...view, order: key })}
        sortingOptions={options}
        selectedSortingOption={options.find(({ key }) => key === view.order)}
      />
      {shown.length > 0 ? (
        <div className="result-cards">
          <CardsInView items={shown} className="result-cards">
            {(item) => (
              <ResultCard
                key={recordKey(item)}
                record={item}
                info={
                  item.practiced_users_count
                    ? t('general.pupilWithCount', { count: item.practiced_users_count })
                    : t('general.no_results')
                }
                isEmpty={!item.practiced_users_count}
                onOpen={open}
              />
            )}
          </CardsInView>
        </div>
      ) : (
        <EmptyState
          image={searchingIcon}
          title={t('search.search_empty_state.title', { searchTerms: text })}
          description={t('search.search_empty_state.description')}
        />
      )}
    </>
  );
}
