/*
 * Renders the bar below a player's question for all stages of an answer. `getAnswerPhase` reduces
 * the local result, the verdict in the store and `displayResults` to one phase, which selects the
 * class of the bar and the text for screen readers. The check, success, error and waiting parts
 * are all in the page in every phase; pressing the button is passed on to `handleCheck`.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { randomInt } from '../../core/random.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { CheckBottomBar } from '../../practice/shared/bars/CheckBottomBar.tsx';
import { ErrorBottomBar } from '../../practice/shared/bars/ErrorBottomBar.tsx';
import { SuccessBottomBar } from '../../practice/shared/bars/SuccessBottomBar.tsx';
import { Icon } from '../../ui/kit/base/Icon.tsx';
import { RichText } from '../../ui/richText/RichText.tsx';
import { selectVerdict } from '../room/selectors.ts';
import { useVerdictCheck } from '../room/useVerdictCheck.ts';
import { getAnswerPhase } from './answerPhase.ts';
import '../../practice/shared/bars/bottomBar.css';

interface Props {
  /** What this device makes of the viewer's answer. */
  given?: { isCorrect: boolean };
  displayResults: boolean;
  /** The right answers, as HTML; absent where the question itself shows them. */
  answers?: string[];
  /** Choosing an option answers. */
  hasOptions: boolean;
  isLocked: boolean;
  handleCheck: () => void;
}

/**
 * One class for each phase; `asked` adds none, so the bar keeps its basic look.
 */
const looks = { asked: '', waiting: 'waiting', right: 'success', wrong: 'error' };

/** Below a player's question: the button that answers, a word for those who wait, and the verdict. */
export function BattleBottomBar({ given, displayResults, answers, hasOptions, isLocked, handleCheck }: Props) {
  const { t } = useTranslation();
  const verdict = useSelector(selectVerdict);
  const phase = getAnswerPhase(displayResults, given, verdict);
  // The flag is raised once the results show and there is either no verdict or one that disagrees
  // with this device. If the device found the answer correct but the phase is `wrong`, it is
  // raised; with no local answer and the phase `wrong`, both sides say "not right" and it is not.
  useVerdictCheck(displayResults && (!verdict || (phase === 'right') !== Boolean(given?.isCorrect)));
  // Tests for a number and not for truth, so 0 points still show as `+0`, while missing points
  // leave the text empty.
  const successText = typeof verdict?.points === 'number' ? `+${verdict.points} ${t('general.points')}` : '';
  // One for each question.
  const [number] = useState(() => randomInt(1, 3) as 1 | 2 | 3);
  // The number is kept in state because a fresh one on each render would change the text while the
  // player waits.
  const waitingText = t(`exercise.waiting_label_${number}`);
  return (
    <div className={`bottom-bar ${looks[phase]}`}>
      <CheckBottomBar isMultipleChoice={hasOptions} disabled={isLocked} handleCheck={handleCheck} />
      <SuccessBottomBar successText={successText} />
      <ErrorBottomBar multipleAnswers={!answers} words={answers} />
      <div className="resp resp-waiting fadeInUp">
        <Icon name="timer" />
        <span className="text">{waitingText}</span>
      </div>
      {/* Tells screen readers what shows. */}
      <p role="status" className="visually-hidden">
        {phase === 'waiting' && waitingText}
        {phase === 'right' && `${t('exercise.success_bottom_bar_title')} ${successText}`}
        {phase === 'wrong' && !answers && t('exercise.not_good_answer')}
        {phase === 'wrong' && answers && (
          <>
            {t('exercise.correct_answer_is')} <RichText as="span" html={answers.join(', ')} hasFormulas />
          </>
        )}
      </p>
    </div>
  );
}
