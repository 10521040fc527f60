import type { ExerciseAnswerInputProps } from '../parts.ts';
import { AnswerField } from './AnswerField.tsx';
import { AnswerOptions } from './AnswerOptions.tsx';
import './exerciseAnswerInput.css';

/** Where the answer is typed or, for multiple choice, picked. */
export const ExerciseAnswerInput = (props: ExerciseAnswerInputProps) =>
  props.options.length > 0 ? <AnswerOptions {...props} /> : <AnswerField {...props} />;
