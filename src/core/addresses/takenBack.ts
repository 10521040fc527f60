let isOwnMove = false;
let isRefused = () => false;
/** The place of the present entry in the history of the tab. */
let index: number | undefined;
const readIndex = (): number | undefined => window.history.state?.idx;

/** Goes back as a button of the application does: nothing takes that back. */
export function moveBack(steps = 1) {
  isOwnMove = true;
  window.history.go(-steps);
}

/**
 * Asks before each move that the user makes with the browser's or the phone's own buttons. Where `judge` says true, the
 * move is taken back and no page hears of it. (`history.block` would also refuse links, and warn when the tab closes.)
 */
export function refuseMoves(judge: () => boolean) {
  isRefused = judge;
  return () => void (isRefused = () => false);
}

/** Browsers call listeners of the window in their order, so this comes before whatever follows the history. */
export function watchMoves() {
  let isReturning = false;
  window.addEventListener('popstate', (event) => {
    const target = readIndex();
    const isOwn = isOwnMove;
    isOwnMove = false;
    if (isReturning) isReturning = target !== index;
    else if (isOwn || target === undefined || index === undefined || target === index || !isRefused()) return;
    else {
      isReturning = true;
      window.history.go(index - target);
    }
    event.stopImmediatePropagation();
  });
  // In the phone shell, each move also changes the hash.
  window.addEventListener('hashchange', (event) => {
    if (isReturning) event.stopImmediatePropagation();
  });
  return () => void (index = readIndex());
}
