/*
 * Loads the scripts of the captcha, Apple and Facebook and hands back the global object that each
 * script defines. The exported loaders only supply what differs: the global's name, the account
 * key, the script's address and the step that makes the service ready. The shared load function
 * refuses a missing key, picks the address, waits for the script and then reads the global.
 */
import { getAbsoluteUrl } from '../core/addresses/links.ts';
import { loadScript } from '../core/requests/loadScript.ts';
import { APPLE_CLIENT_ID, FACEBOOK_APP_ID, RECAPTCHA_KEY } from '../core/settings.ts';

/*
 * The outside services that signing in uses, typed as far as they are used. Their scripts load on first use. In a
 * deployment without an account at a service, the sandbox's stand-in answers.
 */

interface Captcha {
  ready: (callback: () => void) => void;
  render: (
    place: HTMLElement,
    options: {
      sitekey: string;
      size: 'invisible';
      callback: (token: string) => void;
      'error-callback': () => void;
      'expired-callback': () => void;
    },
  ) => number;
  /**
   * Takes the number that render returned, so a widget has to be rendered before it can be
   * executed.
   */
  execute: (widget: number) => void;
}
interface Apple {
  auth: {
    init: (options: { clientId: string; scope: string; redirectURI: string; usePopup: boolean }) => void;
    signIn: () => Promise<{
      authorization: { code: string; id_token: string };
      /**
       * Apple sends the name only the first time somebody authorises the app, so it has to be
       * optional at each level.
       */
      user?: { name?: { firstName?: string; lastName?: string } };
    }>;
  };
}
interface Facebook {
  init: (options: { appId: string; version: string }) => void;
  login: (callback: (answer: FacebookAnswer) => void, options: { scope: string }) => void;
}
export interface FacebookAnswer {
  /**
   * Without a completed login there is no authResponse, so callers must check for it before they
   * read a token.
   */
  authResponse?: { accessToken?: string; signedRequest?: string } | null;
}
interface Globals {
  grecaptcha: Captcha;
  AppleID: Apple;
  FB: Facebook;
}

/**
 * With render=explicit the script draws no widget by itself; whoever loads it has to call render
 * with a place and options.
 */
export const loadCaptcha = () =>
  load('grecaptcha', RECAPTCHA_KEY, 'https://www.google.com/recaptcha/api.js?render=explicit', (captcha) => {
    // This script loads a second one, and can be used only after that.
    return new Promise((resolve) => captcha.ready(resolve));
  });

const appleScript = 'https://appleid.cdn-apple.com/appleauth/static/jsapi/appleid/1/en_US/appleid.auth.js';
export const loadApple = () =>
  load('AppleID', APPLE_CLIENT_ID, appleScript, ({ auth }) =>
    auth.init({
      clientId: APPLE_CLIENT_ID,
      scope: 'email name',
      redirectURI: getAbsoluteUrl('/sign-in'),
      usePopup: true,
    }),
  );

export const loadFacebook = () =>
  load('FB', FACEBOOK_APP_ID, 'https://connect.facebook.net/en_US/sdk.js', (facebook) =>
    facebook.init({ appId: FACEBOOK_APP_ID, version: 'v23.0' }),
  );

/**
 * The name serves twice: as the property of globalThis that the script fills, and as the file name
 * in the sandbox. With the account "sandbox", "FB" is loaded from /sandbox/providers/FB.js.
 */
async function load<Name extends keyof Globals>(
  name: Name,
  account: string,
  script: string,
  makeReady: (service: Globals[Name]) => void | Promise<void>,
): Promise<Globals[Name]> {
  // As the function is async, callers see this as a rejected promise and not as an exception at
  // the call.
  if (!account) throw new Error(`There is no key for ${name}`);
  const services = globalThis as unknown as Globals;
  const address = account === 'sandbox' ? `/sandbox/providers/${name}.js` : script;
  // The global is looked up inside the callback because it does not exist until the script has
  // run.
  await loadScript(address, () => makeReady(services[name]));
  return services[name];
}
