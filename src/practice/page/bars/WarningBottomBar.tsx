/*
 * Shows the correct answer once the learner has given up on a question, with a countdown or a
 * "Next" button depending on the timer. For multiple choice just the button is left.
 */
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { ManualNextButton, type ManualNextProps } from '../../shared/bars/BarButtons.tsx';
import { Countdown } from '../../shared/bars/Countdown.tsx';

interface Props extends ManualNextProps {
  /** The correct answer. */
  word: string;
  isMultipleChoice: boolean;
  stopTimer?: boolean;
  autoSpeakAnswer?: boolean;
  /** The next question comes by itself, after `timeToNext` ms in all. */
  warningTimer: boolean;
  timeToNext: number;
}

/** After "I don't know". */
export function WarningBottomBar(props: Props) {
  const { t } = useTranslation();
  const { stopTimer } = props;
  // With the timer running and no spoken answer there is no button. With a spoken answer it is
  // offered until `warningTimer` turns true, when the move comes by itself.
  const isNextOffered = (stopTimer || props.autoSpeakAnswer) && !props.warningTimer;
  const nextButton = isNextOffered && <ManualNextButton {...props} />;
  // The answer is left out here because `describeOptions` marks it among the options, and
  // `ExerciseBottomBar` draws the countdown.
  if (props.isMultipleChoice)
    return (
      <div className="resp resp-bottom-bar-warning">
        <div className="btn-group right">{nextButton}</div>
      </div>
    );
  return (
    <div className="resp resp-warning space-between">
      {!stopTimer && <Countdown ms={props.timeToNext} className="warning" />}
      <Icon name="warning" />
      <div className="resp-warning-info notranslate">
        <span className="label">{t('exercise.warning_bottom_bar_title')}</span>
        <span className="text">{props.word}</span>
      </div>
      <div className="btn-group right">{nextButton}</div>
    </div>
  );
}
