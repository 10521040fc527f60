/*
 * Draws a search field and, when a toggle is passed, the button that opens and closes the filters.
 * It keeps no state of its own: the text and the open state come in as props, and typing or
 * pressing goes back out through the callbacks.
 */
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../buttons/Button.tsx';
import { Input } from '../kit/inputs/Input.tsx';

interface SearchRowProps {
  text: string;
  onSearch: (text: string) => void;
  isRowOpen: boolean;
  /** Absent where the filters are always in sight, or never. */
  toggleRow?: () => void;
  /**
   * Without results the filter button is not marked active, and a text in the field disables it.
   */
  isResults?: boolean;
  withoutSearch?: boolean;
  searchPlaceholder?: string;
  small?: boolean;
}

export function SearchRow(props: SearchRowProps) {
  const { text, onSearch, isRowOpen, toggleRow, isResults = false, withoutSearch, searchPlaceholder, small } = props;
  const { t } = useTranslation();
  // Drives both the look and `aria-pressed`, so the two cannot disagree.
  const isActive = isRowOpen && isResults;
  return (
    <>
      {!withoutSearch && (
        <Input
          type="search"
          className={small ? 'small' : undefined}
          size={small ? 'small' : undefined}
          placeholder={searchPlaceholder}
          value={text}
          onChange={onSearch}
        />
      )}
      {toggleRow && (
        <Button
          type="filter"
          btnType="button"
          className="filter-btn"
          iconName="tune"
          title={t('search_filter.filter_btn')}
          tabIndex={0}
          active={isActive}
          aria-pressed={isActive}
          disabled={!isResults && text !== ''}
          onClick={toggleRow}
        />
      )}
    </>
  );
}
