import type { SubjectOption } from '../../content/subjectOptions/records.ts';
import type { ListId } from '../records.ts';

/** The first or the second word of a pair. */
export type Column = 0 | 1;

/** A pair in the editor. Whatever else the server sent with it goes back unchanged. */
export interface ListRow {
  /** Only of the editor: numbers in the rows that a new list begins with, else short texts. */
  id: number | string;
  words: readonly [string, string];
  image_url: string | null;
}

export interface LanguageOption {
  id: number;
  name: string;
  locale: { id: number; code: string };
  country?: { flag_code?: string };
  /** Two lists in the same order. */
  special_characters?: { lowercase?: string[]; uppercase?: string[] };
  /** Is offered when a search finds nothing. */
  fallback?: boolean;
}
interface Preset {
  language: { id: number };
}
export interface ListOptions {
  languages: LanguageOption[];
  /** Of the second language. */
  default_locale?: Preset | null;
  /** Of the first language. */
  subject_locale?: Preset | null;
}

/** A list as it is sent. */
export interface ListData {
  subject_id: number | null;
  status: string;
  /** The codes of both languages. */
  locales: [string, string];
  words_collection: ListRow[];
  description: string | null;
  title: string;
  shared: boolean;
}

/** A list as it comes to be edited. */
export interface EditedList extends Pick<ListData, 'status' | 'words_collection'> {
  id: ListId;
  title?: string;
  description?: string | null;
  shared?: boolean;
  locales?: (Preset & { id: number })[] | null;
  subject?: Partial<SubjectOption> | null;
}
