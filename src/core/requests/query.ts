/*
 * Turns records into query strings and back. Both directions walk nested values by recursion:
 * `add` lengthens the name at each level, and `place` uses up one key at each level.
 */
import { encodeText } from '../text/encodeText.ts';

type QueryValue = string | QueryValue[] | { [key: string]: QueryValue };
export type Query = Record<string, QueryValue>;

/** Writes lists and nested records in bracket form: `ids[]=1&ids[]=2&key[sub]=value`. */
export function bracketQuery(data: Record<string, unknown>): string {
  const pairs: string[] = [];
  const add = (name: string, value: unknown): void => {
    // Leaves no trace, in lists too: `[1, null, 2]` comes back with two items.
    if (value === undefined || value === null) return;
    // Has to come before the test for objects. A date has no entries of its own and would vanish.
    if (value instanceof Date) pairs.push(`${name}=${encode(value.toISOString())}`);
    else if (Array.isArray(value)) for (const item of value) add(`${name}[]`, item);
    else if (typeof value === 'object')
      for (const [key, item] of Object.entries(value)) add(`${name}[${encode(key)}]`, item);
    else pairs.push(`${name}=${encode(String(value))}`);
  };
  for (const [name, value] of Object.entries(data)) add(encode(name), value);
  return pairs.join('&');
}

/** Reads what `bracketQuery` writes. A name that occurs several times is a list too. */
export function parseQuery(search: string): Query {
  // Without a prototype, a name such as `constructor` finds no inherited value that would count as
  // present.
  const query: Query = Object.create(null);
  for (const [name, value] of new URLSearchParams(search)) {
    const [, first = name, rest = ''] = /^([^[]+)((?:\[[^\]]*\])+)$/.exec(name) ?? [];
    const keys = [first, ...[...rest.matchAll(/\[([^\]]*)\]/g)].map(([, key]) => key as string)];
    place(query, keys, value);
  }
  return { ...query };
}

function place(record: Query, [key = '', ...deeper]: string[], value: string) {
  const present = record[key];
  // `a=1&a=2` gives `['1', '2']`, while a single `a=1` stays a string.
  if (deeper.length === 0) record[key] = present === undefined ? value : [present, value].flat();
  else if (deeper[0] === '') record[key] = [present ?? [], value].flat();
  else {
    // A string or list under the same key gives way: `a=1&a[b]=2` ends as `{ b: '2' }`.
    const inner = typeof present === 'object' && !Array.isArray(present) ? present : Object.create(null);
    record[key] = inner;
    place(inner, deeper, value);
  }
}

const encode = (text: string) =>
  encodeText(text).replace(/[!'()*]/g, (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`);
