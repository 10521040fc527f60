import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

/** These say where an element stands; the class after them is the one that is styled. */
const contexts = ['dark-theme', 'is-iOS', 'is-android', 'keyboard-on', 'hide-scroll'];

/** The first file says what several of them have in common, the second what sets one apart. They load together. */
const inTwoFiles = [
  ...['vorp-btn-primary', 'vorp-btn-answer', 'vorp-btn-social', 'vorp-btn-menu'],
  ...['vorp-textarea-field', 'vorp-dropdown-options', 'vorp-autocomplete-options'],
  ...['more-menu-item', 'menu-shortcut'],
  // The bar shows before its entries and their styles have loaded.
  'sidebar-menu',
];

test('a class belongs to one style file, since styles stay when their page has closed', () => {
  const files = new Map<string, Set<string>>();
  for (const file of readdirSync('src', { recursive: true, encoding: 'utf8' })) {
    // The glyphs are a generated part of the file that imports them.
    if (!file.endsWith('.css') || file.endsWith('glyphs.css')) continue;
    for (const name of listClasses(readFileSync(`src/${file}`, 'utf8')))
      files.set(name, (files.get(name) ?? new Set()).add(file));
  }
  const shared = [...files].filter(([name, { size }]) => size > 1 && !inTwoFiles.includes(name));
  expect(Object.fromEntries(shared.map(([name, places]) => [name, [...places]]))).toEqual({});
});

test('no style asks for ":empty" inside ":has()": Safari does not look again when the element is filled', () => {
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((file) => file.endsWith('.css'));
  expect(files.filter((file) => /:has\((?:[^()]|\([^()]*\))*:empty/.test(readFileSync(`src/${file}`, 'utf8')))).toEqual(
    [],
  );
});

/** The classes with which the rules of a file begin, apart from those inside other rules. */
function listClasses(css: string) {
  const classes: string[] = [];
  const open: string[] = [];
  for (const [, head = '', end] of css.replace(/\/\*.*?\*\//gs, '').matchAll(/([^{};]*)([{};])/g)) {
    if (end === '}') open.pop();
    if (end !== '{') continue;
    if (!head.trim().startsWith('@') && open.every((outer) => outer.startsWith('@')))
      for (const selector of head.replace(/\([^()]*(\([^()]*\)[^()]*)*\)/g, '').split(',')) {
        const names = [...selector.matchAll(/\.([\w-]+)/g)].map(([, name = '']) => name);
        classes.push(...names.filter((name) => !contexts.includes(name)).slice(0, 1));
      }
    open.push(head.trim());
  }
  return classes;
}
