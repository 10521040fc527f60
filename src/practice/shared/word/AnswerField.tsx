import { useLayoutEffect, useRef } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { PlainInput } from '../../../ui/kit/inputs/PlainInput.tsx';
import { focusFirstInput } from '../focus.ts';
import './answerField.css';

interface Props {
  answerWord: string;
  setAnswerWord: (text: string) => void;
  /** Enter in the field. The owner then sets `isBlocked` if the answer counts: the field does not lock itself. */
  handleCheckWord: () => void;
  isBlocked: boolean;
  /** Word follows word: a phone's keyboard stays open from one to the next. */
  isOneOfMany?: boolean;
  /** The language that the answer is in. */
  language: { name?: string; code?: string } | undefined;
  maxLength?: number;
}

/** Where a word is typed. */
export function AnswerField(props: Props) {
  const { language, isBlocked, isOneOfMany, maxLength = 1000 } = props;
  const { t } = useTranslation();
  const field = useRef<HTMLDivElement>(null);
  // After a click anywhere typing can go on, unless something else has taken the focus, such as a menu. What is typed as
  // soon as the field shows counts, too.
  useLayoutEffect(() => {
    if (document.activeElement === document.body && !isBlocked) focusFirstInput(field);
  });
  return (
    <div ref={field} className="answer-field">
      <PlainInput
        type="simple"
        color="light-grey"
        label={`${t('exercise.answer_in_dd_title')}: ${language?.name ?? ''}`}
        value={props.answerWord}
        onChange={props.setAnswerWord}
        onKeyDown={props.handleCheckWord}
        isSetDisabled={isBlocked && !isOneOfMany}
        isHeld={isBlocked && isOneOfMany}
        noBlurWithoutValue
        inputLength={maxLength}
        withoutTypingHelp
        attributes={{ lang: language?.code, dir: 'auto', enterKeyHint: isOneOfMany ? 'next' : 'done' }}
      />
    </div>
  );
}
