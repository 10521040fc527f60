/*
 * Ends a visit with a title and below it either the rating form or a line of thanks. Two flags
 * decide: showSuccessFeedback in the store, which the popup in the room has set if the answer was
 * given there, and a local one that is set when the form of this page has arrived. Either of them
 * is enough to stop asking.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { getAbsoluteUrl } from '../../../core/addresses/links.ts';
import { Trans, useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Logo } from '../../../ui/pictures/Logo.tsx';
import { selectLesson } from '../reducer.ts';
import { LessonFeedbackForm } from './LessonFeedbackForm.tsx';
import { useFeedback } from './useFeedback.ts';
import './lessonFeedbackScreen.css';

/** Thanks whoever has left the class, and asks how it was unless that has been said in the room. */
export function LessonFeedbackScreen() {
  const { t } = useTranslation();
  const { lesson, showSuccessFeedback } = useSelector(selectLesson);
  // Kept apart from the store's flag, because the thanks differ: an answer sent from here leaves
  // showSuccessFeedback false and gets the `succeed` text.
  const [isSent, setIsSent] = useState(false);
  const handlers = useFeedback(() => setIsSent(true));
  const isAsking = !showSuccessFeedback && !isSent;
  return (
    <div className="lesson-feedback-screen">
      <Logo color="currentcolor" />
      <div className="lesson-feedback">
        <h1>{t('tutoring.feedback_screen.title')}</h1>
        {isAsking && lesson.lesson_title && (
          <p>{t('tutoring.feedback_screen.text', { lesson: lesson.lesson_title })}</p>
        )}
        {isAsking ? (
          <LessonFeedbackForm {...handlers} />
        ) : (
          <p role="status">
            <Trans i18nKey={`tutoring.feedback_screen.${showSuccessFeedback ? 'succeed_feedback' : 'succeed'}`}>
              {/* Loads the overview anew. */}
              {/* biome-ignore lint/a11y/useAnchorContent: its words are in the text */}
              <a href={getAbsoluteUrl('/lessons')} className="inline-link" />
            </Trans>
          </p>
        )}
      </div>
    </div>
  );
}
