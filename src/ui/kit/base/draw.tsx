/*
 * Mounts a React tree in its own div for one test and removes both when that test ends.
 */
import type { ReactNode } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { onTestFinished } from 'vitest';

/** Draws something for one test; `redraw` gives it new properties. */
export function draw(element: ReactNode) {
  const host = document.body.appendChild(document.createElement('div'));
  const root = createRoot(host);
  // `flushSync` commits before returning, so a test can query `host` on its next line.
  const redraw = (next: ReactNode) => flushSync(() => root.render(next));
  redraw(element);
  onTestFinished(() => {
    root.unmount();
    host.remove();
  });
  return { host, redraw };
}
