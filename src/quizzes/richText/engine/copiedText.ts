import { nanoid } from '@reduxjs/toolkit';
import type Quill from 'quill/core.js';
import { Delta, type Op, type Range } from 'quill/core.js';
import { parseJsonSafely } from '../../../core/text/json.ts';
import type { InlineAnswerData, TableData } from '../../../ui/richText/pageContent/documentFormat.ts';
import { encloseFormula } from '../document/inlineContent.ts';
import { readCopiedTable, writeTableCopy } from '../document/tableCopy.ts';
import type { FieldRules } from '../fieldRules.ts';
import { pickMarks } from './marks.ts';

/** Under this type, what was copied in a field lies on the clipboard whole, beside its plain text. */
export const copiedTextType = 'application/x-written-text';

/** One line end more than was copied. It tells of a last line that was copied whole whether it is a heading or in a list. */
export function writeCopiedText(quill: Quill, { index, length }: Range) {
  const end = index + length;
  const [line, place] = quill.getLine(end);
  const isWhole = place <= length && place + 1 === line?.length();
  const { bold, italic, underline, ...look } = quill.getFormat(end);
  const lineEnd = isWhole ? { header: false, list: false, ...look } : {};
  return JSON.stringify(quill.getContents(index, length).insert('\n', lineEnd).ops);
}

/** For fields that cannot hold more, and for other programs. */
export const writePlainText = ({ ops }: Delta) =>
  ops.map(({ insert = '' }) => (typeof insert === 'string' ? insert : writeEmbed(insert))).join('');

/** Text from other programs. Readers would see the gap between the columns of a spreadsheet as a single space. */
export const readPlainText = (text: string) => text.replace(/\r\n?/g, '\n').replaceAll('\t', ' \u00a0\u00a0 ');

/** What was copied, as far as the field can hold it; undefined when it comes from elsewhere. */
export function readCopiedText(copy: string | undefined, rules: FieldRules): Delta | undefined {
  const ops = parseJsonSafely<Op[]>(copy);
  if (!Array.isArray(ops)) return;
  const text = new Delta();
  for (const { insert = '', attributes } of ops) {
    const marks = pickMarks(attributes);
    if (typeof insert !== 'string') text.insert(renewEmbed(insert, rules) ?? writeEmbed(insert), marks);
    else if (rules.isSingleLine) text.insert(joinLines(insert), marks);
    else text.insert(insert, rules.hasBlocks ? attributes : marks);
  }
  return text;
}

export const joinLines = (text: string) => text.replace(/\s*\n\s*/g, ' ');

type Embed = Record<string, unknown>;

function writeEmbed({ formula, answer }: Embed) {
  if (typeof formula === 'string') return encloseFormula(formula);
  return (answer as InlineAnswerData | undefined)?.answer ?? '';
}

/** As a thing of its own: the original may still be there. Anybody can have put the record on the clipboard. */
function renewEmbed(embed: Embed, { hasBlanks, hasMedia }: FieldRules): Embed | undefined {
  const [kind = '', record] = Object.entries(embed)[0] ?? [];
  switch (kind) {
    case 'formula':
      return { formula: String(record) };
    case 'answer':
      return hasBlanks ? { answer: renew(record) } : undefined;
    case 'table': {
      const table = readCopiedTable(writeTableCopy(record as TableData));
      return hasMedia && table ? { table } : undefined;
    }
    case 'figure':
    case 'video':
    case 'audio':
      return hasMedia ? { [kind]: renew(record) } : undefined;
  }
}

const renew = (record: unknown) => ({ ...(record as object), id: nanoid(10) });
