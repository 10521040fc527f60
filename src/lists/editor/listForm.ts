import type { SubjectOption } from '../../content/subjectOptions/records.ts';
import type { TextKey } from '../../core/translation/keys.ts';
import { findChanges, hasSameWords } from './joinLists.ts';
import type { EditedList, LanguageOption, ListData, ListRow } from './records.ts';
import type { CreateListState } from './reducer.ts';
import { isEmptyRow } from './rows.ts';

/** What the user has changed since the editor opened. Everything else is as it was loaded. */
export interface Edits {
  subject?: Partial<SubjectOption>;
  title?: string;
  description?: string;
  shared?: boolean;
  /** Null: there is none, whatever would be offered. */
  first?: LanguageOption | null;
  second?: LanguageOption | null;
  /** The user has chosen the first language, so it no longer follows the subject. */
  isFirstChosen?: boolean;
  rows?: readonly ListRow[];
}

/** The list as it stands on the screen. */
export interface ListForm {
  subject: Partial<SubjectOption> | undefined;
  title: string;
  description: string | null;
  shared: boolean;
  first: LanguageOption | null | undefined;
  second: LanguageOption | null | undefined;
  rows: readonly ListRow[];
}

export function fillForm(loaded: CreateListState, subjects: readonly SubjectOption[], edits: Edits): ListForm {
  const { list, languages, locales, default_locale, subject_locale } = loaded;
  const held = edits.subject ?? loaded.subject;
  // Also a subject that is no longer offered stays the list's own.
  const subject = subjects.find(({ id }) => id === held?.id) ?? (held?.id ? held : undefined);
  const find = (preset: { language: { id: number } } | null | undefined) =>
    languages.find(({ id }) => id === preset?.language.id);
  const [first, second] = locales
    ? locales.map(find)
    : [find(subject?.locale) ?? find(subject_locale), find(default_locale)];
  return {
    subject,
    title: edits.title ?? list.title ?? '',
    description: edits.description ?? (list.description || null),
    shared: edits.shared ?? list.shared ?? false,
    first: edits.first === undefined ? first : edits.first,
    second: edits.second === undefined ? second : edits.second,
    rows: edits.rows ?? list.words_collection,
  };
}

/** The first language becomes that of the subject, unless somebody has chosen it already. */
export function chooseSubject(edits: Edits, subject: SubjectOption, isLoaded: boolean): Edits {
  const follows = subject.locale && !edits.isFirstChosen && !isLoaded;
  return { ...edits, subject, first: follows ? undefined : edits.first };
}

/** Nothing while the list is not complete enough to be saved. */
export function buildListData(form: ListForm, status: string): ListData | undefined {
  const { subject, title, description, shared, first, second, rows } = form;
  const words_collection = rows.filter((row) => !isEmptyRow(row));
  if (!title || !first?.locale || !second?.locale || !words_collection.length) return;
  return {
    subject_id: subject?.id ?? null,
    status,
    locales: [first.locale.code, second.locale.code],
    words_collection,
    description,
    title,
    shared,
  };
}

/** A list that came to be edited, as it would be sent. */
export function readListData(list: Omit<EditedList, 'id'>, languages: readonly LanguageOption[]): ListData {
  const { subject, status, locales, words_collection, description = null, title = '', shared = false } = list;
  const readCode = (place: number) =>
    languages.find(({ id }) => id === locales?.[place]?.language.id)?.locale.code ?? '';
  return {
    subject_id: subject?.id ?? null,
    status,
    locales: [readCode(0), readCode(1)],
    words_collection: words_collection.filter((row) => !isEmptyRow(row)),
    description,
    title,
    shared,
  };
}

/** The edits that lead from one list to another. */
export function editTowards(list: ListData, former: ListData, languages: readonly LanguageOption[]): Edits {
  const { title, description, shared, subject_id, locales, words_collection: rows } = findChanges(list, former);
  const [first, second] = (locales ?? [])
    .map((code, place) => (code === former.locales[place] ? undefined : code))
    .map((code) => languages.find(({ locale }) => locale.code === code));
  return {
    ...(title && { title }),
    ...(description !== undefined && { description: description ?? '' }),
    ...(shared !== undefined && { shared }),
    // To a list without a subject, the servers give one of their own.
    ...(subject_id && former.subject_id !== null && { subject: { id: subject_id } }),
    ...(first && { first }),
    ...(second && { second }),
    ...(rows && !hasSameWords(rows, former.words_collection) && { rows }),
  };
}

/** What a new list still lacks, by whether it has a title, languages and a subject. */
const hints: Record<string, TextKey | undefined> = {
  '': 'create_list.validation.default',
  subject: 'create_list.validation.only_subject_added',
  title: 'create_list.validation.only_title_added',
  'title subject': 'create_list.validation.title_and_subject_added',
  languages: 'create_list.validation.only_languages_added',
  'languages subject': 'create_list.validation.subject_and_languages_added',
  'title languages': 'create_list.validation.title_and_languages_added',
};
export function getHint({ title, first, second, subject }: ListForm) {
  const present = [title && 'title', first && second && 'languages', subject && 'subject'];
  return hints[present.filter(Boolean).join(' ')];
}
