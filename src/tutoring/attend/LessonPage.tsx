/*
 * Takes a user through a class in three stages: welcome, video room and feedback. LessonPage only
 * reads the id from the address; Class loads the lesson into the store and keeps the stage in its
 * own state. Entering needs a room address, leaving the room leads to the feedback, and a failure
 * in the room leads back to the welcome.
 */
import { useLayoutEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { PageProps } from '../../core/addresses/routing.ts';
import { BRAND_NAME } from '../../core/settings.ts';
import { truncateText } from '../../core/text/titles.ts';
import { getUserData } from '../../core/user/actions.ts';
import { selectUser } from '../../core/user/selectors.ts';
import { HelmetWrapper } from '../../ui/page/HelmetWrapper.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import { getLesson } from './actions.ts';
import { LessonFeedbackScreen } from './feedback/LessonFeedbackScreen.tsx';
import { selectLesson } from './reducer.ts';
import { LessonVideoRoom } from './room/LessonVideoRoom.tsx';
import { LessonWelcomeScreen } from './welcome/LessonWelcomeScreen.tsx';
import './lessonPage.css';

/** A class from the door on: welcome, the room with its video, and what it was like. */
export default function LessonPage({ parameters }: PageProps) {
  const { lessonId = '' } = parameters;
  // The key makes React mount a fresh Class for another lesson, so that its stage begins at the
  // welcome again.
  return <Class key={lessonId} lessonId={lessonId} />;
}

/**
 * Name and address belong to the room stage itself, so they stay fixed there even when the lesson
 * in the store changes.
 */
type Stage = { name: 'welcome' | 'left' } | { name: 'room'; displayName: string; address: string };

function Class({ lessonId }: { lessonId: string }) {
  const dispatch = useDispatch();
  // Without an id the effect below asks for the user first; when the id arrives, it runs again and
  // asks for the lesson.
  const { id: userId, full_name } = useSelector(selectUser);
  // Before anything is drawn: the store may still hold the former class.
  useLayoutEffect(() => void dispatch(userId ? getLesson(lessonId) : getUserData()), [dispatch, userId, lessonId]);

  const { lesson } = useSelector(selectLesson);
  const [stage, setStage] = useState<Stage>({ name: 'welcome' });
  const fullName = truncateText(full_name);
  const enter = (typedName: string) => {
    // The typed name counts only if the lesson has a tutor; otherwise the shortened account name
    // is used.
    const displayName = lesson.tutor ? typedName : fullName;
    // Without a room address nothing happens and the welcome stays.
    if (lesson.room_url) setStage({ name: 'room', displayName, address: lesson.room_url });
  };
  return (
    <PageMain className="lesson-page">
      <HelmetWrapper titleContent={lesson.lesson_title && `${lesson.lesson_title} | ${BRAND_NAME}`} noIndex />
      {stage.name === 'welcome' && <LessonWelcomeScreen fullName={fullName} onEnter={enter} />}
      {stage.name === 'room' && (
        <LessonVideoRoom
          address={stage.address}
          displayName={stage.displayName}
          onLeft={() => setStage({ name: 'left' })}
          onFailed={() => setStage({ name: 'welcome' })}
        />
      )}
      {stage.name === 'left' && <LessonFeedbackScreen />}
    </PageMain>
  );
}
