/*
 * Runs the error displays in a real browser against the app's own store, and reads from the DOM
 * which parts survive a failure. All tests share one store and one React root, so what a test
 * leaves mounted is still there when the next one renders.
 */
import type { ReactNode } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { clearError, type FailureDisplay, handleError } from '../../../core/failures/errors.ts';
import { createNotification } from '../../../core/failures/toasts.ts';
import { startTexts } from '../../../core/translation/translation.ts';
import { store } from '../../../store.ts';
import en from '../../../texts/enLocale.json';
import { ErrorBoundary } from './ErrorBoundary.tsx';
import { ErrorDisplay } from './ErrorDisplay.tsx';

beforeAll(() => startTexts({ language: 'en', tables: { en: en } }));
beforeEach(() => void store.dispatch(clearError()));

const host = document.body.appendChild(document.createElement('div'));
const root = createRoot(host);
const show = (view: ReactNode) => flushSync(() => root.render(<Provider store={store}>{view}</Provider>));
/**
 * Without `flushSync`, `shown` could read the DOM before React has drawn the failure.
 */
const fail = (type: FailureDisplay) => flushSync(() => store.dispatch(handleError(new Error(), type)));
/** The texts that stand on the page, and where the error view took the place of one. */
const shown = () =>
  [...host.querySelectorAll('p, .blocking-page')].map((part) => (part.matches('p') ? part.textContent : 'failed'));

/**
 * The key makes another name a new inner display, while the outer one stays mounted. From "words"
 * to "results" the count of "content-blocking" displays falls to 0, which clears the held failure,
 * before the new display raises it to 1.
 */
const tab = (name: string) => (
  <ErrorDisplay>
    <p>page</p>
    <ErrorDisplay key={name} errorType="content-blocking">
      <p>{name}</p>
    </ErrorDisplay>
  </ErrorDisplay>
);

// The outer display takes "page-blocking" and drops the inner one with its children, so a single
// "failed" remains.
test.each<[FailureDisplay, (string | null)[]]>([
  ['notification', ['page', 'words']],
  ['ignore', ['page', 'words']],
  ['content-blocking', ['page', 'failed']],
  ['page-blocking', ['failed']],
])('a failure of type "%s" leaves %j', (type, parts) => {
  show(tab('words'));
  fail(type);
  expect(shown()).toEqual(parts);
});

test('the next tab begins without the failure of the last one', () => {
  show(tab('words'));
  fail('content-blocking');
  show(tab('results'));
  expect(shown()).toEqual(['page', 'results']);
});

/**
 * Lives outside React, so that the test can mend the screen without causing a render.
 */
let isBroken = true;
function Screen() {
  if (isBroken) throw new Error('Asked for by the test');
  return <p>home</p>;
}

test('a screen that cannot be drawn is replaced, and drawn anew on the way home', async () => {
  store.dispatch(createNotification({ title: 'Saved' }));
  show(
    <ErrorBoundary>
      <Screen />
    </ErrorBoundary>,
  );
  await expect.element(page.getByText(en['500'].title)).toBeVisible();
  // Has to come before the click: going home draws `Screen` again, and it would throw once more.
  isBroken = false;
  await page.getByText(en['500'].back_to_home).click();
  await expect.poll(shown).toEqual(['home']);
  expect(store.getState().notificationReducer.notifications).toEqual([]);
  expect(location.pathname).toMatch(/\/learn\/(recent)?$/);
});
