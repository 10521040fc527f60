import type { Path } from 'history';
import { isLanguageCode } from '../translation/languageCodes.ts';

/**
 * The address to open in place of one that no page has; undefined when the address is right. This makes one repair at
 * a time: the result may need the next one.
 */
export function repairAddress({ pathname, search, hash }: Path, language: string): string | undefined {
  const [, first = '', second = ''] = pathname.split('/');
  const query = restoreAmpersand(search);
  // A path that begins with two slashes would name another host.
  if (first && query !== search) return pathname + query;

  if (first === 'live') return `/${language}/learn${pathname}${search}`;
  if (first && !isLanguageCode(first)) return `/${language}${pathname}${search}`;
  const rest = pathname.slice(1 + first.length);
  if (first && first !== language) return `/${language}${rest}${search}`;
  if (second === 'live') return `/${language}/learn${rest}${search}`;

  // Links of the first web version name the page behind "#". Two slashes would lead to another host.
  if (/^#\/(?![/\\])/.test(hash)) return hash.slice(1);
  if (!first || /^\/learn\/?$/i.test(rest)) return `/${language}/learn/recent${search}`;
}

/** Turns encoded separators of a query into real ones; an encoded "&" inside a text stays. */
export const restoreAmpersand = (query: string) => query.replace(/%26(?=(?:[^&=%]|%5B|%5D)+=)/gi, '&');

/** The language and the bare path of a page's address; null when the address is not under "/<language>/learn". */
export function splitAddress(pathname: string) {
  const found = /^\/([^/]+)\/learn(\/.*)?$/i.exec(pathname);
  return found && { language: found[1] as string, path: found[2] ?? '/' };
}

/** Whether both name the same record, or the same page without one; title, tab and language may differ. */
export const isSamePage = (one: string, other: string) => namePage(one) === namePage(other);
/** The address of an exam has its kind before its id. */
export const namePage = (pathname: string) =>
  splitAddress(pathname)?.path.match(/^(\/exams)?\/[^/]*(\/[^/]*)?/)?.[0] ?? pathname;
