import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Tooltip } from '../../../ui/tooltips/Tooltip.tsx';
import type { BlankTuple } from '../../questions/records.ts';
import { AnswerField, getResult } from './AnswerField.tsx';
import { getAnswerVariants } from './checks.ts';
import type { QuestionContentProps } from './QuestionContent.tsx';

interface Props extends QuestionContentProps {
  place: number;
  blank: BlankTuple;
  /** The field stands between texts, not within one. */
  isOpen: boolean;
  isOnly: boolean;
}

/** One blank. A wrong text gives way to the right one beside it. */
export function BlankInput({ blank, isOpen, isOnly, ...props }: Props) {
  const { place, answer, setAnswer, isHost, blanks, currentItem } = props;
  const { t } = useTranslation();
  // The bar below gives the right answer to an open question with one field.
  if (getResult(props, place) === 'error' && !(isOpen && isOnly))
    return (
      <span className="blank-result">
        <span className="error">{blanks?.[place]?.value}</span>
        <span className="correct">{blanks?.[place]?.typoAnswer ?? blanks?.[place]?.correctAnswer}</span>
      </span>
    );
  const [hint, , , { answer_id }] = blank;
  const placeholder = isOpen ? t('exercise.fill_in') : (hint ?? '');
  const accepted = getAnswerVariants(currentItem.answers, answer_id);
  const write = (text: string) => {
    const { [place]: _former, ...others } = answer.preparedMultipleAnswers;
    setAnswer({ preparedMultipleAnswers: text ? { ...others, [place]: text } : others });
  };
  return (
    <Tooltip title={t('exercise.host_tooltip_text')} position="top" arrow distance={20} disabled={!isHost}>
      <AnswerField
        {...props}
        className={isOpen ? 'blank-input exercise-next-input' : 'blank-input'}
        value={answer.preparedMultipleAnswers[place] ?? ''}
        placeholder={placeholder}
        size={Math.max(1, ...[placeholder, ...accepted].map(({ length }) => length))}
        onChange={write}
      />
    </Tooltip>
  );
}
