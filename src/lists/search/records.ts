import type { Book, FilteredResults, Subject } from '../../content/records.ts';
import type { PracticeableItem } from '../../core/records.ts';
import type { MemberStatus } from '../../groups/records.ts';

/* What the search over everything finds, as the REST API sends it: a section for each kind. */

type SubjectIcon = Partial<Pick<Subject, 'icon_url' | 'speech_locale'>>;

interface Found {
  id: number;
  title: string;
  subject?: SubjectIcon;
}
/** A word list; a publisher's comes with its place in a book. */
export interface FoundList
  extends Pick<
    PracticeableItem,
    'id' | 'link' | 'status' | 'title' | 'is_own_list' | 'is_from_publisher' | 'exercise_types' | 'word_count'
  > {
  list_type?: string;
  subject?: SubjectIcon;
  publisher_method_name?: string;
  book_grade_display?: string;
  book_edition_display?: string;
  creator_name?: string;
}
/** A topic or an exam. */
export interface FoundContent extends Found {
  questions_count: number;
}
export interface FoundQuiz extends FoundContent {
  source?: { name?: string; public_profile_url?: string };
}
export interface FoundQuestion extends Found {
  answers_count: number;
}
export type FoundBook = Pick<
  Book,
  'id' | 'publisher_method_name' | 'grade_display' | 'edition_number' | 'cover_picture_url' | 'book_added' | 'subject'
>;
export interface FoundMethod {
  id: number;
  name?: string;
  publisher_method_name?: string;
  book_count: number;
  cover_picture_url?: string | null;
  subject?: SubjectIcon;
}
export interface FoundGroup {
  id: number;
  name: string;
  image_url?: string | null;
  list_count: number;
  /** All of them. */
  member_count: number;
  school?: { name: string } | null;
  school_track?: { name?: string; grade_number?: number | string } | null;
  /** None for a group with which the user has nothing to do. */
  status: MemberStatus | null;
}

export interface FoundByType {
  official_lists: FoundList;
  user_lists: FoundList;
  full_exams: FoundContent;
  exam_practice_sets: FoundContent;
  user_quizzes: FoundQuiz;
  books: FoundBook;
  publisher_methods: FoundMethod;
  topics: FoundContent;
  qna_questions: FoundQuestion;
  groups: FoundGroup;
}
export type SearchType = keyof FoundByType;

interface Section<Type extends SearchType> extends FilteredResults<FoundByType[Type]> {
  name: string;
  search_type: Type;
  /** "books", "publisher_methods" and "topics" have their place in the overview. */
  display_type: string;
  total_count: number;
  /** Names the level and class by which the results were chosen. */
  applied_grade_filters_display?: string;
}
export type SearchResultSection = { [Type in SearchType]: Section<Type> }[SearchType];

export interface SearchReply {
  result_sections: SearchResultSection[];
}
