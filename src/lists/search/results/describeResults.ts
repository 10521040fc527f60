/*
 * Turns the sections that are shown as rows into the props of `ListCard`. Word lists pass through
 * `describeList`, everything else through `describeContent`, and each kind then adds its own path
 * and details. Later properties override the shared ones, so the spread has to come first in each
 * row.
 */
import type { ComponentProps } from 'react';
import { getExamPath, getTopicPath } from '../../../content/shared/paths.ts';
import { LIST_STATUSES } from '../../../core/constants.ts';
import { getSlug } from '../../../core/text/titles.ts';
import { getListPath } from '../../listPath.ts';
import type { ListCard } from '../../shared/ListCard.tsx';
import type { FoundContent, FoundList, FoundQuestion, SearchResultSection } from '../records.ts';

/**
 * `id` is required because `SearchResults` uses it as the key of the row.
 */
type Row = Omit<ComponentProps<typeof ListCard>, 'onClick'> & { id: number };
/** The kinds that are no rows of a list have cards of their own. */
export type SectionOfRows = Exclude<SearchResultSection, { search_type: 'books' | 'publisher_methods' | 'groups' }>;

/**
 * There is no default, so under strict checks a new kind of row without a case fails to compile.
 */
export function describeResults(section: SectionOfRows): Row[] {
  switch (section.search_type) {
    case 'official_lists':
      // The facts about the book are joined only where present: "Grade 3" and "2nd edition" give
      // "Grade 3 · 2nd edition", one alone has no separator, and none gives an empty string.
      return section.results.map((list) => ({
        ...describeList(list),
        info: list.publisher_method_name,
        subInfo: [list.book_grade_display, list.book_edition_display].filter(Boolean).join(' · '),
      }));
    case 'user_lists':
      return section.results.map((list) => ({ ...describeList(list), info: list.creator_name }));
    case 'full_exams':
      return section.results.map((exam) => ({
        ...describeContent(exam),
        navigateTo: getExamPath('full', exam.id, exam.title),
      }));
    case 'exam_practice_sets':
      return section.results.map((set) => ({
        ...describeContent(set),
        navigateTo: getExamPath('set', set.id, set.title),
      }));
    case 'topics':
      return section.results.map((topic) => ({
        ...describeContent(topic),
        navigateTo: getTopicPath(topic.id, topic.title),
      }));
    case 'user_quizzes':
      // Replaces two of the shared values: the type "topic" and `hideInfo`, which has to be false
      // for the name of the source to show.
      return section.results.map((quiz) => ({
        ...describeContent(quiz),
        listType: 'user_quiz',
        navigateTo: getPath('quizzes', quiz),
        info: quiz.source?.name,
        profileLink: quiz.source?.public_profile_url,
        hideInfo: false,
        hideDateColumn: true,
      }));
    case 'qna_questions':
      return section.results.map((question) => ({
        ...describeContent(question),
        listType: 'qna',
        navigateTo: getPath('question', question),
      }));
  }
}

function describeList(list: FoundList): Row {
  // The list's own id comes first, then that of its link. With neither it is 0, which several such
  // rows would share as their key.
  const id = list.id ?? list.link?.id ?? 0;
  // A draft opens in the editor, any other status on the page of the list.
  return {
    id,
    listType: list.list_type,
    title: list.title,
    status: list.status,
    navigateTo: list.status === LIST_STATUSES.DRAFT ? `/edit-lists/${id}` : getListPath(id, list.title),
    isFromPublisher: list.is_from_publisher,
    isOwnList: list.is_own_list,
    exerciseTypes: list.exercise_types,
    locale: list.subject?.speech_locale ?? undefined,
    subjectIcon: list.subject?.icon_url,
    wordsCount: list.word_count,
  };
}

/**
 * The count fills the same column as the words of a list: a question with 3 answers gives 3, a
 * topic with 20 questions gives 20. The test for `answers_count` tells the two shapes apart. A
 * null locale is passed on as undefined.
 */
const describeContent = (item: FoundContent | FoundQuestion) => ({
  id: item.id,
  listType: 'topic',
  title: item.title,
  locale: item.subject?.speech_locale ?? undefined,
  subjectIcon: item.subject?.icon_url,
  wordsCount: 'answers_count' in item ? item.answers_count : item.questions_count,
  noActions: true,
  hideInfo: true,
});

/**
 * Quiz 12 leads to "/quizzes/12/" followed by the slug of its title. `encodeURI` leaves the
 * slashes between the parts as they are, which `encodeURIComponent` would not.
 */
const getPath = (page: string, { id, title }: FoundQuestion | FoundContent) =>
  encodeURI(`/${page}/${id}/${getSlug(title)}`);
