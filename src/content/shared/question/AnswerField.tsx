import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { PlainInput } from '../../../ui/kit/inputs/PlainInput.tsx';
import type { BlankAnswerState } from './checks.ts';
import type { QuestionContentProps } from './QuestionContent.tsx';

interface Props extends QuestionContentProps {
  /** The place of its text in the question. */
  place: number;
  className: string;
  value: string;
  onChange: (text: string) => void;
  placeholder?: string;
  size?: number;
}

const maxLength = 1000;

/** A field for a typed answer, and after the check for its result. */
export function AnswerField(props: Props) {
  const { place, className, value, placeholder, openTypo, answer } = props;
  const { t } = useTranslation();
  const state = props.blanks?.[place];
  const result = getResult(props, place);
  return (
    <PlainInput
      className={joinClasses(className, result, openTypo === place && 'typo')}
      value={(state?.typoCheckerAccepted && state.typoAnswer) || value}
      label={placeholder || t('exercise.fill_in')}
      placeholder={result ? '' : placeholder}
      size={props.size}
      inputLength={maxLength}
      isSetDisabled={props.isHost || props.disabled || props.pressCheck}
      preventPaste={props.preventPaste}
      noBlurWithoutValue
      withoutTypingHelp
      attributes={{ dir: 'auto', enterKeyHint: 'done' }}
      onChange={props.onChange}
      onKeyDown={() => props.handleUserAnswer(answer)}
    />
  );
}

/** Shows after the check, once the learner has decided about typos. */
export function getResult(props: QuestionContentProps, place: number): 'success' | 'error' | undefined {
  const state: BlankAnswerState | undefined = props.blanks?.[place];
  const isShown = (props.pressCheck || props.displayInputResults) && props.openTypo === undefined;
  return state && isShown ? (state.isCorrect ? 'success' : 'error') : undefined;
}
