/*
 * Renders the language menus of the two columns with a button between them that swaps the
 * languages. The chosen values come from the form and a choice goes back through the editor, while
 * the options come from the store, so both menus offer the same ones. Inside a menu the languages
 * are copies with a flag added.
 */
import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { Dropdown } from '../../ui/dropdowns/Dropdown.tsx';
import { hideAccessoryBar } from './hideAccessoryBar.ts';
import type { ListEditor } from './listEditor.ts';
import type { ListForm } from './listForm.ts';
import type { LanguageOption } from './records.ts';
import type { WithCreateList } from './reducer.ts';

/** The languages of both columns. */
export function Languages({ form, editor }: { form: ListForm; editor: ListEditor }) {
  const { t } = useTranslation();
  return (
    <div className="list-languages">
      <Language value={form.first} onChange={(first) => editor.change({ first, isFirstChosen: true })} />
      <Button
        type="icon-link"
        btnType="button"
        tabIndex={0}
        iconName="swap-horiz"
        aria-label={t('list_details.print_actions.rotate_columns_switch')}
        onClick={editor.swapLanguages}
      />
      <Language value={form.second} onChange={(second) => editor.change({ second })} />
    </div>
  );
}

interface LanguageProps {
  /**
   * Null or undefined is handed to the dropdown as it is, without a flag.
   */
  value: LanguageOption | null | undefined;
  /**
   * Gets the language from the store, found again by its id, so the added flag does not end up in
   * the form.
   */
  onChange: (language: LanguageOption) => void;
}

function Language({ value, onChange }: LanguageProps) {
  const { t } = useTranslation();
  const { languages, listOptionsLoading } = useSelector((state: WithCreateList) => state.createListReducer);
  // Built again only when the languages change, so that other renders keep the same array.
  const options = useMemo(() => languages.map(addFlag), [languages]);
  return (
    <Dropdown
      type="form"
      label={t('general.language')}
      drawerTitle={t('create_list.language_select_title')}
      options={options}
      optionValueKey="id"
      optionTitleKey="name"
      optionFlagKey="flag"
      optionFlagProperty="country"
      fallbackOption={options.find(({ fallback }) => fallback)}
      value={value && addFlag(value)}
      onChange={({ id }) => onChange(languages.find((language) => language.id === id) as LanguageOption)}
      withSearch
      searchFocusOnMount
      menuHeight={300}
      loading={listOptionsLoading}
      onActive={hideAccessoryBar}
    />
  );
}

/**
 * Lifts the code out of the country to the key that the dropdown is told to read. A language
 * without a country gets an undefined flag.
 */
const addFlag = (language: LanguageOption) => ({ ...language, flag: language.country?.flag_code });
