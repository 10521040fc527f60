/*
 * Plays the native side of the phone application, so that the web pages behave as if they ran
 * inside it. `playPhoneShell` has to run before the page is opened; it puts the simulated bridge,
 * a list of calls and a list of listeners on `window`. The other two functions work on these
 * lists: one reads what was called, the other calls the listeners that were registered.
 */
import type { Page } from 'playwright/test';

interface Call {
  plugin: string;
  method: string;
  options: unknown;
}

interface Listener {
  plugin: string;
  event: string;
  hear: (data: unknown) => void;
}

/** Simulates the phone shell and records its calls. `answers` holds replies by "Plugin.method". */
export async function playPhoneShell(page: Page, name: 'ios' | 'android', answers: Record<string, unknown> = {}) {
  await page.addInitScript(
    ([platform, given]) => {
      const calls: object[] = [];
      const call = (plugin: string, method: string, options: unknown) => {
        calls.push({ plugin, method, options });
        // A method without a prepared answer resolves to an empty object and never rejects.
        return Promise.resolve(given[`${plugin}.${method}`] ?? {});
      };
      const plugins =
        'App AppLauncher Browser Keyboard StatusBar AndroidBars InAppReview FirebaseMessaging LocalNotifications Camera ' +
        'SignInWithApple FacebookLogin EmailComposer';
      const listeners: Listener[] = [];
      const listen = (plugin: string, _method: string, options: { eventName: string }, hear: Listener['hear']) => {
        listeners.push({ plugin, event: options.eventName, hear });
        return Promise.resolve(String(listeners.length));
      };
      const listening = { name: 'addListener', rtype: 'callback' };
      // No real list of methods: `find` runs the caller's test on `addListener` alone and
      // otherwise reports a promise method, so whatever name is asked for exists.
      const methods = {
        find: (isAsked: (method: object) => boolean) => (isAsked(listening) ? listening : { rtype: 'promise' }),
      };
      const PluginHeaders = plugins.split(' ').map((plugin) => ({ name: plugin, methods }));
      Object.assign(window, {
        CapacitorCustomPlatform: { name: platform },
        Capacitor: { PluginHeaders, nativePromise: call, nativeCallback: listen },
        shellCalls: calls,
        shellListeners: listeners,
      });
    },
    [name, { 'App.getInfo': { version: '5.1.0', build: '7' }, ...answers } as Record<string, unknown>] as const,
  );
}

/** What the application has asked of one plugin so far. */
export async function callsOf(page: Page, plugin: string) {
  const calls = await page.evaluate(() => (window as unknown as { shellCalls: Call[] }).shellCalls);
  return calls.filter((call) => call.plugin === plugin).map(({ method, options }) => [method, options]);
}

/** Sends an event of a plugin as soon as the application listens to it. */
export async function emit(page: Page, plugin: string, event: string, data: object) {
  // Zero listeners is falsy, so the function runs again until there is one; as it calls them in
  // that same run, the event goes out once.
  await page.waitForFunction(
    ([from, name, reported]) => {
      const { shellListeners } = window as unknown as { shellListeners: Listener[] };
      const listeners = shellListeners.filter((listener) => listener.plugin === from && listener.event === name);
      for (const { hear } of listeners) hear(reported);
      return listeners.length;
    },
    [plugin, event, data] as const,
  );
}
