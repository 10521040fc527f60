import type Quill from 'quill/core.js';
import { Delta } from 'quill/core.js';
import type { EmbedBlock } from '../embeds.ts';
import { pickMarks } from './marks.ts';

/** Puts it where the cursor last was, or in the place of what it replaces. */
export function addEmbedBlock(quill: Quill, embed: EmbedBlock) {
  const isReplaced = findReplaced(embed);
  if (isReplaced) replace(quill, embed, isReplaced);
  else if (embed.kind === 'formula' || embed.kind === 'answer') addToLine(quill, embed);
  else addBlock(quill, embed);
}

type Found = Record<string, unknown>;

function findReplaced(embed: EmbedBlock): ((found: Found) => boolean) | undefined {
  const hasId = (record: unknown, id: string | number) => String((record as { id?: unknown })?.id) === String(id);
  switch (embed.kind) {
    case 'formula':
      return embed.old ? ({ formula }) => formula === embed.old : undefined;
    case 'answer':
      return embed.old ? ({ answer }) => hasId(answer, embed.data.id) : undefined;
    case 'audio': {
      const { old } = embed;
      return old ? ({ audio }) => hasId(audio, old.id) : undefined;
    }
    default:
      return undefined;
  }
}

function replace(quill: Quill, embed: EmbedBlock, isReplaced: (found: Found) => boolean) {
  const change = new Delta();
  for (const { insert, attributes } of quill.getContents().ops) {
    if (typeof insert === 'string') change.retain(insert.length);
    else if (insert && isReplaced(insert)) change.insert({ [embed.kind]: embed.data }, attributes).delete(1);
    else change.retain(1);
  }
  quill.updateContents(change.chop(), 'user');
}

/** The space behind it lets the cursor stand there in every browser; the next letter comes before the space. */
function addToLine(quill: Quill, { kind, data }: EmbedBlock) {
  const { index } = quill.selection.savedRange;
  const attributes = pickMarks(quill.getFormat(index));
  const added = new Delta().insert({ [kind]: data }, attributes).insert('\u00a0', attributes);
  quill.updateContents(new Delta().retain(index).concat(added), 'user');
  quill.setSelection(index + 1, 'silent');
}

function addBlock(quill: Quill, { kind, data }: EmbedBlock) {
  const { index } = quill.selection.savedRange;
  quill.insertEmbed(index, kind, data, 'user');
  // Inside a line it stands one further, since the line has been split.
  const [inserted] = quill.getContents(index, 1).ops;
  const next = index + (typeof inserted?.insert === 'string' ? 2 : 1);
  // An empty line below it is for new text, not for what the line above was.
  if (quill.getText(next, 1) === '\n') quill.formatLine(next, 1, { header: false, list: false }, 'user');
  quill.setSelection(next, 0, 'silent');
}
