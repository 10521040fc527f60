import { type ReactNode, useMemo, useState } from 'react';
import type { PracticeableItem } from '../../core/records.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../ui/cards/EmptyState.tsx';
import { InfiniteLoad } from '../../ui/kit/scrolling/InfiniteLoad.tsx';
import { searchingIcon } from '../../ui/pictures/illustrations.ts';
import { FilterSort } from '../../ui/search/FilterSort.tsx';
import type { ItemMenuHandlers } from './ListCardMenu.tsx';
import { ListCards } from './ListCards.tsx';
import { filterItems, type ItemSortOption, sortItems, type Timestamp } from './sorting.ts';

interface FilteredItemsProps extends ItemMenuHandlers {
  items: PracticeableItem[];
  /** The first one is chosen at the start. */
  sortOptions: readonly ItemSortOption[];
  /** What the dates show, by the chosen order. */
  dateColumnOf: (sortedBy: ItemSortOption['key']) => keyof PracticeableItem;
  /** Orders the items of one language. */
  newestBy?: Timestamp;
  /** Below the rows. */
  children?: ReactNode;
  /** What is offered when nothing matches. */
  action?: ReactNode;
}

/** Rows are drawn as the user comes to them: there may be thousands, and every key filters all. */
const rowsAtOnce = 30;

/** Items that are there already, with a field that filters them by title and creator, and a menu that sorts them. */
export function FilteredItems(props: FilteredItemsProps) {
  const { items, sortOptions, dateColumnOf, newestBy, children, action, ...handlers } = props;
  const { t } = useTranslation();
  const [text, setText] = useState('');
  const [sortKey, setSortKey] = useState(sortOptions[0]?.key ?? 'alphabetical');
  const [count, setCount] = useState(rowsAtOnce);
  const shown = useMemo(() => sortItems(filterItems(items, text), sortKey, newestBy), [items, text, sortKey, newestBy]);
  const rows = useMemo(() => shown.slice(0, count), [shown, count]);
  const fromTheTop =
    <Value,>(set: (value: Value) => void) =>
    (value: Value) => {
      set(value);
      setCount(rowsAtOnce);
    };
  return (
    <>
      <FilterSort
        handleFilter={fromTheTop(setText)}
        handleSorting={fromTheTop(({ key }: ItemSortOption) => setSortKey(key))}
        sortingOptions={sortOptions}
        selectedSortingOption={sortOptions.find(({ key }) => key === sortKey)}
      />
      {shown.length > 0 ? (
        <>
          <InfiniteLoad
            resultsLength={rows.length}
            totalCount={shown.length}
            handlePagination={() => setCount(count + rowsAtOnce)}
          >
            <ListCards
              lists={rows}
              dateColumnKey={dateColumnOf(sortKey)}
              wordsCountColumnKey="item_count_display"
              {...handlers}
            />
          </InfiniteLoad>
          {children}
        </>
      ) : (
        <EmptyState
          image={searchingIcon}
          title={t('search.search_empty_state.title', { searchTerms: text })}
          description={t('search.search_empty_state.description')}
          customAction={action}
        />
      )}
    </>
  );
}
