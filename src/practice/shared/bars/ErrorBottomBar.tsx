/*
 * Shows the verdict on a wrong answer and the ways to go on from it. The two buttons that both
 * layouts share are prepared first. Multiple choice then gets a bar with nothing but those
 * buttons, while other questions also get the correct answer, a possible explanation and a
 * countdown. The flags from the parent decide what appears, and no state is kept here.
 */
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { RichText } from '../../../ui/richText/RichText.tsx';
import { BarButton, ExplanationButton, ManualNextButton, type ManualNextProps } from './BarButtons.tsx';
import { Countdown } from './Countdown.tsx';

interface ErrorBottomBarProps extends ManualNextProps {
  /** The correct answer, as HTML. */
  word?: string;
  /** All correct answers, in place of `word`. */
  words?: string[];
  /** The question has several answers, which are marked where they stand. */
  multipleAnswers?: boolean;
  isMultipleChoice?: boolean;
  /** The learner moves on, not a timer. */
  stopTimer?: boolean;
  /** Offers "Count as correct". */
  isRightAnswer?: boolean;
  handleIsRightAnswer?: () => void;
  autoSpeakAnswer?: boolean;
  /** The next question comes by itself, after `timeToNext` ms in all. */
  goToNextTimer?: boolean;
  /**
   * Sets only the length of the countdown line; the step to the next question is not started here.
   */
  timeToNext?: number;
  explanationAvailable?: boolean;
  /**
   * Used for the ordinary explanation only, as the AI tutor's button brings its own icon.
   */
  explanationIcon?: string;
  openQuestionExplanation?: () => void;
  /** Asks the AI tutor for the explanation. */
  aiChatExplanation?: () => void;
}

export function ErrorBottomBar(props: ErrorBottomBarProps) {
  const { t } = useTranslation();
  const { isMultipleChoice, stopTimer, isRightAnswer, autoSpeakAnswer, timeToNext, aiChatExplanation } = props;
  // Gates the whole button group: with none of these three set, an available explanation is not
  // offered either.
  const hasButtons = stopTimer || isRightAnswer || autoSpeakAnswer;
  // Locked by `checkBtnLoading`, the same flag that puts the next button in its loading state.
  const rightAnswerButton = isRightAnswer && (
    <BarButton
      color="grey"
      title={t('exercise.right_answer_btn')}
      dataName="right_answer"
      disabled={props.checkBtnLoading}
      onClick={props.handleIsRightAnswer}
    />
  );
  // All props can be spread because ManualNextButton picks out its own four and ignores the rest.
  const nextButton = !props.goToNextTimer && <ManualNextButton {...props} />;
  // With `isRightAnswer` and `goToNextTimer` both on, the group holds just the button that counts
  // the answer as correct.
  if (isMultipleChoice)
    return (
      <div className="resp resp-bottom-bar-error">
        {hasButtons && (
          <div className="btn-group right">
            {rightAnswerButton}
            {nextButton}
          </div>
        )}
      </div>
    );
  // The countdown needs both `stopTimer` and `isRightAnswer` off, since either one leaves the next
  // step to the learner. For the answer, `words` goes before `word`: "car" and "automobile" are
  // shown as "car, automobile".
  return (
    <div className="resp resp-error space-between fadeInUp">
      {!stopTimer && !isRightAnswer && timeToNext && <Countdown ms={timeToNext} />}
      <Icon name="incorrect" />
      <div className="resp-error-info notranslate">
        {props.multipleAnswers ? (
          <span className="text">{t('exercise.not_good_answer')}</span>
        ) : (
          <>
            <span className="label">{t('exercise.correct_answer_is')}</span>
            <RichText as="span" className="text" html={props.words?.join(', ') ?? props.word} hasFormulas />
          </>
        )}
      </div>
      {hasButtons && (
        <div className="btn-group right">
          {rightAnswerButton}
          {aiChatExplanation ? (
            <ExplanationButton openQuestionExplanation={aiChatExplanation} iconName="icon-ai" />
          ) : (
            props.explanationAvailable && (
              <ExplanationButton
                openQuestionExplanation={props.openQuestionExplanation}
                iconName={props.explanationIcon}
              />
            )
          )}
          {nextButton}
        </div>
      )}
    </div>
  );
}
