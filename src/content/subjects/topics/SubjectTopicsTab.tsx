/*
 * Shows the topics of a subject inside the shared search and filter frame. Data comes from the
 * subject details in the store: `load` asks for topics, the worker's success action brings them,
 * and the categories are drawn from `results`. Filters go the other way, through `change`, which
 * both the start hook and the search frame receive. When the server has chosen the filters, the
 * worker puts them in the store along with the topics, and the frame is told not to search again.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import { SearchFilterSort } from '../../../ui/search/SearchFilterSort.tsx';
import type { Subject } from '../../records.ts';
import { getSubjectTopicsPath } from '../../shared/paths.ts';
import { DEFAULT_FILTERS, type FilterQuery } from '../../shared/serverFilters.ts';
import { useFilterStart } from '../../shared/useFilterStart.ts';
import { changeSubjectTopicsFilters, getSubjectTopics } from '../actions.ts';
import { selectSubjectDetails } from '../reducer.ts';
import { TopicCategories } from './TopicCategories.tsx';
import { TopicsSkeleton } from './TopicsSkeleton.tsx';

/** All topics of a subject, filtered and searched; the address holds the filters. */
export function SubjectTopicsTab({ subject: { id, name } }: { subject: Subject }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { subjectDetailsTopics: topics, appliedFilters, loadingTopics } = useSelector(selectSubjectDetails);
  // A reply may lack these fields. `results` then falls back to an empty list, so the check of its
  // length and the list of categories need no test for undefined.
  const { results = [], applied_filters: inForce, available_filters: available } = topics;
  // Without `queries` the worker spreads undefined, which gives a request with no parameters.
  const load = (queries?: FilterQuery) => dispatch(getSubjectTopics({ subjectId: id, queries }));
  const change = (changed: { appliedFilters: typeof appliedFilters }) => dispatch(changeSubjectTopicsFilters(changed));
  // The hook gets the default load as a function of its own, since `load` with no argument would
  // send no filters at all.
  const isStarted = useFilterStart({ applied: appliedFilters, change, loadDefault: () => load(DEFAULT_FILTERS) });
  return (
    <>
      <HelmetWrapper title="titles.subject_topics" titleProps={{ subjectName: name }} />
      <SearchFilterSort
        firstLoad={isStarted}
        pageUrl={getSubjectTopicsPath(id, name)}
        appliedFilters={appliedFilters}
        availableFilters={available}
        changeFilters={change}
        // The topics for the filters that the server has chosen are there already. Only the very same record says so:
        // equal filters may follow a search.
        preventSearch={isStarted && appliedFilters === inForce}
        getData={load}
        isResults={results.length > 0}
        showFullBar
        searchRight
        searchPlaceholder={t('subject_details.topics.search_placeholder')}
        loadingResults={loadingTopics}
        loadingSkeleton={<TopicsSkeleton withFilters={!available && !appliedFilters.search_terms} />}
      >
        <TopicCategories categories={results} />
      </SearchFilterSort>
    </>
  );
}
