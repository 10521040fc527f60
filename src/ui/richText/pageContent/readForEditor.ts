import { markFormulas } from '../formulas.ts';
import { sanitizedHtmlProps } from '../sanitiser.ts';
import { CONTENT_CLASSES } from './documentFormat.ts';

/**
 * Stored content in the form that the editor loads: formulas and tables are empty elements, because the editor draws
 * them from their records. Import this only from code that loads on first use: it brings the sanitiser and the
 * typesetter with it.
 */
export function readForEditor(stored: string): string {
  const read = (content: Element) => {
    for (const table of content.querySelectorAll(`.${CONTENT_CLASSES.table}`)) {
      if (table.matches('.empty')) table.remove();
      else table.replaceChildren();
    }
    return markFormulas(content);
  };
  return sanitizedHtmlProps(stored, read).dangerouslySetInnerHTML.__html;
}
