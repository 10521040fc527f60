import type { Page } from 'playwright/test';

interface Call {
  plugin: string;
  method: string;
  options: unknown;
}

/** Runs the application inside a played phone shell, which notes every call; `answers` are by "Plugin.method". */
export async function playPhoneShell(page: Page, name: 'ios' | 'android', answers: Record<string, unknown> = {}) {
  await page.addInitScript(
    ([platform, given]) => {
      const calls: object[] = [];
      const call = (plugin: string, method: string, options: unknown) => {
        calls.push({ plugin, method, options });
        return Promise.resolve(given[`${plugin}.${method}`] ?? {});
      };
      const plugins =
        'App AppLauncher Browser Keyboard StatusBar AndroidBars InAppReview FirebaseMessaging LocalNotifications Camera';
      const methods = { find: () => ({ rtype: 'promise' }) };
      const PluginHeaders = plugins.split(' ').map((plugin) => ({ name: plugin, methods }));
      Object.assign(window, {
        CapacitorCustomPlatform: { name: platform },
        Capacitor: { PluginHeaders, nativePromise: call },
        shellCalls: calls,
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
