import { IS_NATIVE } from '../device/native.ts';
import { namePage } from './address.ts';

/** The place of the present entry in the history of the tab, and its address. */
let index = 0;
let address = '';
const readIndex = (): number | undefined => window.history.state?.idx;
const readAddress = () =>
  IS_NATIVE ? window.location.hash.slice(1) : window.location.pathname + window.location.search;
/** An entry can name the page that it shows, where its address does not. */
const readPage = (): string => window.history.state?.usr?.page ?? namePage(readAddress().replace(/\?.*/, ''));

let isOwnMove = false;
/** Goes back as a button of the application does: no open menu or dialog takes that back. */
export function moveBack(steps = 1) {
  isOwnMove = true;
  window.history.go(-steps);
}

let isRefused = () => false;
/**
 * Asks before each move that the user makes with the browser's or the phone's own buttons. Where `judge` says true, the
 * move is taken back and no page hears of it. (`history.block` would also refuse links, and warn when the tab closes.)
 */
export function refuseMoves(judge: () => boolean) {
  isRefused = judge;
  return () => void (isRefused = () => false);
}

let isHeld = false;
/** Back leaves the first page without asking anybody. From now on the same page lies before it, and is passed over. */
export function holdFirstPage() {
  if (isHeld || index > 0) return;
  isHeld = true;
  const { state } = window.history;
  window.history.replaceState({ ...state, idx: index - 1, isCopy: true }, '');
  window.history.pushState(state, '');
}

/** After this time no other move is under way. */
const settledMs = 100;

const over = new Set<string>();
/** What was on these pages has been deleted or left: from now on Back goes past them. The paths are bare: "/lists/5". */
export function markOver(...paths: string[]) {
  for (const path of paths) over.add(path);
}

/**
 * Browsers call listeners of the window in their order, so this comes before whatever follows the history. Returns what
 * notes each entry that has become the present one.
 */
export function watchMoves() {
  let isReturning = false;
  let returning: ReturnType<typeof setTimeout> | undefined;
  /** Whether the move ends before the history hears of it; another one may follow. */
  const redirect = () => {
    const target = readIndex();
    const isOwn = isOwnMove;
    isOwnMove = false;
    if (isReturning) {
      clearTimeout(returning);
      isReturning = target !== index;
      // Pressed twice, on a page that was slow to answer, Back has gone further than was taken back.
      if (isReturning) returning = setTimeout(() => window.history.go(index - (readIndex() ?? index)), settledMs);
      return true;
    }
    if (target === undefined || target === index) return false;
    const isOver = over.has(readPage());
    const isBack = target < index;
    if ((!isOwn && isRefused()) || (isOver && !isBack)) {
      isReturning = true;
      window.history.go(index - target);
      return true;
    }
    const { state } = window.history;
    if (state.isCopy) {
      // Where nothing lies before it, the page stays, and this entry is the present one.
      isHeld = false;
      window.history.replaceState({ ...state, idx: index, isCopy: false }, '', IS_NATIVE ? `#${address}` : address);
      window.history.back();
      return true;
    }
    // After its editor, for example, a page stands in the history twice.
    const isSame = isBack && readAddress() === address;
    if (target > 0 && (isOver || isSame)) {
      moveBack();
      return true;
    }
    // Before the first page there is only the home page.
    if (isOver) window.history.replaceState(window.history.state, '', IS_NATIVE ? '#/' : '/');
    return false;
  };
  window.addEventListener('popstate', (event) => redirect() && event.stopImmediatePropagation());
  // In the phone shell, each move also changes the hash.
  window.addEventListener('hashchange', (event) => {
    if (isReturning || isOwnMove) event.stopImmediatePropagation();
  });
  return () => {
    index = readIndex() ?? 0;
    address = readAddress();
    // A group that was left can be joined again.
    over.delete(readPage());
  };
}
