import type { TypoCheckResult, TypoTuple } from './records.ts';

/** The reply that is used when the typo checker fails or is too slow. */
export function buildNoTypoResults(tuples: TypoTuple[]): TypoCheckResult[] {
  return tuples.flatMap(({ input_string, correct_strings }) =>
    correct_strings.map((correct_string) => ({ input_string, correct_string, typo: false })),
  );
}
