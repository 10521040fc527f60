/*
 * Draws link-carrying controls into one shared React root and checks where a click takes the
 * history, or which HTML comes out. Before each test the language is set to English and the
 * history to /en/learn/recent, so a bare path such as /lists/1 has to end up as /en/learn/lists/1.
 * The root is never unmounted: each draw replaces what the one before it left.
 */
import type { ReactNode } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { history } from '../../core/addresses/history.ts';
import { setLocalStorageItem } from '../../core/session/storage.ts';
import { Button } from './Button.tsx';
import { CustomLink } from './CustomLink.tsx';
import { Submenu } from './Submenu.tsx';

const host = document.body.appendChild(document.createElement('div'));
const root = createRoot(host);
/**
 * flushSync makes React commit before this returns, so the next line can click or read the HTML
 * without waiting.
 */
const draw = (element: ReactNode) => flushSync(() => root.render(element));
const click = () => (host.querySelector('a, button, .target') as HTMLElement).click();
beforeEach(() => {
  setLocalStorageItem('selectedLanguage', 'en');
  history.replace('/en/learn/recent');
});

test('a button with a link runs its action and opens the page, unless it is disabled or busy', () => {
  const onClick = vi.fn();
  draw(<Button title="Practise" link="/lists/1" onClick={onClick} disabled />);
  click();
  draw(<Button title="Practise" link="/lists/1" onClick={onClick} loading />);
  click();
  // Covers both clicks above, the disabled and the loading one. The same mock is counted on below,
  // so being called once there means that only the third click ran it.
  expect(onClick).not.toHaveBeenCalled();
  expect(history.location.pathname).toBe('/en/learn/recent');
  draw(<Button title="Practise" link="/lists/1" onClick={onClick} />);
  click();
  expect(onClick).toHaveBeenCalledOnce();
  expect(history.location.pathname).toBe('/en/learn/lists/1');
  expect(host.querySelector('a')?.tabIndex).toBe(-1);
});

test.each([
  ['a page', { to: '/sign-up' }, '<a href="/en/learn/sign-up">x</a>'],
  [
    'an address outside',
    { to: 'https://help.example/a', linkOutside: true },
    '<a href="https://help.example/a" target="_blank" rel="noopener noreferrer">x</a>',
  ],
  ['nothing', {}, '<div>x</div>'],
])('a link to %s', (_title, props, html) => {
  draw(<CustomLink {...props}>x</CustomLink>);
  expect(host.innerHTML).toBe(html);
});

test('the tabs of a page may be named from where it stands', async () => {
  // The link has no leading slash, so it takes the place of the last segment:
  // /en/learn/anna/created becomes /en/learn/anna/folders, and ?sort=new is dropped.
  history.replace('/en/learn/anna/created?sort=new');
  draw(<Submenu menuItems={[{ title: 'Folders', index: 1, link: 'folders' }]} />);
  await page.getByRole('link', { name: 'Folders' }).click();
  expect(history.location).toMatchObject({ pathname: '/en/learn/anna/folders', search: '' });
});
