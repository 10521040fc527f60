import { sanitizeToStore } from '../../../ui/richText/sanitiser.ts';
import { writeBlockEmbed } from './blockEmbeds.ts';
import { writeInline } from './inlineContent.ts';

/** A line without text, as it is stored. One at the very end belongs to the editor. */
export const emptyLine = '<p><br></p>';

/**
 * Writes what the editor shows as it is stored. It runs with each keystroke, so it remembers the blocks that it has
 * written before.
 */
export function createWriter() {
  let sanitised = new Map<string, string>();
  return (root: Element) => {
    const blocks = writeBlocks(root);
    if (/^<p>(<br>|\u00a0)<\/p>$/.test(blocks.at(-1) ?? '')) blocks.pop();
    const known = sanitised;
    sanitised = new Map(blocks.map((block) => [block, known.get(block) ?? sanitizeToStore(block)]));
    return blocks.map((block) => sanitised.get(block)).join('');
  };
}

function writeBlocks(root: Element) {
  const blocks: string[] = [];
  for (const element of root.children as Iterable<HTMLElement>) {
    if (element.tagName === 'OL') blocks.push(...writeLists(element));
    else if (element.tagName === 'H2') blocks.push(`<h2>${writeInline(element)}</h2>`);
    else if (element.tagName === 'P') blocks.push(`<p>${writeInline(element)}</p>`);
    else blocks.push(writeBlockEmbed(element));
  }
  return blocks;
}

/** In the editor, neighbouring lists of both kinds are one element. */
function writeLists(list: Element) {
  const lists: { tag: string; items: string }[] = [];
  for (const item of list.children as Iterable<HTMLElement>) {
    const tag = item.dataset.list === 'ordered' ? 'ol' : 'ul';
    if (lists.at(-1)?.tag !== tag) lists.push({ tag, items: '' });
    (lists.at(-1) as { items: string }).items += `<li>${writeInline(item)}</li>`;
  }
  return lists.map(({ tag, items }) => `<${tag}>${items}</${tag}>`);
}
