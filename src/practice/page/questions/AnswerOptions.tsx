/*
 * Turns the answer options into buttons in the same order, so that the index a button reports
 * finds its option again; an index without an option is ignored.
 */
import { OptionButtons } from '../../shared/options/OptionButtons.tsx';
import type { ExerciseAnswerInputProps } from '../parts.ts';

export const AnswerOptions = ({ options, pickOption, isBlocked }: ExerciseAnswerInputProps) => (
  <OptionButtons
    options={options.map(({ word_id, label, mark }) => ({
      id: word_id,
      label,
      mark,
      className: `notranslate ${word_id}`,
    }))}
    isBlocked={isBlocked}
    pick={(index) => options[index] && pickOption(options[index])}
  />
);
