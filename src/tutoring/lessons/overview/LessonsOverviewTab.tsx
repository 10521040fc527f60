/*
 * Lays out the overview tab from top to bottom: recommendations, the searchable list of all
 * lessons, a banner for requesting one, and the questions. The search hook supplies the lessons,
 * the filters and the loading of further pages; the store adds whether the parts above have
 * loaded. From these the component derives which parts are hidden, so that lower parts wait for
 * the upper ones. Both ways of requesting a lesson open the same dialog.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { selectUser } from '../../../core/user/selectors.ts';
import { Button } from '../../../ui/buttons/Button.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { InfiniteLoad } from '../../../ui/kit/scrolling/InfiniteLoad.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import { TUTOR_IMAGES, videoTutoringIcon } from '../../../ui/pictures/illustrations.ts';
import { isNothing } from '../../../ui/search/appliedFilters.ts';
import type { FilterName } from '../../../ui/search/records.ts';
import { SearchFilterSort } from '../../../ui/search/SearchFilterSort.tsx';
import { toggleLessonRequestModal } from '../../actions.ts';
import { LessonCards } from '../../shared/LessonCards.tsx';
import { LessonCardsSkeleton } from '../../shared/LessonCardsSkeleton.tsx';
import { LiveLessonBanner } from '../../shared/LiveLessonBanner.tsx';
import { TutoringFaq } from '../faq/TutoringFaq.tsx';
import { getLessonsOverviewFaq } from './faq.ts';
import { RecommendedLessons } from './RecommendedLessons.tsx';
import { selectLessonOverview } from './reducer.ts';
import { useLessonSearch } from './useLessonSearch.ts';

/**
 * Used for the search bar and for its skeleton, which draws one block for each name and one for
 * the search field, four in all.
 */
const filterOrder: FilterName[] = ['school_track_name', 'grade_number', 'subject_name'];

/** All lessons, those that suit the user first, and what is often asked about them. */
export function LessonsOverviewTab({ isPublic }: { isPublic: boolean }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { show_lesson_holiday_banner: isHoliday } = useSelector(selectUser);
  // What remains in `search`, the filters with their functions and `firstLoad`, is handed to
  // `SearchFilterSort` as it is. `loading` is taken out because it goes there under another name
  // and also hides other parts.
  const { data, loading, loadMore, ...search } = useLessonSearch(isPublic);
  // An absent list has not loaded, while an empty one has. `loadingMore` concerns only further
  // pages, so scrolling on does not touch `loading`.
  const { myLessons, recommendedLessons, loadingMore } = useSelector(selectLessonOverview);
  // Everything shows in its final place: first what lies above the lessons, then they, then the rest.
  const isTopLoaded = isPublic || Boolean(myLessons && recommendedLessons);
  // The parts below and beside the results are hidden by a class and stay mounted. They hide again
  // with each new search, since that sets `loading`, but not while a further page loads: with 10
  // lessons shown and 10 more on their way, the questions stay visible.
  const whenLoaded = loading || !isTopLoaded ? 'hidden' : undefined;
  // Visitors cannot request a lesson, nor can anyone while the holiday banner is shown. The button
  // and the banner below both follow this, so they appear and go together.
  const canRequest = !isPublic && !isHoliday;
  // Opened without `lessonData`, so the dialog is not tied to a certain lesson.
  const requestLesson = () => dispatch(toggleLessonRequestModal({ open: true }));
  // `RecommendedLessons` has to stay outside the hidden section. It sends the request that
  // `isTopLoaded` waits for and shows the skeleton meanwhile; if it were rendered only after
  // loading, a user would wait forever. For visitors it is left out, and `isTopLoaded` is true
  // from the start.
  return (
    <>
      <HelmetWrapper
        title="titles.lesson_overview"
        description="meta_descriptions.lesson_overview"
        noIndex={data.no_index}
      />
      {!isPublic && <RecommendedLessons />}
      <section className={joinClasses('all-lessons', !isTopLoaded && 'hidden')}>
        <div className="all-lessons-head">
          <h2>{t('tutoring.lessons_overview.all_lessons.title')}</h2>
          {canRequest && (
            <Button
              type="link"
              color="purple"
              tabIndex={0}
              iconName="add"
              className={whenLoaded}
              title={t('tutoring.lessons_overview.all_lessons.request_lesson_btn')}
              onClick={requestLesson}
            />
          )}
          <p>{t('tutoring.lessons_overview.all_lessons.desc')}</p>
        </div>
        <SearchFilterSort
          {...search}
          pageUrl="/lessons"
          filterOrder={filterOrder}
          showFullBar
          searchRight
          searchPlaceholder={t('tutoring.lessons_overview.search.placeholder')}
          menuHeight={300}
          isResults={data.results.length > 0}
          loadingResults={loading}
          loadingSkeleton={
            <SearchSkeleton isBarMissing={!data.available_filters && isNothing(search.appliedFilters)} />
          }
          emptyTitle={t('tutoring.lessons_overview.empty_state_title')}
          emptyImage={videoTutoringIcon}
        >
          <InfiniteLoad
            resultsLength={data.results.length}
            totalCount={data.total_count}
            loading={loadingMore}
            handlePagination={loadMore}
          >
            <LessonCards cards={data.results} />
          </InfiniteLoad>
        </SearchFilterSort>
        <LiveLessonBanner
          type="request"
          className={whenLoaded}
          lessonsOverview
          show={canRequest}
          img={TUTOR_IMAGES[0]}
          onClick={requestLesson}
        />
      </section>
      <section className={joinClasses('lessons-faq', whenLoaded)}>
        <h2>{t('tutoring.lessons_overview.faq.title')}</h2>
        <TutoringFaq faqs={getLessonsOverviewFaq(t)} />
      </section>
    </>
  );
}

/** The bar comes with the first lessons; only a search that the address holds shows before. */
const SearchSkeleton = ({ isBarMissing }: { isBarMissing: boolean }) => (
  <>
    {isBarMissing && (
      <div className="lesson-search-skeleton">
        {filterOrder.map((name) => (
          <Skeleton key={name} />
        ))}
        <Skeleton className="field" />
      </div>
    )}
    <LessonCardsSkeleton count={6} />
  </>
);
