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
  official_lists: [halfpipeIcon, 'search.official_lists_empty_state'],
  user_lists: [halfpipeIcon, 'search.user_lists_empty_state'],
  full_exams: [examsIcon, 'search.full_exams_empty_state'],
  exam_practice_sets: [examsIcon, 'search.exam_practice_sets_empty_state'],
  user_quizzes: [pointerTestStandingIcon, 'search.user_quizzes_empty_state'],
  books: [bookIcon, 'search.books_empty_state'],
  publisher_methods: [bookIcon, 'search.publisher_methods_empty_state'],
  topics: [bookIcon, 'search.topics_empty_state'],
  qna_questions: [twoPeopleIcon, 'search.qna_questions'],
  groups: [groupIcon, 'search_details.groups'],
} as const satisfies Record<SearchType, [string, string]>;

/** Says why there are no results, and what to do about it. */
export function NoSearchResults({ type, onClear }: { type: SearchType; onClear: () => void }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { search_terms: searchTerms, appliedFilters, noResults } = useSelector(selectSearchDetails);
  const isQuestion = type === 'qna_questions';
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
  const [picture, prompt] = prompts[type];
  const [image, texts] = noResults
    ? [
        noResultsIcon,
        isQuestion ? ('search.qna_questions.empty_state' as const) : ('search.search_empty_state' as const),
      ]
    : [picture, prompt];
  return (
    <EmptyState
      image={image}
      title={t(`${texts}.title`, { searchTerms })}
      description={t(`${texts}.description`)}
      {...askQuestion}
    />
  );
}
