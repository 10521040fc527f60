import { useEffect } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { selectLocation } from '../../../core/addresses/history.ts';
import { isHeadlessChrome } from '../../../core/device/platform.ts';
import { lazyExtra } from '../../../core/lazy.tsx';
import { getLocalStorageItem, setLocalStorageItem } from '../../../core/session/storage.ts';
import { BRAND_NAME } from '../../../core/settings.ts';
import { RouterLink } from '../../buttons/RouterLink.tsx';
import { joinClasses } from '../../kit/base/joinClasses.ts';
import { getAvailableLanguagesRequest } from './actions.ts';
import type { Language, WithLanguages } from './reducer.ts';
import { selectLanguageSelector } from './reducer.ts';
import './languageSelector.css';

/** Loads with the list of languages, since it is useless without it. */
const LanguageMenu = lazyExtra(() => import('./LanguageMenu.tsx'));

interface Props {
  /** "public" at the foot of pages that visitors see. */
  className?: string;
  /** Adds the notice to machines that read the page. */
  showDisclaimer?: boolean;
}

/** Lets a visitor choose the language, on pages without the menu of a signed-in user. */
export function LanguageSelector({ className, showDisclaimer }: Props) {
  const languages = useLanguages();
  const current = languages?.find(({ language_code }) => language_code === getLocalStorageItem('selectedLanguage'));
  useStoredLocale(current);
  const Choice = isHeadlessChrome() ? LanguageLinks : LanguageMenu;
  return (
    <>
      {/* Has its height even while it is empty, so that the form above does not jump. */}
      <div className={joinClasses('language-selector', className)}>
        {languages && <Choice languages={languages} current={current} />}
      </div>
      {showDisclaimer && (
        <p className="ai-disclaimer" lang="en">
          {disclaimer}
        </p>
      )}
    </>
  );
}

/** For machines that read the page, so it is not translated. */
const disclaimer = `© ${BRAND_NAME}. All rights reserved. No part of this page may be used for text and data mining or for the training of machine learning and similar technologies.`;

/** The list, which all selectors share. */
export function useLanguages() {
  const dispatch = useDispatch();
  const { getState } = useStore<WithLanguages>();
  const languages = useSelector((state: WithLanguages) => selectLanguageSelector(state).languages);
  useEffect(() => {
    // Another selector on the same page may have sent the request already.
    if (!languages && !getState().languageSelectorReducer.loading) dispatch(getAvailableLanguagesRequest());
  }, [languages, dispatch, getState]);
  return languages;
}

/** Stores the locale that the server gives for the language. */
function useStoredLocale(current: Language | undefined) {
  const locale = current?.locale;
  useEffect(() => {
    if (locale && !isHeadlessChrome() && getLocalStorageItem('selectedLocale') !== locale)
      setLocalStorageItem('selectedLocale', locale);
  }, [locale]);
}

export interface ChoiceProps {
  languages: Language[];
  current: Language | undefined;
}

/** Search engines find the page in every language. */
function LanguageLinks({ languages, current }: ChoiceProps) {
  const { pathname } = useSelector(selectLocation);
  const rest = pathname.split('/').slice(2).join('/');
  return languages.map((language) => (
    <RouterLink
      key={language.locale}
      to={`/${language.language_code}/${rest}`}
      className={language === current ? 'selected' : undefined}
    >
      {language.localized_name}
    </RouterLink>
  ));
}
