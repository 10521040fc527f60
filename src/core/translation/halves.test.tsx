/*
 * Tests the loading of texts in halves, with each answer given by hand so that the order of
 * arrival is fixed. The tests share the state of the translation module and build on each other:
 * the second needs the German texts of the first, and the third starts from them too. They must
 * run in this order.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test, vi } from 'vitest';
import { changeLanguage, fetchAllTexts, onLanguageChange, startTexts, t } from './translation.ts';
import { Trans } from './useTranslation.tsx';

const answers = new Map<string, { resolve: (table: object) => void; reject: (failure: Error) => void }>();
/**
 * Each request stays open until a test settles it by its name, such as "de-DE first".
 */
const load = vi.fn(
  (language: string, half: string) =>
    new Promise<object>((resolve, reject) => answers.set(`${language} ${half}`, { resolve, reject })),
);
const arrive = async (name: string, table: object) => {
  answers.get(name)?.resolve(table);
  // A timer runs after the pending promise callbacks, so the new texts are in place when the test
  // goes on.
  await new Promise((resolve) => setTimeout(resolve));
};
const show = () => [t('n.own' as never), t('n.later' as never)].join();

test('the first half of a table shows, and a text that may still arrive is empty', async () => {
  const told = vi.fn();
  const stop = onLanguageChange(told);
  void startTexts({ language: 'de-DE', fallback: 'en-US', load });
  await arrive('de-DE first', { n: { own: 'deutsch' } });
  expect(show()).toBe('deutsch,');
  expect(renderToStaticMarkup(<Trans i18nKey={'n.later' as never} />)).toBe('');
  const isComplete = vi.fn();
  void fetchAllTexts().then(isComplete);
  await arrive('de-DE rest', { n: { later: 'später' } });
  expect(show()).toBe('deutsch,später');
  // Once for the first half, and once more because `n.later` had been asked for before it came.
  expect(told).toHaveBeenCalledTimes(2);
  expect(isComplete).toHaveBeenCalled();
  stop();
});

test('English loads when a text is missing', async () => {
  expect(load).not.toHaveBeenCalledWith('en-US', 'first');
  // Both German halves are there without this key, so asking for it is what starts the English
  // request.
  expect(t('n.only_en' as never)).toBe('');
  await arrive('en-US first', { n: { only_en: 'english' } });
  // Even an empty half has to arrive: only then is English settled and `n.none` shown as its key.
  await arrive('en-US rest', {});
  expect([t('n.only_en' as never), t('n.none' as never)]).toEqual(['english', 'n.none']);
});

test('another language waits for both halves, the last one chosen wins, and a failure changes nothing', async () => {
  const polish = changeLanguage('pl');
  const french = changeLanguage('fr');
  await arrive('fr first', { n: { own: 'français' } });
  expect(show()).toBe('deutsch,später');
  await arrive('fr rest', { n: { later: 'plus tard' } });
  expect(show()).toBe('français,plus tard');
  await arrive('pl first', {});
  await arrive('pl rest', {});
  expect(await Promise.all([polish, french])).toEqual([false, true]);

  const spanish = changeLanguage('es');
  answers.get('es rest')?.reject(new TypeError('No connection'));
  await expect(spanish).rejects.toThrow();
  expect(show()).toBe('français,plus tard');
  // Settles at once because the failure set the wanted language back to French, whose halves are
  // both there.
  await fetchAllTexts();
});
