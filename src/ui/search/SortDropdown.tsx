/*
 * Draws a dropdown of sort options whose header is a link button with the title of the present
 * choice. The choice belongs to the parent: it comes in as a prop and a new one goes out through
 * `onChange`.
 */
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../buttons/Button.tsx';
import { Dropdown } from '../dropdowns/Dropdown.tsx';

interface SortDropdownProps<Option> {
  options: readonly Option[];
  /**
   * When undefined, the header shows the general title instead.
   */
  selected: Option | undefined;
  menuHeight?: string | number;
  onChange: (chosen: Option) => void;
}

/**
 * Options need no more than a `title`; the callback keeps the caller's own type.
 */
export function SortDropdown<Option extends { title: string }>(props: SortDropdownProps<Option>) {
  const { options, selected, menuHeight, onChange } = props;
  const { t } = useTranslation();
  const title = t('components.filter_sort.sort_dd_title');
  return (
    <Dropdown<Option>
      className="sort-dropdown"
      menuPosition="left"
      menuHeight={menuHeight}
      drawerTitle={title}
      options={options}
      value={selected}
      onChange={onChange}
      customHeader={
        <Button type="link" btnType="button" tabIndex={0} iconName="arrow-downward" title={selected?.title ?? title} />
      }
    />
  );
}
