/*
 * Draws the drop-down for choosing a language. A choice passes its language code and locale to
 * `switchLanguage`; if that rejects, the failure goes to the store as a "notification", which
 * leaves the page standing.
 */
import { useDispatch } from 'react-redux';
import { handleError } from '../../../core/failures/errors.ts';
import { switchLanguage } from '../../../core/translation/switchLanguage.ts';
import { Button } from '../../buttons/Button.tsx';
import { Dropdown } from '../../dropdowns/Dropdown.tsx';
import { Icon } from '../../kit/base/Icon.tsx';
import type { ChoiceProps } from './LanguageSelector.tsx';

/**
 * `current` is undefined when no listed language matches the stored code. The button then has no
 * title and no flag, but the list can still be used. With a flag code of "de" the icon name is
 * "country-de".
 */
export default function LanguageMenu({ languages, current }: ChoiceProps) {
  const dispatch = useDispatch();
  return (
    <Dropdown
      className="language"
      menuPosition="top"
      positioningBottomIfNotFitInTop
      options={languages}
      value={current}
      optionValueKey="locale"
      optionTitleKey="localized_name"
      optionFlagKey="flag_code"
      optionFlagProperty="country"
      onChange={({ language_code, locale }) =>
        switchLanguage(language_code, locale).catch((failure) => dispatch(handleError(failure, 'notification')))
      }
      customHeader={
        <Button
          type="link"
          btnType="button"
          className="lang-btn"
          dataName="language"
          tabIndex={0}
          title={current?.localized_name}
          iconClassName="country"
          iconName={current && `country-${current.flag_code}`}
        >
          <Icon name="expand-more" />
        </Button>
      }
    />
  );
}
