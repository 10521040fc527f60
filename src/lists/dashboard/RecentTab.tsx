/*
 * Builds the home tab out of recent lists, recent items, lessons, subjects and onboarding tasks.
 * Effects send the requests once the user is known, and the replies come back through the lists
 * slice. Until the loading flags are down, skeletons hold the places; then `RecentContent` chooses
 * between the recent items and `NothingRecent`. Whether the tasks are hidden is kept in the tab
 * itself, because it affects both the task block and the text below it.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { getOnboardingModalRequest } from '../../accounts/onboarding/actions.ts';
import { areTasksHidden } from '../../accounts/shared/hiddenTasks.ts';
import { ONBOARDING_MODAL_TYPES } from '../../core/events/events.ts';
import { lazy, useExtra } from '../../core/lazy.tsx';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { selectUser } from '../../core/user/selectors.ts';
import type { LessonSummary } from '../../tutoring/lessons/records.ts';
import { LessonCardsSkeleton } from '../../tutoring/shared/LessonCardsSkeleton.tsx';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { ListCardsSkeleton } from '../shared/ListCardsSkeleton.tsx';
import { RecentLists } from '../shared/recent/RecentLists.tsx';
import { getRecentItems, getRecentLessons, getRecentLists, hideOnboarding } from './actions.ts';
import { NothingRecent } from './NothingRecent.tsx';
import type { WithLists } from './reducer.ts';
import { selectLists } from './reducer.ts';
import { SubjectsSlider } from './SubjectsSlider.tsx';

// Its place is kept, so that nothing below moves when it has loaded.
const OnboardingTasks = lazy(
  () => import('../../accounts/shared/onboardingTasks/OnboardingTasks.tsx'),
  <div className="first-steps-place" />,
);

/** What the user can go on with, and for a new user the first steps. */
export function RecentTab() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { id: userId, can_see_lessons: hasLessons } = useSelector(selectUser);
  useEffect(() => {
    // Without an id there is no user to ask for yet; the effect runs again when the id arrives.
    if (!userId) return;
    dispatch(getRecentLists());
    dispatch(getRecentItems());
  }, [dispatch, userId]);
  // Lessons have an effect of their own, so a change of `can_see_lessons` does not send the two
  // requests above again.
  useEffect(() => {
    if (userId && hasLessons) dispatch(getRecentLessons(userId));
  }, [dispatch, userId, hasLessons]);
  useWelcome();

  const { onboarding_tasks: tasks = [] } = useSelector((state: WithLists) => selectLists(state).recentLists);
  // The function is passed, not called, so React reads the stored choice once on mounting. After
  // that only `onHide` changes it, which takes the tasks away without a reload.
  const [isHidden, setIsHidden] = useState(areTasksHidden);
  const hasTasks = tasks.length > 0 && !isHidden;
  const isLoading = useIsLoading();
  return (
    <>
      <HelmetWrapper title="titles.recent_list" />
      <h1 className="visually-hidden">{t('sidebar.new_home_btn')}</h1>
      {hasTasks && !isLoading && (
        <OnboardingTasks
          tasks={tasks}
          onHide={() => setIsHidden(true)}
          hideOnboarding={() => dispatch(hideOnboarding())}
        />
      )}
      <section className="own-subjects">
        {isLoading ? <Skeleton type="title" /> : <h2>{t('lists.title_subjects')}</h2>}
        <SubjectsSlider loading={isLoading} />
      </section>
      {isLoading ? <RecentListsSkeleton /> : <RecentContent hasTasks={hasTasks} />}
    </>
  );
}

const { ONBOARDING_USER } = ONBOARDING_MODAL_TYPES;

/** Slides that greet the user on the first visit. */
function useWelcome() {
  const dispatch = useDispatch();
  const { onboarding_user_modal, viewed_one_off_explanation_blocks: seen = [] } = useSelector(selectUser);
  // Both conditions are needed: the server names this modal for the user, and the user's list of
  // blocks already viewed does not contain it. A missing list counts as nothing viewed.
  const isFirstVisit = onboarding_user_modal === ONBOARDING_USER && !seen.includes(ONBOARDING_USER);
  useEffect(() => {
    if (isFirstVisit) dispatch(getOnboardingModalRequest({ identifier: ONBOARDING_USER }));
  }, [isFirstVisit, dispatch]);
}

/**
 * True at first, and then one tick late: otherwise the tab would begin with what the former tab has left in the slice.
 */
function useIsLoading() {
  // The three flags are joined into one value, so the effect below runs when the whole changes and
  // not for each flag. If the lists arrive while the items are still loading, the value stays true
  // and nothing is scheduled.
  const isLoadingNow = useSelector((state: WithLists) => {
    const { loading, loadingRecentItems, loadingLessons } = selectLists(state);
    return loading || loadingRecentItems || loadingLessons;
  });
  const [isLoading, setIsLoading] = useState(true);
  useEffect(() => {
    // The third argument of `setTimeout` is handed to the callback, so this calls
    // `setIsLoading(isLoadingNow)` on a later tick.
    const timer = setTimeout(setIsLoading, 0, isLoadingNow);
    // A value that is out of date must not arrive. When the flag goes from false to true before
    // the timer fires, the false is dropped and the skeletons stay.
    return () => clearTimeout(timer);
  }, [isLoadingNow]);
  return isLoading;
}

function RecentContent({ hasTasks }: { hasTasks: boolean }) {
  const { recentItems, recentLists, lessons } = useSelector(selectLists);
  // One filled array is enough. A missing array and an empty one both count as nothing recent.
  const hasRecent = recentItems.recent_items?.length || recentLists.to_practice?.length;
  // Lessons do not count as recent items: a user with two lessons and nothing opened sees the
  // lessons and `NothingRecent` below them. Spreading `recentLists` gives that component its
  // `can_have_onboarding` and `empty_state`.
  return (
    <>
      {lessons.length > 0 && <OwnLessons lessons={lessons} />}
      {hasRecent ? <RecentLists showTitle /> : <NothingRecent {...recentLists} hasTasks={hasTasks} />}
    </>
  );
}

/**
 * Wraps the named export as a default one. It stands outside the component so that each render
 * passes the same function.
 */
const loadCards = async () => ({ default: (await import('../../tutoring/shared/LessonCards.tsx')).LessonCards });

/** The lessons that the user has registered for. Most have none, so the cards load when there are some. */
function OwnLessons({ lessons }: { lessons: LessonSummary[] }) {
  const { t } = useTranslation();
  // Until the cards have loaded, the skeleton shows as many places as there are lessons, so three
  // lessons give three placeholders.
  const Cards = useExtra(loadCards, true);
  return (
    <section className="own-lessons">
      <h2>{t('recent_lists.lessons_section_title')}</h2>
      {Cards ? <Cards cards={lessons} hideLabel /> : <LessonCardsSkeleton count={lessons.length} />}
    </section>
  );
}

const RecentListsSkeleton = () => (
  <div className="recent-lists-skeleton">
    <Skeleton type="title" />
    <ListCardsSkeleton count={6} />
  </div>
);
