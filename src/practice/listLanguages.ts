import type { Direction, LanguageEntry, RunWord } from './records.ts';

interface Language {
  locale: string;
  name?: string;
  flag_code?: string;
}

/** The languages of a run's lists, by list id. */
type ListLanguages<Entry> = Record<string, Entry[]>;

export function getListLanguages<Entry>(listId: number | string, listLanguages: ListLanguages<Entry>) {
  return listLanguages[listId];
}

/** The two texts of a word, in the order of its list. */
export function getPair({ list_id, data }: RunWord, listLanguages: ListLanguages<Language>): string[] {
  return (getListLanguages(list_id, listLanguages) ?? []).map(({ locale }) => data[locale] ?? '');
}

export function collectLocales(listLanguages: ListLanguages<Language>): Set<string> {
  return new Set(
    Object.values(listLanguages)
      .flat()
      .map(({ locale }) => locale),
  );
}

export function getLanguageName(languages: Language[], locale: string): string | undefined {
  return languages.find((language) => language.locale === locale)?.name;
}

export function getLanguageFlagCode(languages: Language[], locale: string): string | undefined {
  return languages.find((language) => language.locale === locale)?.flag_code;
}

/** The speech language of an item's answer, or else of its question. */
export function getSpeechLanguage(
  { languages, currentItem }: { languages: LanguageEntry[]; currentItem: Direction },
  isAnswer = false,
): string | undefined {
  const spoken = isAnswer ? currentItem.answer_locale : currentItem.question_locale;
  return languages.find(({ locale }) => locale === spoken)?.code;
}

export function getAnswerLanguageIndex({ answer_subject_index }: { answer_subject_index?: number | null }): 0 | 1 {
  return answer_subject_index ? 0 : 1;
}
