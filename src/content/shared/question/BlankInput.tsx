import { memo } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Tooltip } from '../../../ui/tooltips/Tooltip.tsx';
import type { BlankTuple, QuestionAnswer } from '../../questions/records.ts';
import { AnswerField, type FieldStatus } from './AnswerField.tsx';
import { getAnswerVariants } from './checks.ts';
import { fillBlank } from './givenAnswer.ts';
import type { QuestionContentProps } from './QuestionContent.tsx';

interface Props extends FieldStatus, Pick<QuestionContentProps, 'setAnswer' | 'handleUserAnswer' | 'isHost'> {
  place: number;
  blank: BlankTuple;
  answers: QuestionAnswer[];
  value: string;
  /** The field stands between texts, not within one. */
  isOpen: boolean;
  /** It is the only one, and the bar below tells the right answer. */
  isOnly: boolean;
}

/** One blank. A wrong text gives way to the right one beside it. Only the blank that is typed in is drawn again. */
export const BlankInput = memo(function BlankInput({ place, blank, answers, isOpen, isOnly, isHost, ...props }: Props) {
  const { setAnswer, result } = props;
  const { t } = useTranslation();
  if (result && !result.isCorrect && !isOnly)
    return (
      <span className="blank-result">
        {result.value && <span className="error">{result.value}</span>}
        <span className="correct">{result.typoAnswer ?? result.correctAnswer}</span>
      </span>
    );
  const [hint, , , { answer_id }] = blank;
  const placeholder = isOpen ? t('exercise.fill_in') : (hint ?? '');
  const accepted = getAnswerVariants(answers, answer_id);
  const field = (
    <AnswerField
      {...props}
      className={isOpen ? 'blank-input exercise-next-input' : 'blank-input'}
      placeholder={placeholder}
      size={Math.max(1, ...[placeholder, ...accepted].map(({ length }) => length))}
      onChange={(text) => setAnswer((answer) => fillBlank(answer, place, text))}
      onEnter={() => props.handleUserAnswer()}
    />
  );
  if (!isHost) return field;
  return (
    <Tooltip title={t('exercise.host_tooltip_text')} position="top" arrow distance={20}>
      {field}
    </Tooltip>
  );
});
