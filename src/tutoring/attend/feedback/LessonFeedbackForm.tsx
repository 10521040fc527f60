/*
 * Asks for stars and shows the message field and the submit button only after a first choice. That
 * first choice is reported at once through onChooseRate, and the complete feedback later through
 * onSubmit, so the parent hears of a rating even if the form is never sent.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Field, type FieldProps, Form } from '../../../ui/forms/Form.tsx';
import { renderTextareaField } from '../../../ui/forms/TextFields.tsx';
import { selectLesson } from '../reducer.ts';
import { StarRating } from './StarRating.tsx';
import './lessonFeedbackForm.css';

const LESSON_FEEDBACK_FORM = 'feedbackForm';

export interface FeedbackHandlers {
  /** Called with the first choice of stars, "1" to "5". */
  onChooseRate: (rating: string) => void;
  /**
   * `message` is left out when nothing was written, not passed as an empty string.
   */
  onSubmit: (feedback: { rating: string; message?: string }) => void;
}

/** How the class was: stars, and then why. */
export function LessonFeedbackForm({ onChooseRate, onSubmit }: FeedbackHandlers) {
  const { t } = useTranslation();
  const { tutor } = useSelector(selectLesson).lesson;
  const [isRated, setIsRated] = useState(false);
  const rate = (rating: unknown) => {
    // Later changes of the stars are not reported. Choosing 3 and then 5 calls onChooseRate once,
    // with "3"; onSubmit reads its rating from the form's values instead.
    if (isRated) return;
    setIsRated(true);
    onChooseRate(String(rating));
  };
  const question = t(`tutoring.feedback_screen.${tutor ? 'tutor' : 'student'}_question`);
  return (
    <Form
      name={LESSON_FEEDBACK_FORM}
      className="feedback-form"
      onSubmit={({ rating, message }) =>
        onSubmit({ rating: String(rating), ...(message ? { message: String(message) } : undefined) })
      }
    >
      <Field name="rating" component={renderStars} question={question} onChange={rate} />
      {isRated && (
        <>
          <Field
            name="message"
            component={renderTextareaField}
            label={t('tutoring.feedback_screen.placeholder')}
            floatingLabel
            disabledError
            color="grey"
            rows={5}
          />
          <Button color="green" btnType="submit" tabIndex={0} title={t('tutoring.feedback_screen.btn')} />
        </>
      )}
    </Form>
  );
}

/**
 * Stands outside the component to stay the same function on every render. An empty value ''
 * reaches StarRating as 0.
 */
const renderStars = ({ input, question }: FieldProps & { question: string }) => (
  <StarRating question={question} value={Number(input.value)} onChange={input.onChange} />
);
