/*
 * Describes the two tabs of the lesson page for its submenu.
 */
import type { Translate } from '../../../core/translation/keys.ts';
import { localizePath } from '../../../core/translation/languages.ts';

/**
 * The indexes must match `activeTab` in `LessonOverview`: 0 for all lessons, 1 for the user's own.
 */
export const getLessonsOverviewTabs = (t: Translate, registeredCount: number) => [
  { index: 0, title: t('tutoring.lessons_overview.tabs.overview'), link: localizePath('/lessons') },
  {
    index: 1,
    title: t('tutoring.lessons_overview.tabs.my_lessons'),
    link: localizePath('/lessons/my-lessons'),
    notificationCount: registeredCount,
    notificationPriorityType: true,
  },
];
