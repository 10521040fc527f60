import type { ContentQuestion, Definition, MatchedPair } from '../../questions/records.ts';
import { findDefinition } from './checks.ts';

/** The columns of a matching question. In each row the term keeps its place, and the definitions move. */
export interface Pairing {
  definitions: Definition[];
  /** The rows whose term and definition the learner has matched. */
  pairedRows: number[];
}

/** `matched`: pairs from before the question was opened again. */
export function startPairing(question: ContentQuestion, matched: readonly MatchedPair[] = []): Pairing {
  const pairing: Pairing = { definitions: question.answer_variations ?? [], pairedRows: [] };
  return matched.reduce((former, { answer_id, answer_variation_id }) => {
    const termRow = question.answers.findIndex(({ id }) => id === answer_id);
    const definitionRow = former.definitions.findIndex(({ id }) => id === answer_variation_id);
    return termRow < 0 || definitionRow < 0 ? former : pairSelectedItems(former, termRow, definitionRow);
  }, pairing);
}

/** Brings the chosen definition to its term. Choosing both in a matched row separates them again. */
export function pairSelectedItems(
  { definitions, pairedRows }: Pairing,
  termRow: number,
  definitionRow: number,
): Pairing {
  const others = pairedRows.filter((row) => row !== termRow && row !== definitionRow);
  if (termRow === definitionRow && pairedRows.includes(termRow)) return { definitions, pairedRows: others };
  const swapped = definitions.map((definition, row) => {
    const from = row === termRow ? definitionRow : row === definitionRow ? termRow : row;
    return definitions[from] ?? definition;
  });
  return { definitions: swapped, pairedRows: [...others, termRow] };
}

/** Row by row. */
export function getMatchedPairs(question: ContentQuestion, { definitions, pairedRows }: Pairing): MatchedPair[] {
  return question.answers.flatMap(({ id: answer_id }, row) => {
    const definition = definitions[row];
    if (!definition || !pairedRows.includes(row)) return [];
    // Of two definitions with the same text, nobody can tell which is which.
    const own = findDefinition(question, answer_id);
    return { answer_id, answer_variation_id: own?.answer_text === definition.answer_text ? own.id : definition.id };
  });
}
