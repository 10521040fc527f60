import type { MouseEvent } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button, type ButtonProps } from '../../../ui/buttons/Button.tsx';

interface BarButtonProps extends ButtonProps {
  /** It leaves a question without an answer. */
  isGivingUp?: boolean;
}
const doubleClickMs = 300;
let last = { pressedAt: 0, wasGivingUp: false };

/**
 * A button of the bottom bar. It gives up the focus, so that the page handles the next Enter. The second click of a
 * double click does nothing: by then the button belongs to another question or verdict, which nobody has read yet. A slow
 * double click looks like two clicks of somebody in a hurry, so it is only kept from giving up a question.
 */
export function BarButton({ onClick, isGivingUp = false, ...rest }: BarButtonProps) {
  const press = (event: MouseEvent<HTMLElement>) => {
    event.currentTarget.blur();
    const isQuick = event.timeStamp - last.pressedAt < doubleClickMs;
    const isSecondClick = event.detail > 1 && (isQuick || (isGivingUp && !last.wasGivingUp));
    last = { pressedAt: event.timeStamp, wasGivingUp: isGivingUp };
    if (!isSecondClick) onClick?.(event);
  };
  return <Button btnType="button" tabIndex={0} {...rest} onMouseDown={leaveFieldOpen} onClick={press} />;
}

/** A field that is written in again with the next question keeps a phone's keyboard open. */
const leaveFieldOpen = (event: MouseEvent) => {
  if (document.activeElement?.matches('input')) event.preventDefault();
};

export interface ManualNextProps {
  handleManualNext?: () => void;
  /** Records how long the learner has looked at the verdict. */
  storeTimeBetween?: () => void;
  isLearnQuestion?: boolean;
  checkBtnLoading?: boolean;
}

export function ManualNextButton({
  handleManualNext,
  storeTimeBetween,
  isLearnQuestion,
  checkBtnLoading,
}: ManualNextProps) {
  const { t } = useTranslation();
  const goOn = () => {
    storeTimeBetween?.();
    handleManualNext?.();
  };
  return (
    <BarButton
      title={isLearnQuestion ? t('exercise.next_question_btn') : t('exercise.manual_next_btn')}
      dataName="next"
      loading={checkBtnLoading}
      onClick={goOn}
    />
  );
}

export function SkipQuestionButton({ handleSkipQuestion }: { handleSkipQuestion: (event: MouseEvent) => void }) {
  const { t } = useTranslation();
  return (
    <BarButton
      color="grey"
      title={t('exercise.skip_question_btn')}
      dataName="skip-question"
      isGivingUp
      onClick={handleSkipQuestion}
    />
  );
}

export function ExplanationButton({
  openQuestionExplanation,
  iconName,
}: {
  openQuestionExplanation?: () => void;
  iconName?: string;
}) {
  const { t } = useTranslation();
  return (
    <BarButton
      color="grey"
      title={t('exercise.explanation_btn')}
      iconName={iconName}
      dataName="explanation"
      onClick={openQuestionExplanation}
    />
  );
}
