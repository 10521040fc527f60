import { parseJsonSafely } from '../../../core/text/json.ts';
import type { TableData } from '../../../ui/richText/pageContent/documentFormat.ts';

/** A table as it lies on the clipboard. */
export const writeTableCopy = ({ id, withHeader, body }: TableData) =>
  JSON.stringify({ id, withHeader, body, type: 'table' });

/** The table that was copied, as a new one; undefined for every other text. */
export function readCopiedTable(text: string): TableData | undefined {
  if (!text.startsWith('{')) return;
  const copy = parseJsonSafely<Partial<TableData> & { type?: string }>(text);
  if (copy?.type !== 'table' || !isTable(copy.body)) return;
  return { id: crypto.randomUUID(), withHeader: copy.withHeader === true, body: copy.body };
}

/** Equally long rows of texts. Anybody can have put the text on the clipboard. */
function isTable(body: unknown): body is string[][] {
  if (!Array.isArray(body) || !body.every(Array.isArray)) return false;
  const width: number = body[0]?.length ?? 0;
  return width > 0 && body.every((row) => row.length === width && row.every((cell) => typeof cell === 'string'));
}
