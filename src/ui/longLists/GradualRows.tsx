import { memo, type ReactNode, useMemo } from 'react';
import { useGradualCount } from './useGradualRows.ts';
import './gradualRows.css';

/** Fills a window, and renders without delaying a press, even on slow devices. */
const chunkSize = 20;

interface GradualRowsProps<Row> {
  rows: readonly Row[];
  /** The number of rows in the lists above it, which may fill the window already. */
  rowsAbove?: number;
  /** Of a row with one line, in px. */
  rowHeight: number;
  /** Draws a row. A new function draws all of them anew. */
  children: (row: Row) => ReactNode;
}

/**
 * A list of a thousand rows. First it renders those that are visible; the others follow without blocking the user. They
 * stand in chunks, of which the browser lays out and paints only those in sight; searching the page still finds all.
 */
export function GradualRows<Row>({ rows, rowsAbove = 0, rowHeight, children }: GradualRowsProps<Row>) {
  const chunks = useMemo(() => cut(rows), [rows]);
  const count = useGradualCount(chunks.length, rowsAbove < chunkSize ? 1 : 0, 1);
  return chunks.slice(0, count).map((chunk, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a chunk is a place, whichever rows stand there
    <Chunk key={index} rows={chunk} rowHeight={rowHeight}>
      {children as (row: unknown) => ReactNode}
    </Chunk>
  ));
}

interface ChunkProps {
  rows: readonly unknown[];
  rowHeight: number;
  children: (row: unknown) => ReactNode;
}

const Chunk = memo(function Chunk({ rows, rowHeight, children }: ChunkProps) {
  return (
    <ul className="gradual-rows" style={{ containIntrinsicHeight: `auto ${rows.length * rowHeight}px` }}>
      {rows.map(children)}
    </ul>
  );
});

const cut = <Row,>(rows: readonly Row[]) =>
  Array.from({ length: Math.ceil(rows.length / chunkSize) }, (_, index) =>
    rows.slice(index * chunkSize, (index + 1) * chunkSize),
  );
