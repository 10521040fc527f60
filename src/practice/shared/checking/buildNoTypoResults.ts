import type { TypoCheckResult, TypoTuple } from './records.ts';

/** The reply that stands in for a typo checker that fails or is too slow. */
export function buildNoTypoResults(tuples: TypoTuple[]): TypoCheckResult[] {
  return tuples.flatMap(({ input_string, correct_strings }) =>
    correct_strings.map((correct_string) => ({ input_string, correct_string, typo: false })),
  );
}
