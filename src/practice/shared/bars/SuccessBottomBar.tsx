/*
 * Shows the success verdict and offers the way to the next question. Multiple choice gets a bar
 * with at most a next button. Other questions get a title, an optional text under it and possibly
 * an explanation button.
 */
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { ExplanationButton, ManualNextButton, type ManualNextProps } from './BarButtons.tsx';

interface SuccessBottomBarProps extends ManualNextProps {
  isMultipleChoice?: boolean;
  isAnswerCorrect?: boolean;
  /** Stands under the title. */
  successText?: string;
  /** The learner moves on, not a timer. */
  stopTimer?: boolean;
  /**
   * Brings the next button even without `stopTimer`, as long as `isAnswerCorrect` is not set.
   */
  isRightAnswer?: boolean;
  autoSpeakAnswer?: boolean;
  /** The next question comes by itself. */
  goToNextTimer?: boolean;
  explanationAvailable?: boolean;
  openQuestionExplanation?: () => void;
}

export function SuccessBottomBar(props: SuccessBottomBarProps) {
  const { t } = useTranslation();
  const { isMultipleChoice, stopTimer, autoSpeakAnswer, successText } = props;
  // With `stopTimer` and `autoSpeakAnswer` both on, the first half is true for multiple choice and
  // false for other questions. Their layout adds `autoSpeakAnswer` again in its own condition.
  const isNextOffered =
    (stopTimer && (isMultipleChoice || !autoSpeakAnswer)) || (props.isRightAnswer && !props.isAnswerCorrect);
  if (isMultipleChoice)
    return (
      <div className="resp resp-bottom-bar-success">
        <div className="btn-group right">{isNextOffered && <ManualNextButton {...props} />}</div>
      </div>
    );
  // In this layout `goToNextTimer` hides the next button, whatever the other flags say.
  return (
    <div className="resp resp-success space-between notranslate fadeInUp">
      <Icon name="correct" />
      <div className="resp-success-info">
        {successText ? (
          <>
            <span className="label">{t('exercise.success_bottom_bar_title')}</span>
            <span className="text">{successText}</span>
          </>
        ) : (
          <span className="text">{t('exercise.success_bottom_bar_title')}</span>
        )}
      </div>
      <div className="btn-group right">
        {props.explanationAvailable && <ExplanationButton openQuestionExplanation={props.openQuestionExplanation} />}
        {(isNextOffered || autoSpeakAnswer) && !props.goToNextTimer && <ManualNextButton {...props} />}
      </div>
    </div>
  );
}
