import { useLayoutEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import {
  getLocalStorageItem,
  getSessionStorageItem,
  removeSessionStorageItem,
  setSessionStorageItem,
} from '../../../core/session/storage.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import { useLanguages } from '../../../ui/page/languages/LanguageSelector.tsx';
import type { Language } from '../../../ui/page/languages/reducer.ts';
import { updateUserLocale } from '../actions.ts';

export function LanguageChoice() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const languages = useLanguages() ?? [];
  const [choice, setChoice] = useState<Language>();
  const [isSaving, setIsSaving] = useState(false);
  const stored = getLocalStorageItem('selectedLanguage');
  const language = choice ?? languages.find(({ language_code }) => language_code === stored);
  useLayoutEffect(returnToPosition, []);

  const save = () => {
    if (!language || isSaving) return;
    setIsSaving(true);
    keepPosition();
    const errorCallback = () => {
      removeSessionStorageItem('scrollPosition');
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
        drawerTitle={t('general.language')}
        menuPosition="right"
        menuHeight="400px"
        options={languages}
        value={language}
        loading={!language}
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

/* The page is drawn anew in its new language, and would begin at its top. */

/** On some devices the page scrolls, on others the document around it. */
const findScrollers = () => [document.documentElement, document.getElementById('scrollable')];

const keepPosition = () =>
  setSessionStorageItem('scrollPosition', Math.max(...findScrollers().map((scroller) => scroller?.scrollTop ?? 0)));

function returnToPosition() {
  const position = Number.parseInt(getSessionStorageItem('scrollPosition') ?? '', 10);
  removeSessionStorageItem('scrollPosition');
  if (position) for (const scroller of findScrollers()) scroller?.scrollTo(0, position);
}
