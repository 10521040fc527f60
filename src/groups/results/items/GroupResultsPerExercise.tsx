/*
 * Builds the results page that lists what a group practises, with a search field, a choice of
 * order and a card for each item. The page requests the items and shows a skeleton until the store
 * has them, then hands them to Items. There they pass through three steps: chapters are named, the
 * text filters them, and orderItems sorts what is left. The drawer stands beside the cards and
 * takes its record from the store, so the two share no props.
 */
import { useDeferredValue, useEffect, useMemo } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useKept } from '../../../core/addresses/kept.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { FilteredItemsSkeleton } from '../../../lists/shared/FilteredItemsSkeleton.tsx';
import { filterItems, type ItemSortKey } from '../../../lists/shared/sorting.ts';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import { teacherIcon } from '../../../ui/pictures/illustrations.ts';
import { FilterSort } from '../../../ui/search/FilterSort.tsx';
import { getGroupLists } from '../../details/actions.ts';
import { getGroupListSortingOptions, nameChapters } from '../../details/exercises/groupItems.ts';
import { selectGroupPage } from '../../details/reducer.ts';
import type { GroupItem } from '../../records.ts';
import { ResultsDrawer } from '../drawer/ResultsDrawer.tsx';
import { ResultCards } from '../ResultCards.tsx';
import { ResultsToggle } from '../ResultsToggle.tsx';
import { useOwnersOnly } from '../useOwnersOnly.ts';
import { orderItems } from './orderItems.ts';

/** What the group practises, with how many of its members have. */
export default function GroupResultsPerExercise({ groupId }: { groupId: string }) {
  const dispatch = useDispatch();
  useOwnersOnly(groupId, 'exercises');
  useEffect(() => void dispatch(getGroupLists({ groupId })), [groupId, dispatch]);
  // Missing lists mean that the items are still loading, while an empty array reaches Items and
  // shows the empty state.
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
  // Naming comes before filtering, so the search works on the items as nameChapters returns them.
  // The memo keeps this step from running again with each typed letter.
  const named = useMemo(() => nameChapters(items), [items]);
  const options = useMemo(() => getGroupListSortingOptions(t), [t]);
  // The search text and the order are kept as one object, so each handler spreads the old view to
  // leave the other half alone. The field and the menu read it directly and follow at once.
  const [view, setView] = useKept<{ text: string; order: ItemSortKey }>('items', {
    text: '',
    order: 'added_on_timestamp',
  });
  // Typing goes on while the cards are drawn.
  const { text, order } = useDeferredValue(view);
  // Works from the deferred copy, so the cards may trail the field for a moment. Filtering first
  // leaves fewer items to sort.
  const shown = useMemo(() => orderItems(filterItems(named, text), order), [named, text, order]);
  // Looks at all items and not at the filtered ones: a search without a match must keep the field,
  // or the text could no longer be changed.
  if (!items.length)
    return (
      <EmptyState
        image={teacherIcon}
        title={t('group_details.members_activity_empty_state.title')}
        description={t('group_details.members_activity_empty_state.description')}
      />
    );
  // No period is passed to the cards, so the drawer falls back to "all" unless its data holds one.
  return (
    <>
      <FilterSort
        text={view.text}
        handleFilter={(typed) => setView({ ...view, text: typed })}
        handleSorting={({ key }) => setView({ ...view, order: key })}
        sortingOptions={options}
        selectedSortingOption={options.find(({ key }) => key === view.order)}
      />
      <ResultCards
        records={shown}
        text={text}
        getCount={(item) => item.practiced_users_count}
        countText="general.pupilWithCount"
        componentData={{ type: 'listCardResult', groupId }}
      />
    </>
  );
}
