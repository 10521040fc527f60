import { switchLanguage } from '../../../core/translation/switchLanguage.ts';
import { Button } from '../../buttons/Button.tsx';
import { Dropdown } from '../../dropdowns/Dropdown.tsx';
import { Icon } from '../../kit/base/Icon.tsx';
import type { ChoiceProps } from './LanguageSelector.tsx';

const LanguageMenu = ({ languages, current }: ChoiceProps) => (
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
    onChange={({ language_code, locale }) => void switchLanguage(language_code, locale)}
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

export default LanguageMenu;
