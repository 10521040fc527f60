export interface Table {
  [key: string]: string | Table;
}
export interface Values {
  /** Chooses the plural form, and fills `{{count}}`. */
  count?: number;
  /** Chooses a variant. */
  context?: unknown;
  [name: string]: unknown;
}

/** The text of a dotted key. A variant with its plural form comes first, the bare key last; an empty text is a text. */
export function findText(table: Table, language: string, key: string, { count, context }: Values): string | undefined {
  const variant = (typeof context === 'string' && context) || typeof context === 'number' ? `_${context}` : '';
  const form = typeof count === 'number' ? `_${pluralRules(language).select(count)}` : '';
  const path = key.split('.');
  const last = path.pop() as string;
  let group: string | Table | undefined = table;
  for (const part of path) group = typeof group === 'object' ? group[part] : undefined;
  if (typeof group !== 'object') return;
  for (const name of [last + variant + form, last + variant, last + form, last]) {
    const text = group[name];
    if (typeof text === 'string') return text;
  }
}

/** Puts values into their places, as they are. A place without a value stays as it is written. */
export const fillText = (text: string, values: Values) =>
  text.replace(/{{(\w+)}}/g, (place, name) => (name in values ? String(values[name] ?? '') : place));

const rules = new Map<string, Intl.PluralRules>();
function pluralRules(language: string) {
  let known = rules.get(language);
  if (!known) rules.set(language, (known = new Intl.PluralRules(language)));
  return known;
}
