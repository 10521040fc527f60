/*
 * Frames the lesson page: title, tabs, holiday banner and, depending on the address, one of two
 * tab bodies. It loads the user's own lessons for both tabs, while the recommended ones are
 * requested inside the overview tab. Everything meets in the lesson overview state of the store,
 * from which this page reads when its tabs may appear.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { PageProps } from '../../../core/addresses/routing.ts';
import { EVENT_NAMES, sendEventRequest } from '../../../core/events/events.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { selectUser } from '../../../core/user/selectors.ts';
import { Submenu } from '../../../ui/buttons/Submenu.tsx';
import { WarningBanner } from '../../../ui/cards/WarningBanner.tsx';
import { LanguageSelector } from '../../../ui/page/languages/LanguageSelector.tsx';
import { PageMain } from '../../../ui/page/PageMain.tsx';
import { getMyLessons } from './actions.ts';
import { LessonsOverviewTab } from './LessonsOverviewTab.tsx';
import { MyLessonsTab } from './MyLessonsTab.tsx';
import { selectLessonOverview } from './reducer.ts';
import { getLessonsOverviewTabs } from './tabs.ts';
import './lessonOverview.css';

/** The lessons that can be taken and, on a tab of their own, those that the user has registered for. */
export default function LessonOverview({ pattern, isPublic = false }: PageProps) {
  const { t } = useTranslation();
  const { show_lesson_holiday_banner: isHoliday } = useSelector(selectUser);
  // The default makes lessons that have not loaded look like none, which is enough here, since the
  // tabs show only when there is at least one.
  const { myLessons = [], recommendedLessons } = useSelector(selectLessonOverview);
  useVisit();
  const activeTab = pattern === '/lessons/my-lessons' ? 1 : 0;
  // The tabs come together with what lies below them, so that they push nothing away, and then stay.
  const [isSettled, setIsSettled] = useState(false);
  // Setting state while rendering makes React render again at once, before anything is painted;
  // the check of `isSettled` keeps this from repeating. The tab of the user's own lessons settles
  // immediately, the overview once the recommendations are there.
  if (!isSettled && (activeTab === 1 || recommendedLessons)) setIsSettled(true);
  return (
    <PageMain className="lessons-overview" isPublic={isPublic}>
      <header className="lesson-header">
        <h1 className="lesson-title">{t('tutoring.lessons_overview.title')}</h1>
        {isSettled && myLessons.length > 0 && (
          <Submenu
            className="lesson-header-tabs header-submenu"
            menuItems={getLessonsOverviewTabs(t, myLessons.length)}
            focusItemIndex={activeTab}
          />
        )}
      </header>
      {isHoliday && (
        <WarningBanner
          icon="icon-lightbulb-on"
          classname="lessons-overview-banner"
          text={t('tutoring.lessons_overview.hint_banner.text')}
        />
      )}
      {activeTab === 0 ? <LessonsOverviewTab isPublic={isPublic} /> : <MyLessonsTab />}
      {isPublic && <LanguageSelector className="public" showDisclaimer />}
    </PageMain>
  );
}

/** Loads the user's lessons and counts the visit. Visitors have no number. */
function useVisit() {
  const dispatch = useDispatch();
  const { id: userId } = useSelector(selectUser);
  useEffect(() => {
    // The number can arrive after the first render. The effect then runs again, so lessons and
    // event are sent once it is known.
    if (!userId) return;
    dispatch(getMyLessons(userId));
    dispatch(sendEventRequest({ event_name: EVENT_NAMES.LESSON_OVERVIEW_PAGE_VIEWED }));
  }, [dispatch, userId]);
}
