/*
 * Fills the place of the results while there are none, with one of three messages. A search
 * narrowed by filters comes first, since clearing them may help; then a search that found nothing;
 * and otherwise the prompt of the kind. Questions get a button to ask one in all three cases. The
 * tables hold translation keys, which are resolved only on rendering.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { setQuestionModal } from '../../quizzes/actions.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { EmptyState } from '../../ui/cards/EmptyState.tsx';
import {
  bookIcon,
  examsIcon,
  groupIcon,
  halfpipeIcon,
  noResultsIcon,
  pointerTestStandingIcon,
  twoPeopleIcon,
} from '../../ui/pictures/illustrations.ts';
import { isNothing } from '../../ui/search/appliedFilters.ts';
import type { SearchType } from './records.ts';
import { selectSearchDetails } from './reducer.ts';

/** Before anything is searched for: the picture of each kind, and where its texts are. */
const prompts = {
  official_lists: [
    halfpipeIcon,
    'search.official_lists_empty_state.title',
    'search.official_lists_empty_state.description',
  ],
  user_lists: [halfpipeIcon, 'search.user_lists_empty_state.title', 'search.user_lists_empty_state.description'],
  full_exams: [examsIcon, 'search.full_exams_empty_state.title', 'search.full_exams_empty_state.description'],
  exam_practice_sets: [
    examsIcon,
    'search.exam_practice_sets_empty_state.title',
    'search.exam_practice_sets_empty_state.description',
  ],
  user_quizzes: [
    pointerTestStandingIcon,
    'search.user_quizzes_empty_state.title',
    'search.user_quizzes_empty_state.description',
  ],
  books: [bookIcon, 'search.books_empty_state.title', 'search.books_empty_state.description'],
  publisher_methods: [
    bookIcon,
    'search.publisher_methods_empty_state.title',
    'search.publisher_methods_empty_state.description',
  ],
  topics: [bookIcon, 'search.topics_empty_state.title', 'search.topics_empty_state.description'],
  qna_questions: [twoPeopleIcon, 'search.qna_questions.title', 'search.qna_questions.description'],
  groups: [groupIcon, 'search_details.groups.title', 'search_details.groups.description'],
} as const satisfies Record<SearchType, [string, string, string]>;

/**
 * Has the same order as an entry of `prompts`: picture, title, description. The component can thus
 * take either apart in the same way.
 */
const nothingFound = [
  noResultsIcon,
  'search.search_empty_state.title',
  'search.search_empty_state.description',
] as const;
const noQuestions = [
  noResultsIcon,
  'search.qna_questions.empty_state.title',
  'search.qna_questions.empty_state.description',
] as const;

/** Says why there are no results, and what to do about it. */
export function NoSearchResults({ type, onClear }: { type: SearchType; onClear: () => void }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { search_terms: searchTerms, appliedFilters, noResults } = useSelector(selectSearchDetails);
  const isQuestion = type === 'qna_questions';
  // For other kinds this is `false`, and spreading `false` adds no props.
  const askQuestion = isQuestion && {
    customAction: (
      <Button
        btnType="button"
        tabIndex={0}
        title={t('search.ask_question')}
        onClick={() => dispatch(setQuestionModal({ open: true }))}
      />
    ),
  };
  // Both conditions are needed: filters without a search term fall through to the messages below.
  // `noResults` is not looked at here, so this test has to come before the one that does.
  if (searchTerms && !isNothing(appliedFilters))
    return (
      <EmptyState
        image={noResultsIcon}
        title={t('search.filter_empty_state.title')}
        description={t('search.filter_empty_state.description')}
        btnTitle={t('search.clear_filter_btn')}
        hideIcon
        handleOnClick={onClear}
        {...askQuestion}
      />
    );
  // For groups, `noResults` leads to the common message, and without it to the group picture with
  // its own texts. Only questions have a message of their own for a search that found nothing.
  const [image, title, description] = noResults ? (isQuestion ? noQuestions : nothingFound) : prompts[type];
  // The term is offered to every title, whether or not its text has a place for it.
  return <EmptyState image={image} title={t(title, { searchTerms })} description={t(description)} {...askQuestion} />;
}
