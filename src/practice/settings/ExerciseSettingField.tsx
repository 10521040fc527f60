/*
 * Picks the dropdown for one setting by its key and shows the edited value in it. Each dropdown
 * reports just its own key through onChange, and the caller merges that into the edited settings.
 */
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Dropdown } from '../../ui/dropdowns/Dropdown.tsx';
import { buildRoundOptions, buildSpeedOptions } from '../engine/settingOptions.ts';
import type { ConfigurationSection } from '../records.ts';
import { AnswerLanguageField } from './AnswerLanguageField.tsx';
import type { SettingsProps } from './SettingsSection.tsx';

interface Props extends SettingsProps {
  setting: ConfigurationSection['settings'][number];
}

/** A setting with several values. */
export function ExerciseSettingField({ setting, edited, onChange }: Props) {
  const { t } = useTranslation();
  // The const assertion keeps the literal types, such as 'form' instead of string, when the object
  // is spread into the dropdowns.
  const field = { type: 'form', floatingLabel: true, color: 'grey', menuHeight: 'auto' } as const;
  switch (setting.key) {
    case 'answer_locale':
      return <AnswerLanguageField edited={edited} onChange={onChange} />;
    case 'num_rounds': {
      const label = t('modals.exercise_setting_modal.answers_settings.repeat_question_dd_title');
      // A configuration without a number of rounds shows as 1. The options come from
      // buildRoundOptions alone, so possible_values has no effect here.
      const rounds = edited.num_rounds ?? 1;
      return (
        <Dropdown
          {...field}
          label={label}
          drawerTitle={label}
          options={buildRoundOptions()}
          optionTitlePostKey={t('general.times')}
          value={{ value: rounds, title: rounds }}
          onChange={({ value }) => onChange({ num_rounds: value })}
        />
      );
    }
    case 'flash_word_speed': {
      const label = t('modals.exercise_setting_modal.answers_settings.next_question_time_dd_title');
      // The current speed goes through the same builder as the options, so both have the same
      // shape and title. A missing speed is shown as the option for 0.
      return (
        <Dropdown
          {...field}
          label={label}
          drawerTitle={label}
          options={buildSpeedOptions(setting.possible_values)}
          optionTitlePostKey={t('general.seconds')}
          value={buildSpeedOptions([edited.flash_word_speed ?? 0])[0]}
          onChange={({ value }) => onChange({ flash_word_speed: value })}
        />
      );
    }
    // A key without a case of its own shows nothing, so a new setting of this kind has to be added
    // above.
    default:
      return null;
  }
}
