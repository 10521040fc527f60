/*
 * Lines up the filter menus, the button that clears them and the sort menu, in that order, as
 * items of one swiper. A changed filter and a changed order both leave through the same
 * `onChange`, as a whole set of applied filters, and the row holds no state itself. The caller
 * decides what is present: without `onClear` there is no button, and without `sortOptions` no sort
 * menu.
 */
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../buttons/Button.tsx';
import { joinClasses } from '../kit/base/joinClasses.ts';
import { Swiper } from '../kit/scrolling/Swiper.tsx';
import { findSortOption, withSorting } from './appliedFilters.ts';
import { FilterDropdown } from './FilterDropdown.tsx';
import type { AppliedFilters, AvailableFilters, FilterName, SortOption } from './records.ts';
import { SortDropdown } from './SortDropdown.tsx';

interface FilterRowProps {
  isOpen: boolean;
  available: AvailableFilters;
  applied: AppliedFilters;
  order?: readonly FilterName[];
  sortOptions?: readonly SortOption[];
  isAdmin?: boolean;
  menuHeight: string | number;
  onChange: (applied: AppliedFilters) => void;
  /** Absent while there is nothing to clear. */
  onClear?: () => void;
}

export function FilterRow(props: FilterRowProps) {
  const { isOpen, available, applied, sortOptions, isAdmin, menuHeight, onChange, onClear } = props;
  const { t } = useTranslation();
  // Without `order`, the menus follow the order of the keys in `available`. A name that has no
  // entries there, such as `subject_id: []`, gets no menu.
  const names = props.order ?? (Object.keys(available) as FilterName[]);
  const items = names
    .filter((name) => available[name]?.length)
    .map((name) => (
      <FilterDropdown
        key={name}
        name={name}
        available={available}
        applied={applied}
        menuHeight={menuHeight}
        onChange={onChange}
      />
    ));
  if (onClear)
    items.push(
      <Button
        key="clear"
        type="link"
        btnType="button"
        color="purple"
        className="clear-filter-btn"
        title={t('search_filter.clear_filter_btn')}
        tabIndex={0}
        onClick={onClear}
      />,
    );
  if (sortOptions)
    items.push(
      <SortDropdown
        key="sort"
        options={sortOptions}
        selected={findSortOption(applied, sortOptions)}
        menuHeight={menuHeight}
        onChange={(chosen) => onChange(withSorting(applied, chosen, sortOptions, isAdmin))}
      />,
    );
  // A closed row only gets the class `hidden`; its menus stay mounted.
  return (
    <div className={joinClasses('filter-bar', !isOpen && 'hidden', sortOptions && 'with-sort')}>
      <Swiper items={items} spaceBetween={0} />
    </div>
  );
}
