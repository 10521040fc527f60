import { type Browser, expect } from 'playwright/test';

/** Several browsers draw side by side: without moving bubbles, they leave time for the game. */
export const calm = { reducedMotion: 'reduce' } as const;

/** A guest on a phone of their own. `meanwhile` happens before the name is typed. */
export async function join(browser: Browser, code: string, name: string, meanwhile = async () => {}) {
  const player = await (await browser.newContext({ ...calm, viewport: { width: 390, height: 800 } })).newPage();
  const line = player.waitForEvent('websocket').then((socket) => socket.waitForEvent('framereceived'));
  await player.goto(`/en/learn/live/${code}`);
  await line;
  await meanwhile();
  await player.getByLabel('Your name').fill(name);
  await player.keyboard.press('Enter');
  await expect(player.getByText("Yes! You're in!")).toBeVisible();
  return player;
}
