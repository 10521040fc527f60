import { type ReactNode, useDeferredValue, useMemo } from 'react';
import { useKept } from '../../core/addresses/kept.ts';
import type { PracticeableItem } from '../../core/records.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../ui/cards/EmptyState.tsx';
import { InfiniteLoad } from '../../ui/kit/scrolling/InfiniteLoad.tsx';
import { searchingIcon } from '../../ui/pictures/illustrations.ts';
import { FilterSort } from '../../ui/search/FilterSort.tsx';
import { groupByField } from '../dashboard/recentItems.ts';
import type { ItemColumns } from './describeItem.ts';
import type { ItemMenuHandlers } from './ListCardMenu.tsx';
import { ListCards } from './ListCards.tsx';
import { filterItems, type ItemSortOption, sortItems, type Timestamp } from './sorting.ts';
import './filteredItems.css';

interface FilteredItemsProps
  extends ItemMenuHandlers,
    Pick<ItemColumns, 'displayBookName' | 'wordsCountColumnKey' | 'author'> {
  items: PracticeableItem[];
  /** The first one is chosen at the start. */
  sortOptions: readonly ItemSortOption[];
  /** What the dates show, by the chosen order; without it there are none. */
  dateColumnOf?: (sortedBy: ItemSortOption['key']) => keyof PracticeableItem;
  /** In this order the rows stand under the headings that the server gives them. */
  sectionsBy?: ItemSortOption['key'];
  /** Orders the items of one language. */
  newestBy?: Timestamp;
  /** False where all items are of one creator. */
  isCreatorSearched?: boolean;
  /** Below the rows. */
  children?: ReactNode;
  /** What is offered when nothing matches. */
  action?: ReactNode;
}

/** Rows are drawn as the user comes to them: there may be thousands, and every key filters all. */
const rowsAtOnce = 30;

/** Items that are there already, with a field that filters them by title and creator, and a menu that sorts them. */
export function FilteredItems(props: FilteredItemsProps) {
  const { items, sortOptions, dateColumnOf, sectionsBy, newestBy, isCreatorSearched, children, action, ...rest } =
    props;
  const { t } = useTranslation();
  const [view, setView] = useKept('items', {
    text: '',
    sortKey: sortOptions[0]?.key ?? 'alphabetical',
    count: rowsAtOnce,
  });
  // Typing goes on while the rows are drawn.
  const { text, sortKey, count } = useDeferredValue(view);
  const shown = useMemo(
    () => sortItems(filterItems(items, text, isCreatorSearched), sortKey, newestBy),
    [items, text, isCreatorSearched, sortKey, newestBy],
  );
  const rows = useMemo(() => shown.slice(0, count), [shown, count]);
  const sections = useMemo(
    () => (sortKey === sectionsBy ? groupByField(rows, 'added_on_category') : [{ title: '', results: rows }]),
    [rows, sortKey, sectionsBy],
  );
  const showFromTheTop = (change: Partial<typeof view>) => setView({ ...view, ...change, count: rowsAtOnce });
  return (
    <>
      <FilterSort
        text={view.text}
        handleFilter={(typed) => showFromTheTop({ text: typed })}
        handleSorting={({ key }) => showFromTheTop({ sortKey: key })}
        sortingOptions={sortOptions}
        selectedSortingOption={sortOptions.find(({ key }) => key === view.sortKey)}
      />
      {shown.length > 0 ? (
        <>
          <InfiniteLoad
            resultsLength={rows.length}
            totalCount={shown.length}
            handlePagination={() => setView({ ...view, count: view.count + rowsAtOnce })}
          >
            {sections.map(({ title, results }) => (
              <section key={title} className="filtered-items-section">
                {title && <h2 className="group-section-title">{title}</h2>}
                <ListCards
                  lists={results}
                  dateColumnKey={dateColumnOf?.(sortKey)}
                  hideDateColumn={!dateColumnOf}
                  wordsCountColumnKey="item_count_display"
                  {...rest}
                />
              </section>
            ))}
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
