import { useState } from 'react';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Input } from '../kit/inputs/Input.tsx';
import { SortDropdown } from './SortDropdown.tsx';
import './filterSort.css';

interface FilterSortProps<Option> {
  /** What the list is filtered by. */
  text: string;
  /** Called with every change of the text. */
  handleFilter: (text: string) => void;
  handleSorting?: (chosen: Option) => void;
  sortingOptions?: readonly Option[];
  /** Without it there is no menu for sorting. */
  selectedSortingOption?: Option;
  placeholder?: string;
}

/** Filters and sorts a list that the screen already holds. */
export function FilterSort<Option extends { key: string; title: string }>(props: FilterSortProps<Option>) {
  const { handleFilter, handleSorting, sortingOptions = [], selectedSortingOption, placeholder } = props;
  const { t } = useTranslation();
  // The field is ahead of the list, and would lose what is typed in between.
  const [firstText] = useState(props.text);
  return (
    <div className="list-actions created show-on-render">
      <div className="filter-wrap">
        <Input
          type="search"
          value={firstText}
          className="small"
          size="small"
          placeholder={placeholder || t('general.filter')}
          showClearBtn={false}
          delayedSearchValue={0}
          onChange={handleFilter}
        />
        {selectedSortingOption && (
          <SortDropdown
            options={sortingOptions}
            selected={selectedSortingOption}
            onChange={(chosen) => handleSorting?.(chosen)}
          />
        )}
      </div>
    </div>
  );
}
