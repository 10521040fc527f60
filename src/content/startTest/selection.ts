import type { Paragraph } from '../records.ts';

/** A paragraph has questions for a test unless the server says otherwise. */
export const getOfferedParagraphs = (paragraphs: readonly Paragraph[]) =>
  paragraphs.filter(({ has_tests }) => has_tests !== false);

/** All of them; in a second test those that need more work. */
export const getDefaultSelection = (paragraphs: readonly Paragraph[], isRetest: boolean): ReadonlySet<number> =>
  new Set(
    getOfferedParagraphs(paragraphs)
      .filter(({ recommended }) => !isRetest || recommended)
      .map(({ id }) => id),
  );

export const estimateSeconds = (paragraphs: readonly Paragraph[], isShort: boolean) =>
  paragraphs.reduce((sum, { time_estimates_in_seconds: estimates }) => {
    return sum + ((isShort ? estimates?.short : estimates?.full) ?? 0);
  }, 0);
