import { nanoid } from '@reduxjs/toolkit';
import type { InlineAnswerData } from '../../../ui/richText/pageContent/documentFormat.ts';

/** The answer of an open question, as it is edited: `fields` holds the expected text, then the alternatives. */
export interface EditedAnswer {
  fields: AnswerField[];
  isCaseSensitive: boolean;
  isPunctuationSensitive: boolean;
  hint: string;
}
export interface AnswerField {
  key: string;
  text: string;
}
export type AnswerRecord = Partial<InlineAnswerData>;

export const startAnswer = (answer: AnswerRecord = {}): EditedAnswer => ({
  fields: [
    createField(answer.answer ?? ''),
    ...(answer.answer_variations ?? []).map(({ answer_text }) => createField(answer_text)),
  ],
  isCaseSensitive: answer.case_sensitive ?? false,
  isPunctuationSensitive: answer.punctuation_sensitive ?? false,
  hint: answer.hint ?? '',
});

const createField = (text = ''): AnswerField => ({ key: nanoid(), text });

/** While somebody writes, an empty field waits for the next alternative. */
export const addSpareField = (fields: AnswerField[]) => (fields.at(-1)?.text ? [...fields, createField()] : fields);

export const dropSpareField = (fields: AnswerField[]) =>
  fields.length > 1 && isBlank(fields.at(-1)?.text) ? fields.slice(0, -1) : fields;

/** The last text cannot be removed. */
export const canRemoveField = (fields: AnswerField[]) => fields.filter(({ text }) => text !== '').length > 1;

/** The record with what was edited; without a hint field its hint stays as it is. */
export function writeAnswer(record: AnswerRecord, edited: EditedAnswer, withHint: boolean): AnswerRecord {
  const [answer, ...variations] = edited.fields.map(({ text }) => text);
  return {
    ...record,
    answer: answer || null,
    answer_variations: variations.filter((text) => !isBlank(text)).map((answer_text) => ({ answer_text })),
    case_sensitive: edited.isCaseSensitive,
    punctuation_sensitive: edited.isPunctuationSensitive,
    ...(withHint && { hint: edited.hint.trim() || null }),
  };
}

const isBlank = (text = '') => text.trim() === '';
