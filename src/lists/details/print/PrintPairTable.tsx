/*
 * Draws an arranged sheet as word pairs, two spans to a row. The same row component prints the
 * headings and the words, and `kind` both names the CSS classes and decides whether there can be
 * headings at all.
 */
import { memo } from 'react';
import type { PrintSheet } from './printSheet.ts';

interface PrintPairTableProps extends PrintSheet {
  title?: string;
  /** A table has headings, cards are cut out. */
  kind: 'table-cell' | 'card-cell';
}

/** The sheet as it comes out of the printer. */
export const PrintPairTable = memo(function PrintPairTable({ title, headings, rows, kind }: PrintPairTableProps) {
  // A list without subjects has no headings, and then the title goes too: the table prints as bare
  // rows.
  const isTable = kind === 'table-cell' && headings.length > 0;
  return (
    <section className={`print-sheet ${kind}s`}>
      {isTable && <h2>{title}</h2>}
      {isTable && <PrintPairRow words={headings} className="print-headings" />}
      {rows.map(({ id, words }) => (
        <PrintPairRow key={id} words={words} className={kind} />
      ))}
    </section>
  );
});

/**
 * The class and the attribute both keep a browser's page translation from replacing the words,
 * which would spoil the pairs.
 */
const PrintPairRow = ({ words: [first, second], className }: { words: readonly string[]; className: string }) => (
  <div className={`${className} notranslate`} translate="no">
    <span>{first}</span>
    <span>{second}</span>
  </div>
);
