import { useState } from 'react';
import { randomInt } from '../../core/random.ts';
import { stripHtmlTags } from '../../core/text/html.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { CheckBottomBar } from '../../practice/shared/bars/CheckBottomBar.tsx';
import { ErrorBottomBar } from '../../practice/shared/bars/ErrorBottomBar.tsx';
import { SuccessBottomBar } from '../../practice/shared/bars/SuccessBottomBar.tsx';
import { Icon } from '../../ui/kit/base/Icon.tsx';
import '../../practice/shared/bars/bottomBar.css';

/** "waiting": the answer is given, and others still think. */
export type AnswerPhase = 'asked' | 'waiting' | 'right' | 'wrong';

interface Props {
  phase: AnswerPhase;
  /** The right answers, as HTML; absent where the question itself shows them. */
  answers?: string[];
  /** What a right answer has earned. */
  successText?: string;
  /** Choosing an option answers. */
  hasOptions: boolean;
  isLocked: boolean;
  handleCheck: () => void;
}

const looks = { asked: '', waiting: 'waiting', right: 'success', wrong: 'error' };

/** Below a player's question: the button that answers, a word for those who wait, and the verdict. */
export function BattleBottomBar({ phase, answers, successText = '', hasOptions, isLocked, handleCheck }: Props) {
  const { t } = useTranslation();
  // One for each question.
  const [number] = useState(() => randomInt(1, 3) as 1 | 2 | 3);
  const waitingText = t(`exercise.waiting_label_${number}`);
  const verdict = {
    asked: '',
    waiting: waitingText,
    right: `${t('exercise.success_bottom_bar_title')} ${successText}`,
    wrong: answers
      ? `${t('exercise.correct_answer_is')} ${stripHtmlTags(answers.join(', '))}`
      : t('exercise.not_good_answer'),
  }[phase];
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
        {verdict}
      </p>
    </div>
  );
}
