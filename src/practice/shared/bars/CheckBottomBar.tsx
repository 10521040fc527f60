import type { MouseEvent } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { BarButton, ManualNextButton, SkipQuestionButton } from './BarButtons.tsx';

interface CheckBottomBarProps {
  handleCheck?: () => void;
  handleDontKnowAnswer?: () => void;
  /**
   * Called only with a learn question, the one case that renders the next button.
   */
  handleManualNext?: () => void;
  /**
   * Passing it is what makes the skip button appear, except with a learn question.
   */
  handleSkipQuestion?: (event: MouseEvent) => void;
  /** Offers "I don't know". */
  dontKnowAnswer?: boolean;
  /** The server has sent a tip, and the answer can be checked again. */
  answerTip?: boolean;
  isLearnQuestion?: boolean;
  isMultipleChoice?: boolean;
  disabled?: boolean;
  loading?: boolean;
}

/** Stands below a question until it is answered. */
export function CheckBottomBar(props: CheckBottomBarProps) {
  const { t } = useTranslation();
  const { handleSkipQuestion, isLearnQuestion, isMultipleChoice } = props;
  // The extra class needs multiple choice and no skip handler. With `dontKnowAnswer` on as well,
  // such a bar holds a single grey button, since the check button is left out.
  return (
    <div className={joinClasses('btn-block', isMultipleChoice && !handleSkipQuestion && 'btn-block-multiple')}>
      <div className="btn-group right notranslate">
        {props.dontKnowAnswer && !isLearnQuestion && (
          <BarButton
            color="grey"
            title={t('exercise.dont_know_btn')}
            dataName="skip"
            isGivingUp
            onClick={props.handleDontKnowAnswer}
          />
        )}
        {handleSkipQuestion && !isLearnQuestion && <SkipQuestionButton handleSkipQuestion={handleSkipQuestion} />}
        {!isMultipleChoice && !isLearnQuestion && (
          <BarButton
            title={props.answerTip ? t('exercise.check_again_btn') : t('exercise.check_btn')}
            dataName="check-btn"
            disabled={props.disabled}
            loading={props.loading}
            onClick={props.handleCheck}
          />
        )}
        {isLearnQuestion && <ManualNextButton isLearnQuestion handleManualNext={props.handleManualNext} />}
      </div>
    </div>
  );
}
