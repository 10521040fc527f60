import { keepDraft, readDraft } from '../../../core/outbox/drafts.ts';
import { isBlankHtml } from './questionText.ts';

/* The server takes only whole pairs of a question. Terms without a definition, and the other way round, stay on the device. */

interface HalfPair {
  term: string;
  definition: string;
  /** Its place among all pairs, the whole ones included. */
  index: number;
}

const nameOf = (questionId: number) => `half pairs of question ${questionId}`;

export function keepHalfPairs(questionId: number, pairs: readonly Omit<HalfPair, 'index'>[]) {
  const halves = pairs.flatMap(({ term, definition }, index) =>
    isBlankHtml(term) === isBlankHtml(definition) ? [] : [{ index, term, definition }],
  );
  keepDraft(nameOf(questionId), halves.length ? halves : undefined);
}

export const readHalfPairs = (questionId: number) => readDraft<HalfPair[]>(nameOf(questionId)) ?? [];
