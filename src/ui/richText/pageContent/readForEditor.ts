import { typesetFormulas } from '../formulas.ts';
import { sanitizedHtmlProps } from '../sanitiser.ts';
import { CONTENT_CLASSES } from './documentFormat.ts';

/**
 * Stored content as the editor loads it: its formulas can be opened again, and tables, which it draws from their
 * records, are empty. Brings sanitiser and typesetter with it, so only what loads on first use may import this file.
 */
export function readForEditor(stored: string): string {
  const read = (content: Element) => {
    for (const table of content.querySelectorAll(`.${CONTENT_CLASSES.table}`)) {
      if (table.matches('.empty')) table.remove();
      else table.replaceChildren();
    }
    return typesetFormulas(content, true);
  };
  return sanitizedHtmlProps(stored, read).dangerouslySetInnerHTML.__html;
}
