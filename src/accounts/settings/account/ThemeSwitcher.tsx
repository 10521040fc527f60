import { useDispatch, useSelector } from 'react-redux';
import { getSystemTheme } from '../../../core/device/theme.ts';
import { setTheme } from '../../../core/shared/actions.ts';
import { selectShared } from '../../../core/shared/selectors.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { selectUser } from '../../../core/user/selectors.ts';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { Checkbox } from '../../../ui/kit/display/Checkbox.tsx';
import './themeSwitcher.css';

const choices = [{ name: 'system' }, { name: 'light', icon: 'sun' }, { name: 'dark', icon: 'moon' }] as const;

export function ThemeSwitcher() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { id } = useSelector(selectUser);
  const { selectedThemeOption } = useSelector(selectShared);
  const choose = (name: (typeof choices)[number]['name']) => {
    // The system's own theme of this moment is part of what is stored.
    const option = name === 'system' ? getSystemTheme() : name;
    if (option === selectedThemeOption) return;
    dispatch(setTheme({ theme: option.endsWith('dark') ? 'dark' : 'light', userId: id, selectedThemeOption: option }));
  };
  return (
    <div className="theme-switcher" role="radiogroup" aria-label={t('profile_settings.account.theme_title')}>
      {choices.map((choice) => (
        <Checkbox
          key={choice.name}
          type="radio"
          name="themeSwitcher"
          value={choice.name}
          checked={selectedThemeOption.split('_')[0] === choice.name}
          text={
            <>
              {'icon' in choice && <Icon name={choice.icon} />}
              {t(`profile_settings.account.theme_switcher_title_${choice.name}`)}
            </>
          }
          onChange={() => choose(choice.name)}
        />
      ))}
    </div>
  );
}
