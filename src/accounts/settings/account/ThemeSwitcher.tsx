/*
 * Offers the themes as radio buttons, with the system's theme in front. A choice is turned into an
 * option and a concrete theme, and both go to the shared state together with the user's id. The
 * checked button is derived from that state, so nothing is kept here.
 */
import { useDispatch, useSelector } from 'react-redux';
import { getSystemTheme, getTheme, THEMES } from '../../../core/device/theme.ts';
import type { Theme } from '../../../core/records.ts';
import { setTheme } from '../../../core/shared/actions.ts';
import { selectShared } from '../../../core/shared/selectors.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { selectUser } from '../../../core/user/selectors.ts';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { Checkbox } from '../../../ui/kit/display/Checkbox.tsx';
import './themeSwitcher.css';

/**
 * The keys of THEMES decide which buttons exist and in what order; each also needs a translated
 * title.
 */
const themes = Object.keys(THEMES) as Theme[];

export function ThemeSwitcher() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { id } = useSelector(selectUser);
  const { selectedThemeOption } = useSelector(selectShared);
  const choose = (name: Theme | 'system') => {
    // The system's own theme of this moment is part of what is stored.
    const option = name === 'system' ? getSystemTheme() : name;
    // Choosing "system" again is ignored only while the system's theme is the same. The radio
    // compares just the part before the underscore: an option such as "system_dark" would check
    // "system".
    if (option === selectedThemeOption) return;
    dispatch(setTheme({ theme: getTheme(option), userId: id, selectedThemeOption: option }));
  };
  return (
    <div className="theme-switcher" role="radiogroup" aria-label={t('profile_settings.account.theme_title')}>
      {(['system', ...themes] as const).map((name) => (
        <Checkbox
          key={name}
          type="radio"
          name="themeSwitcher"
          value={name}
          checked={selectedThemeOption.split('_')[0] === name}
          text={
            <>
              {name !== 'system' && <Icon name={THEMES[name].icon} />}
              {t(`profile_settings.account.theme_switcher_title_${name}`)}
            </>
          }
          onChange={() => choose(name)}
        />
      ))}
    </div>
  );
}
