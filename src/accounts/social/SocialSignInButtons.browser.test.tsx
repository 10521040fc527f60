/*
 * Renders the social sign-in buttons in a browser, with one setting replaced, and checks that the
 * Facebook button is the only one drawn.
 */
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { startTexts } from '../../core/translation/translation.ts';
import { store } from '../../store.ts';
import texts from '../../texts/enLocale.json';
import { draw } from '../../ui/kit/base/draw.tsx';
import { SocialSignInButtons } from './SocialSignInButtons.tsx';

// The other settings are spread in unchanged, so the Facebook button still depends on the
// configured FACEBOOK_APP_ID.
vi.mock('../../core/settings.ts', async (load) => ({ ...(await load<object>()), APPLE_CLIENT_ID: '' }));

test('a service without its key has no button', async () => {
  await startTexts({ language: 'en', tables: { en: texts } });
  draw(
    <Provider store={store}>
      <SocialSignInButtons />
    </Provider>,
  );
  // This retries until the button is drawn. The count below is read once, without waiting, so it
  // has to come second.
  await expect.element(page.getByRole('button', { name: 'Facebook' })).toBeVisible();
  expect(page.getByRole('button').elements()).toHaveLength(1);
});
