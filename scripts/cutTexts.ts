import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Plugin } from 'vite';
import { listFirstFiles } from './firstFiles.ts';

interface Texts {
  [key: string]: string | Texts;
}

/**
 * Cuts each table of texts into two halves: `nlLocale.json?first` holds the texts whose keys stand in the code of the
 * first screens, `nlLocale.json?rest` all others.
 */
export function cutTexts(): Plugin {
  return {
    name: 'cut-texts',
    enforce: 'pre',
    load(id) {
      const [, file, half] = /^(.+\/texts\/\w[\w-]*\.json)\?(first|rest)$/.exec(id) ?? [];
      if (!file) return;
      const isFirst = findFirstKeys(join(file, '../..'));
      const pick = (texts: Texts, path: string): Texts =>
        Object.fromEntries(
          Object.entries(texts).flatMap(([name, text]): [string, string | Texts][] => {
            const key = path + name;
            if (typeof text === 'string') return isFirst(key) === (half === 'first') ? [[name, text]] : [];
            const group = pick(text, `${key}.`);
            return Object.keys(group).length ? [[name, group]] : [];
          }),
        );
      return {
        code: `export default ${JSON.stringify(pick(JSON.parse(readFileSync(file, 'utf8')), ''))}`,
        moduleType: 'js',
      };
    },
  };
}

/** Tells the keys that the first screens ask for, with all their variants and plural forms. */
function findFirstKeys(source: string) {
  const code = [...listFirstFiles(join(source, 'main.tsx'))].map((file) => readFileSync(file, 'utf8'));
  const whole = new Set<string>();
  /** Of a key that is built from parts, only the beginning is known. */
  const beginnings: string[] = [];
  for (const [, key = '', end] of code.join('\n').matchAll(/['"`]([a-z0-9]\w*\.[\w.]*)(['"`]|\$\{)/g))
    if (end === '${' || /[._]$/.test(key)) beginnings.push(key);
    else whole.add(key);
  return (key: string) => {
    const stems = key.split('_').map((_part, index, parts) => parts.slice(0, index + 1).join('_'));
    return stems.some((stem) => whole.has(stem)) || beginnings.some((beginning) => key.startsWith(beginning));
  };
}
