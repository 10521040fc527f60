/*
 * Shows the registered lessons from the overview state, or a way to all lessons when there are
 * none. It requests nothing itself: the page around it loads the list, which therefore stays the
 * same when the tab changes.
 */
import { useSelector } from 'react-redux';
import { navigate } from '../../../core/addresses/navigation.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../../ui/cards/EmptyState.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import { videoTutoringIcon } from '../../../ui/pictures/illustrations.ts';
import { LessonCards } from '../../shared/LessonCards.tsx';
import { LessonCardsSkeleton } from '../../shared/LessonCardsSkeleton.tsx';
import { selectLessonOverview } from './reducer.ts';

/** The lessons that the user has registered for. */
export function MyLessonsTab() {
  const { t } = useTranslation();
  // Three cases follow from this: undefined gives the skeleton, an empty list the empty state, and
  // a filled one the cards.
  const { myLessons } = useSelector(selectLessonOverview);
  return (
    <>
      <HelmetWrapper title="titles.lesson_overview_signed_up" />
      {myLessons ? <LessonCards cards={myLessons} hideLabel /> : <LessonCardsSkeleton count={3} />}
      {myLessons?.length === 0 && (
        <EmptyState
          image={videoTutoringIcon}
          title={t('tutoring.lessons_overview.empty_state_title')}
          btnTitle={t('tutoring.lessons_overview.all_lessons.title')}
          hideIcon
          handleOnClick={() => navigate('/lessons')}
        />
      )}
    </>
  );
}
