/*
 * Offers the answer language inside the settings dialog, as the two sides of the edited
 * configuration plus a mixed entry. A choice only reports the changed keys through onChange;
 * saving is up to the dialog. The names and flags come from the languages of the lists in the
 * store.
 */
import { useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Dropdown } from '../../ui/dropdowns/Dropdown.tsx';
import { getTermDefinitionOptions } from '../engine/settingOptions.ts';
import { collectLocales, getLanguageFlagCode, getLanguageName } from '../listLanguages.ts';
import { selectExercise } from '../run/reducer.ts';
import { MixedItem } from './MixedItem.tsx';
import type { SettingsProps } from './SettingsSection.tsx';

/**
 * Name and flag are optional because a locale may not be found among the list languages.
 */
interface Option {
  locale: string;
  name?: string;
  flag_code?: string;
}

export function AnswerLanguageField({ edited, onChange }: SettingsProps) {
  const { t } = useTranslation();
  const { list_languages, showFlag } = useSelector(selectExercise);
  const { answer_locale, question_locale, mixed } = edited;
  const locales = collectLocales(list_languages);
  const languages = Object.values(list_languages).flat();
  // A list in one language has sides called term and definition instead of locales. Otherwise the
  // options follow the edited values, question language first: asking in en for de gives en, de,
  // and after choosing en the entries swap to de, en.
  const options: Option[] = ['term', 'definition'].includes(answer_locale)
    ? getTermDefinitionOptions(t)
    : [question_locale, answer_locale].map((locale) => ({
        locale,
        name: getLanguageName(languages, locale),
        flag_code: getLanguageFlagCode(languages, locale),
      }));
  const answerIn = t('modals.exercise_setting_modal.answers_settings.answer_in_dd_title');
  const answerWith = t('modals.exercise_setting_modal.answers_settings.answer_with_dd_title');
  const choose = ({ locale }: Option) => {
    // Choosing the other side swaps the two. Choosing the current answer side again keeps both and
    // merely ends the mixed mode.
    const other = locale === answer_locale ? question_locale : answer_locale;
    onChange({ answer_locale: locale, question_locale: other, mixed: false });
  };
  return (
    <Dropdown
      type="form"
      floatingLabel
      color="grey"
      menuHeight="auto"
      label={locales.size === 1 ? answerWith : answerIn}
      drawerTitle={answerIn}
      options={options}
      optionValueKey="locale"
      optionTitleKey="name"
      optionFlagKey={showFlag ? 'flag_code' : undefined}
      optionFlagProperty="country"
      headerTitle={mixed ? t('general.mixed') : undefined}
      value={mixed ? null : options.find(({ locale }) => locale === answer_locale)}
      onChange={choose}
      closeOnSelectItem
      foldoutCustomElements={<MixedItem isChosen={Boolean(mixed)} onChoose={() => onChange({ mixed: true })} />}
    />
  );
}
