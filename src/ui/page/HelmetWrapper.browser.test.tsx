/*
 * Mounts one head for the site and beside it one for a page, and reads the result from the
 * document. The steps share one root and build on each other: a page with its own title, one that
 * is not to be indexed, then none, so each must also clear what the last one wrote.
 */
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { Provider } from 'react-redux';
import { beforeAll, expect, test } from 'vitest';
import { history } from '../../core/addresses/history.ts';
import { AVAILABLE_LANGUAGES, FRONTEND_URL } from '../../core/settings.ts';
import { startTexts } from '../../core/translation/translation.ts';
import { store } from '../../store.ts';
import en from '../../texts/enLocale.json';
import { HelmetWrapper } from './HelmetWrapper.tsx';

beforeAll(() => startTexts({ language: 'en', tables: { en: en } }));

/**
 * Stays outside the document, since the wrappers render nothing and write to the head directly.
 */
const root = createRoot(document.createElement('div'));
const meta = (name: string) => document.querySelector(`meta[name=${name}]`)?.getAttribute('content');
const languages = () => [...document.querySelectorAll<HTMLLinkElement>('link[rel=alternate]')];

function show(page?: React.ReactNode) {
  flushSync(() =>
    root.render(
      <Provider store={store}>
        <HelmetWrapper titleContent="Pelmora" description="meta_descriptions.main" />
        {page}
      </Provider>,
    ),
  );
}

test('the page that is shown has its own head, and leaves the one below it as it was', async () => {
  history.push('/en/learn/topics/5/name');
  show(<HelmetWrapper title="titles.topic_details" titleProps={{ topicName: 'Cells' }} prerenderStatusCode="404" />);
  await expect.poll(() => document.title).toBe('practice Cells | Pelmora');
  // The page gives no description, so the one of the site's wrapper remains.
  expect(meta('description')).toBe(en.meta_descriptions.main.replace('{{brandName}}', 'Pelmora'));
  expect(meta('prerender-status-code')).toBe('404');
  expect(languages()).toHaveLength(AVAILABLE_LANGUAGES.length + 1);
  expect(languages()[0]?.hreflang).toBe('nl');
  expect(languages()[0]?.href).toBe(`${FRONTEND_URL}/nl/learn/topics/5/name`);
  expect(languages().at(-1)?.href).toBe(`${FRONTEND_URL}/learn/topics/5/name`);

  // The same component at the same place: React updates the mounted wrapper, whose entry changes
  // without a new mount.
  show(<HelmetWrapper titleContent="Quiz" noIndex />);
  await expect.poll(() => document.title).toBe('Quiz');
  expect(meta('robots')).toBe('noindex');
  expect(languages()).toEqual([]);

  show();
  await expect.poll(() => document.title).toBe('Pelmora');
  expect([meta('robots'), meta('prerender-status-code')]).toEqual([undefined, undefined]);
});
