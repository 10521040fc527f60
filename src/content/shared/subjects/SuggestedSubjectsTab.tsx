/*
 * Loads the user's subjects into the store unless they are already there, and shows a skeleton, an
 * error with a retry, or the cards. The cards start with the user's own subjects; the others
 * appear when the list is unfolded or a search finds them. Search text and unfolding are held by
 * `useKept`, the subjects by the store.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useKept } from '../../../core/addresses/kept.ts';
import { isHeadlessChrome } from '../../../core/device/platform.ts';
import { getUserSuggestedSubjects, type SuggestedSubjects } from '../../../core/shared/actions.ts';
import { selectShared } from '../../../core/shared/selectors.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { SimpleHeader } from '../../../lists/shared/SimpleHeader.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { SkeletonList } from '../../../ui/kit/base/SkeletonList.tsx';
import { ErrorInfo } from '../../../ui/page/errors/ErrorInfo.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import { FilterSort } from '../../../ui/search/FilterSort.tsx';
import { filterSubjects } from './filterSubjects.ts';
import { SubjectCard } from './SubjectCard.tsx';
import './suggestedSubjectsTab.css';

/** The tab of the home page with the user's subjects, and the way to all others. */
export default function SuggestedSubjectsTab() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { suggestedSubjects, loadingSuggestedSubjects: isLoading } = useSelector(selectShared);
  // Serves both the first visit and the retry from the error. `void` drops what the dispatch
  // returns.
  const load = () => void dispatch(getUserSuggestedSubjects());
  // The first render comes before the effect, when nothing is held and nothing is loading, which
  // looks just like a failed request. This flag makes that render show the skeleton instead of the
  // error.
  const [hasBegun, setHasBegun] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a request that failed is sent again with the next visit
  useEffect(() => {
    // Skips the request when the subjects are held or already on their way.
    if (!suggestedSubjects && !isLoading) load();
    setHasBegun(true);
  }, []);
  return (
    <>
      <HelmetWrapper title="titles.subjects" />
      <SimpleHeader title={t('lists.tabs.subjects')} />
      {suggestedSubjects ? (
        <Subjects subjects={suggestedSubjects} />
      ) : isLoading || !hasBegun ? (
        <SubjectsSkeleton />
      ) : (
        <div className="content-blocking">
          <ErrorInfo clearError={load} />
        </div>
      )}
    </>
  );
}

/**
 * Hidden from screen readers, as it holds placeholders only. It uses the same wrapper classes as
 * the real cards.
 */
const SubjectsSkeleton = () => (
  <div aria-hidden="true">
    <div className="filter-wrap">
      <Skeleton type="dropdown-form" />
    </div>
    <div className="subject-cards">
      <SkeletonList count={6} customEl={<Skeleton className="subject-card" />} />
    </div>
  </div>
);

/**
 * Mounted only once the subjects are there, so it has no loading state of its own.
 */
function Subjects({ subjects }: { subjects: SuggestedSubjects }) {
  const { t } = useTranslation();
  const [text, setText] = useKept('text', '');
  // Search engines read all subjects.
  const [isExpanded, setIsExpanded] = useKept('allSubjects', isHeadlessChrome());
  // A subject should stand in one of the two lists only, since the cards below are keyed by
  // subject id.
  const { primary_subjects: own = [], default_subjects: others = [] } = subjects;
  // Searches both lists even while folded. Own subjects come first, and a blank text finds none.
  const found = filterSubjects([...own, ...others], text);
  // With 3 own and 10 other subjects, the folded list has 3 cards and the unfolded one 13. A
  // search that matches 2 shows those 2; one that matches nothing shows the 3 or 13 again. Without
  // own subjects all others show at once, so the page is not empty.
  const shown = found.length > 0 ? found : isExpanded || own.length === 0 ? [...own, ...others] : own;
  // The button goes while a search has matches, because these come from both lists and unfolding
  // would change nothing. It also needs both lists filled, or there would be nothing to fold.
  const canExpand = found.length === 0 && own.length > 0 && others.length > 0 && !isHeadlessChrome();
  return (
    <>
      <FilterSort text={text} handleFilter={setText} />
      <ul className="subject-cards">
        {shown.map((subject) => (
          <li key={subject.id}>
            <SubjectCard subject={subject} />
          </li>
        ))}
      </ul>
      {canExpand && (
        <Button
          type="link"
          color="purple"
          btnType="button"
          className="below-cards"
          iconName={isExpanded ? 'expand-less' : 'expand-more'}
          title={t(isExpanded ? 'subjects.expanded_more_btn' : 'subjects.expand_more_btn')}
          active={isExpanded}
          aria-expanded={isExpanded}
          tabIndex={0}
          onClick={() => setIsExpanded(!isExpanded)}
        />
      )}
    </>
  );
}
