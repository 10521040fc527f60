import Block from 'quill/blots/block.js';
import type Quill from 'quill/core.js';
import { writeBlockEmbed } from './blockEmbeds.ts';
import { writeInline } from './inlineContent.ts';

/**
 * Writes what the editor shows as it is stored. Nothing is copied from the page: a line is made of its texts, a block
 * of its record, in which cells are the only HTML; they are sanitised.
 */
export function writeDocument(quill: Quill): string {
  // One empty line is no text, also when it was a list or a heading before everything was deleted.
  if (quill.getLength() === 1) return '';
  let html = '';
  /** The list that the last line belongs to. */
  let list = '';
  for (const line of quill.getLines()) {
    const element = line.domNode as HTMLElement;
    const next = element.tagName === 'LI' ? (element.dataset.list === 'ordered' ? 'ol' : 'ul') : '';
    if (list && next !== list) html += `</${list}>`;
    if (next && next !== list) html += `<${next}>`;
    list = next;
    html += line instanceof Block ? writeLine(line, element) : writeBlockEmbed(element);
  }
  if (list) html += `</${list}>`;
  // The line at the end is there to type in.
  return html.replace(/<p>(<br>|&nbsp;)<\/p>$/, '');
}

/** The library gives a line a new cache whenever it changes; most lines do not change with a keystroke. */
const written = new WeakMap<Block['cache'], string>();

function writeLine({ cache }: Block, element: HTMLElement) {
  const tag = element.tagName.toLowerCase();
  const html = written.get(cache) ?? `<${tag}>${writeInline(element)}</${tag}>`;
  written.set(cache, html);
  return html;
}
