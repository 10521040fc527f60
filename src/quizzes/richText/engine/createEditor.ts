import Quill from 'quill/core.js';
import { readForEditor } from '../../../ui/richText/pageContent/readForEditor.ts';
import type { FieldRules } from '../fieldRules.ts';
import { formats } from './formats.ts';
import { PlainTextClipboard } from './PlainTextClipboard.ts';

Quill.register({ 'modules/clipboard': PlainTextClipboard }, true);
for (const [name, format] of Object.entries(formats)) Quill.register(`formats/${name}`, format, true);

/** What the library does on keys and cannot be stored: indents and tabs. */
const bindings = {
  indent: null,
  outdent: null,
  tab: null,
  'remove tab': null,
};
/** Without the library's check lists, which cannot be stored either. */
const listBinding = { prefix: /^\s*?(\d+\.|-|\*)$/ };

/** The editor library with the rules of this application's texts, showing a stored one. */
export function createEditor(place: HTMLElement, stored: string, placeholder: string, rules: FieldRules) {
  const quill = new Quill(place, {
    // Anything else in a text is dropped, also what the library itself would add.
    formats: Object.keys(formats),
    placeholder,
    modules: {
      keyboard: { bindings: { ...bindings, 'list autofill': rules.hasBlocks ? listBinding : null } },
      clipboard: rules,
    },
  });
  // The author sees what readers will see.
  quill.root.classList.add('wysiwyg-content');
  quill.root.role = 'textbox';
  quill.root.ariaMultiLine = String(!rules.isSingleLine);
  quill.root.ariaLabel = placeholder;
  load(quill, stored);
  return quill;
}

function load(quill: Quill, stored: string) {
  const html = readForEditor(stored);
  const contents = (quill.clipboard as PlainTextClipboard).read(html);
  const last = contents.ops.at(-1)?.insert;
  const endsInLine = typeof last === 'string' && last.endsWith('\n');
  // The editor always ends in a line to type in. When that one is empty, it is not stored.
  if (!endsInLine || /.<p>(<br>|&nbsp;)<\/p>$/s.test(html)) contents.insert('\n');
  quill.setContents(contents, 'silent');
  quill.history.clear();
}
