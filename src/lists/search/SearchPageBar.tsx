import { useSelector } from 'react-redux';
import { useIsNarrowerThan } from '../../core/device/platform.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { selectUser } from '../../core/user/selectors.ts';
import { Switch } from '../../ui/kit/display/Switch.tsx';
import { Input } from '../../ui/kit/inputs/Input.tsx';
import { StickyBar } from '../../ui/longLists/StickyBar.tsx';

interface SearchPageBarProps {
  text: string;
  placeholder: string;
  onSearch: (text: string) => void;
  onBack: () => void;
  /** Only results of the user's country are wanted. */
  isCountryOnly: boolean;
  onCountryChange: (isCountryOnly: boolean) => void;
}

/** From here on the menu bar has a search field, which searches on this page too. */
const menuSearchWidth = 1024;

/** What stands above the results: on narrow screens the search field, and the choice of the user's country. */
export function SearchPageBar({ text, isCountryOnly, ...props }: SearchPageBarProps) {
  const { t } = useTranslation();
  const { id: userId, country } = useSelector(selectUser);
  return (
    <>
      {useIsNarrowerThan(menuSearchWidth) && (
        <StickyBar className="search-page-bar">
          <Input
            type="search"
            placeholder={props.placeholder}
            value={text}
            focusOnMount
            searchToggle={isCountryOnly}
            goBack={props.onBack}
            onChange={props.onSearch}
          />
        </StickyBar>
      )}
      {/* The results do not move when the user's record arrives. */}
      {text && !userId && <div className="search-country" />}
      {text && country?.name && (
        <Switch
          className="search-country"
          title={t('search.toggle_title', { country: country.name })}
          checked={isCountryOnly}
          onChange={props.onCountryChange}
        />
      )}
    </>
  );
}
