/*
 * Lets the user pick the language of the account and save it. The dropdown shows the pick if there
 * is one, and otherwise the stored language, looked up in the list of available languages. Picking
 * changes only local state; the save button sends the language and locale, and a failure brings
 * the stored language back.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { getLocalStorageItem } from '../../../core/session/storage.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import { getAvailableLanguagesRequest } from '../../../ui/page/languages/actions.ts';
import { useLanguages } from '../../../ui/page/languages/LanguageSelector.tsx';
import { type Language, selectLanguageSelector } from '../../../ui/page/languages/reducer.ts';
import { updateUserLocale } from '../actions.ts';

export function LanguageChoice() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // Until the list has been loaded the hook may give nothing; the empty array keeps the lookup and
  // the dropdown working.
  const languages = useLanguages() ?? [];
  const { loading } = useSelector(selectLanguageSelector);
  const [choice, setChoice] = useState<Language>();
  const [isSaving, setIsSaving] = useState(false);
  const stored = getLocalStorageItem('selectedLanguage');
  // With "de" stored and no pick, this is the German entry and saving is disabled. After picking
  // French, the pick wins and "fr" differs from "de", so saving is possible. It is undefined while
  // the list is empty.
  const language = choice ?? languages.find(({ language_code }) => language_code === stored);

  const save = () => {
    if (!language || isSaving) return;
    setIsSaving(true);
    // Called when the request fails. Dropping the pick shows the stored language again, and
    // clearing the flag unlocks the dropdown and the button for another try.
    const errorCallback = () => {
      setChoice(undefined);
      setIsSaving(false);
    };
    dispatch(updateUserLocale({ language: language.language_code, locale: language.locale, errorCallback }));
  };
  return (
    <>
      <Dropdown
        type="form"
        color="grey"
        className="settings-wide"
        label={t('general.language')}
        drawerTitle={t('general.language')}
        menuPosition="right"
        menuHeight="400px"
        options={languages}
        value={language}
        loading={loading}
        disabled={isSaving}
        onActive={(isOpen) => {
          // Opening the dropdown asks for the list only when it is empty and not already on its
          // way, so reopening does not repeat the request.
          if (isOpen && !languages.length && !loading) dispatch(getAvailableLanguagesRequest());
        }}
        optionValueKey="locale"
        optionTitleKey="localized_name"
        optionFlagKey="flag_code"
        optionFlagProperty="country"
        onChange={setChoice}
      />
      <div className="btn-group settings-wide">
        <Button
          btnType="button"
          tabIndex={0}
          title={t('general.save')}
          disabled={!language || language.language_code === stored}
          loading={isSaving}
          onClick={save}
        />
      </div>
    </>
  );
}
