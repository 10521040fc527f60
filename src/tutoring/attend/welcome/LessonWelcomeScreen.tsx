/*
 * Draws the door of a class from the state that the reducer keeps: a spinner while loading, then
 * the words for the class or for the failure. The form that leads into the room needs a loaded
 * class with a lesson_title and no error. After a failure or the end of the class there is a link
 * to the lessons.
 */
import { useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { CustomLink } from '../../../ui/buttons/CustomLink.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { Spinner } from '../../../ui/kit/base/Spinner.tsx';
import { Logo } from '../../../ui/pictures/Logo.tsx';
import { selectLesson } from '../reducer.ts';
import { EnterForm } from './EnterForm.tsx';
import { describeClass, describeFailure } from './welcomeText.ts';
import './lessonWelcomeScreen.css';

interface LessonWelcomeScreenProps {
  fullName: string;
  /** Called with the name in the field. */
  onEnter: (name: string) => void;
}

/** The door of a class: what it is, when it begins, and the way in. */
export function LessonWelcomeScreen({ fullName, onEnter }: LessonWelcomeScreenProps) {
  const { t } = useTranslation();
  const { lesson, loading, error } = useSelector(selectLesson);
  // The error goes first, because a failed ban sets it while the class is still in the store.
  // `lesson_title` steps in only for a missing title, not for an empty one.
  const { title, description } = error
    ? describeFailure(error)
    : { title: lesson.title ?? lesson.lesson_title, description: describeClass(lesson) };
  // A class that has ended can show the form and the link together; the button of the form is then
  // disabled.
  return (
    <div className="lesson-welcome">
      <div className="lesson-info">
        <CustomLink to="/">
          <Logo color="currentcolor" />
        </CustomLink>
        {loading ? (
          <Spinner classname="large" />
        ) : (
          <>
            <h1>{title}</h1>
            <p>{description}</p>
          </>
        )}
      </div>
      <div className="lesson-preview" aria-hidden="true">
        <Icon name="person" />
      </div>
      {!loading && !error && lesson.lesson_title && <EnterForm lesson={lesson} fullName={fullName} onEnter={onEnter} />}
      {Boolean(error || lesson.lesson_ended) && (
        <Button
          type="link"
          color="purple"
          tabIndex={0}
          link="/lessons"
          title={t('tutoring.lessons_overview.all_lessons.title')}
        />
      )}
    </div>
  );
}
