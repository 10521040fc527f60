import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { PlainInput } from '../../../ui/kit/inputs/PlainInput.tsx';
import type { BlankAnswerState } from './checks.ts';
import type { QuestionContentProps } from './QuestionContent.tsx';

/** What a field shows beside its text. */
export interface FieldStatus {
  isLocked: boolean;
  /** The learner decides about its typo now. */
  isTypo: boolean;
  /** The judged text. It shows after the check, once all typos are decided. */
  result?: BlankAnswerState;
  /** The text without the typo that the learner has accepted. */
  correctedText?: string;
  preventPaste?: boolean;
}

export function getFieldStatus(props: QuestionContentProps, place: number): FieldStatus {
  const isJudged = (props.pressCheck || props.displayInputResults) && props.openTypo === undefined;
  const state = props.blanks?.[place];
  return {
    isLocked: Boolean(props.pressCheck || props.disabled || props.isHost),
    isTypo: props.openTypo === place,
    result: isJudged ? state : undefined,
    correctedText: state?.typoCheckerAccepted ? state.typoAnswer : undefined,
    preventPaste: props.preventPaste,
  };
}

interface Props extends FieldStatus {
  className: string;
  value: string;
  placeholder: string;
  size?: number;
  onChange: (text: string) => void;
  onEnter: () => void;
}

const maxLength = 1000;

/** A field for a typed answer, and after the check for its result. */
export function AnswerField({ className, value, placeholder, size, isLocked, isTypo, result, ...props }: Props) {
  const { t } = useTranslation();
  return (
    <PlainInput
      className={joinClasses(className, result && (result.isCorrect ? 'success' : 'error'), isTypo && 'typo')}
      value={props.correctedText || value}
      label={placeholder || t('exercise.fill_in')}
      placeholder={result ? '' : placeholder}
      size={size}
      inputLength={maxLength}
      disabled={isLocked}
      preventPaste={props.preventPaste}
      noBlurWithoutValue
      withoutTypingHelp
      attributes={fieldAttributes}
      onChange={props.onChange}
      onKeyDown={props.onEnter}
    />
  );
}
const fieldAttributes = { dir: 'auto', enterKeyHint: 'done' } as const;
