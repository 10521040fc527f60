import { useCallback, useState } from 'react';
import { isSamePage } from './address.ts';
import { history } from './history.ts';

/**
 * What a page wants back when somebody returns to it: the place in it, what was unfolded, that the filters were
 * cleared. It lies beside the address in the entry of the browser's history, and so outlives a reload too.
 */
type Kept = Readonly<Record<string, unknown>>;

const readKept = (): Kept => globalThis.window?.history.state?.kept ?? {};

let kept = readKept();
let { pathname } = history.location;
let writing: ReturnType<typeof setTimeout> | undefined;

export const getKept = (name: string) => kept[name];

/** Remembers it for the present entry. */
export function keep(name: string, value: unknown) {
  if (kept[name] === value) return;
  kept = { ...kept, [name]: value };
  // An iPhone allows a hundred changes in ten seconds, and scrolling makes more.
  writing ??= setTimeout(writeKept, 200);
}

let measure = () => {};
/** For what is known only by looking at the page. */
export const beforeWriting = (look: () => void) => void (measure = look);

/** Before the entry is left: it can be changed only while it is the present one. */
export function writeKept() {
  measure();
  if (writing === undefined) return;
  clearTimeout(writing);
  writing = undefined;
  write();
}
const write = () => window.history.replaceState({ ...window.history.state, kept }, '');

/** For a page that begins anew. */
export function forgetKept() {
  kept = {};
  write();
}

// Without a window there are only rules to test.
if (typeof window !== 'undefined') {
  history.listen(({ action }) => {
    clearTimeout(writing);
    writing = undefined;
    const former = pathname;
    ({ pathname } = history.location);
    if (action !== 'REPLACE') kept = readKept();
    // A page that completes its address or writes its filters there stays the same.
    else if (isSamePage(pathname, former)) write();
    else kept = {};
  });
  window.addEventListener('pagehide', writeKept);
}

/** A state that is as it was left when somebody comes back to the page. The name is the page's own; without one it is lost. */
export function useKept<T>(name: string | undefined, initial: T) {
  const [value, setValue] = useState(() => ((name && getKept(name)) as T | undefined) ?? initial);
  const change = useCallback(
    (next: T) => {
      if (name) keep(name, next);
      setValue(() => next);
    },
    [name],
  );
  return [value, change] as const;
}
