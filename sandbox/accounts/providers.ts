/*
 * Plays the scripts that a page would load for the captcha and for signing in with Apple or
 * Facebook. The sign-in scripts open a small window, wait for a message with the chosen username
 * and pass it on in place of the provider's tokens. Closing the window sends no message; a check
 * every 200 ms notices it and reports a cancelled sign-in.
 */
import type { SandboxApp } from '../server/request.ts';
import { classmateIds } from './people.ts';

/** Opens a window to choose a user. Resolves with a username, with "newcomer", or with nothing when it is closed. */
const ask = `
const ask = (provider) => new Promise((resolve) => {
  const opened = open('/sandbox/providers/window?provider=' + provider, provider, 'width=400,height=420');
  const end = (person) => {
    clearInterval(watch);
    removeEventListener('message', listen);
    resolve(person);
  };
  const listen = ({ data, source }) => source === opened && typeof data === 'string' && end(data);
  const watch = setInterval(() => (!opened || opened.closed) && end(), 200);
  addEventListener('message', listen);
});`;

/** The script of each provider. */
const scripts: Record<string, string> = {
  grecaptcha: `{
    const widgets = [];
    globalThis.grecaptcha = {
      ready: (callback) => callback(),
      render: (place, options) => widgets.push(options) - 1,
      execute: (widget) => setTimeout(() => widgets[widget].callback('sandbox-captcha'), 300),
    };
  }`,
  AppleID: `{ ${ask}
    globalThis.AppleID = {
      auth: {
        init() {},
        async signIn() {
          const person = await ask('Apple');
          if (!person) throw { error: 'popup_closed_by_user' };
          const user = person === 'newcomer' ? { name: { firstName: 'Robin', lastName: 'from Apple' } } : undefined;
          return { authorization: { code: person, id_token: person }, user };
        },
      },
    };
  }`,
  FB: `{ ${ask}
    globalThis.FB = {
      init() {},
      async login(callback) {
        const person = await ask('Facebook');
        if (person) callback({ status: 'connected', authResponse: { accessToken: person, signedRequest: person } });
        else callback({ status: 'unknown', authResponse: null });
      },
    };
  }`,
};

/** Stand-ins for the captcha and for signing in with Apple and Facebook. */
export function mountProviders(app: SandboxApp) {
  // Has to be registered before `/sandbox/providers/:name`, which would otherwise take "window"
  // for the name of a script.
  app.get('/sandbox/providers/window', (c) => {
    // Anything but "Apple" counts as Facebook, so only these two words can reach the page below.
    const provider = c.req.query('provider') === 'Apple' ? 'Apple' : 'Facebook';
    // The class is left out to keep the choice short. Accounts made by signing up do appear, under
    // names such as `newcomer9`; the plain `newcomer` at the end belongs to no account and stands
    // for a first visit.
    const people = [
      ...c
        .get('world')
        .accounts.filter(({ id }) => !classmateIds.includes(id))
        .map(({ username, full_name }) => [username, full_name]),
      ['newcomer', 'Somebody new'],
    ];
    // The message goes out before the window closes, because the opener takes a closed window
    // without a message for a cancelled sign-in.
    return c.html(`<!doctype html>
      <title>${provider}</title>
      <style>body { font: 16px system-ui; display: grid; gap: 8px; margin: 24px } button { font: inherit; padding: 8px }</style>
      <h1>${provider}, played by the sandbox</h1>
      ${people.map(([username, name]) => `<button onclick="opener.postMessage('${username}'); close()">${name}</button>`).join('')}`);
  });
  app.get('/sandbox/providers/:name', (c) => {
    // The ending is optional: `FB.js` and `FB` give the same script. Capitals count.
    const script = scripts[c.req.param('name').replace(/\.js$/, '')];
    return script ? c.body(script, 200, { 'Content-Type': 'text/javascript' }) : c.notFound();
  });
}
