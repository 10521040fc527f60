/*
 * Shows the options if there are any, else a field for typing, and hands all its props on to
 * either.
 */
import { AnswerField } from '../../shared/word/AnswerField.tsx';
import type { ExerciseAnswerInputProps } from '../parts.ts';
import { AnswerOptions } from './AnswerOptions.tsx';

/** Where the answer is typed or, for multiple choice, picked. */
export function ExerciseAnswerInput(props: ExerciseAnswerInputProps) {
  const { languages, currentItem } = props;
  if (props.options.length > 0) return <AnswerOptions {...props} />;
  // Stays undefined if the list has no entry for the locale of the answer.
  const language = languages.find(({ locale }) => locale === currentItem.answer_locale);
  return <AnswerField {...props} language={language} isOneOfMany />;
}
