import type { PracticeableItem } from '../../core/records.ts';

/** What can be ticked: a folder, a group, or an item of one of the user's collections. */
export interface AddableItem {
  id: number;
  link?: PracticeableItem['link'];
  /** A list, unless it says otherwise. */
  type?: string;
  title?: string;
  name?: string;
  status?: string;
  /** Of the book in which it was found. */
  book_id?: number;
  prioritized_language?: { locale?: string };
  subject?: { icon_url?: string };
  small_image?: string;
  school_name?: string;
  grade_display?: string;
  word_count_display?: string;
  wordsCount?: string;
  item_count_display?: string;
  questions_count_display?: string;
  is_from_publisher?: boolean;
}

export interface BookChapter {
  id: number;
  title?: string;
  lists?: AddableItem[];
  topics?: AddableItem[];
}
/** What a book offers. */
export interface BookContent {
  list_chapters?: BookChapter[];
  topic_chapters?: BookChapter[];
  diagnostic_chapters?: AddableItem[];
}
export type BookPart = keyof BookContent;

/** An item that was ticked, or unticked since the selection was last opened or closed. */
export interface SelectedItem extends AddableItem {
  checked: boolean;
}

export type LocationType = 'own' | 'recent' | 'book' | 'group' | 'folder';
export type AddListsPurpose = 'folders' | 'groups' | 'addPractiseableItems' | 'combine';
