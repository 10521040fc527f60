/*
 * Plays battles with a host and guests in separate browsers and disturbs them on the way: lines
 * are cut, requests fail or stay unanswered, pages are reloaded, people leave or are removed. The
 * host opens a room on two words, and its code lets the guests in. The game moves on with the
 * presses of the host and the answers of the guests, so their calls have to alternate: a guest can
 * answer only after the host has started, and Next comes after the last answer.
 */
import type { Page } from 'playwright/test';
import { calm, join } from './battleWorld.ts';
import { button, expect, logIn, test } from './world.ts';

test.use({ contextOptions: calm });

/** Opens a room on two words, and returns its code. */
async function openRoom(host: Page) {
  await host.goto('/en/learn/lists/2');
  await host.getByText('het ontbijt', { exact: true }).click();
  await host.getByText('de lunch', { exact: true }).click();
  await button(host, 'Play in the classroom').click();
  await button(host, 'Full word').click();
  await expect(host).toHaveURL(/\/live\/\d{6}$/);
  // Nobody has joined yet, and a game needs a player to start.
  await expect(button(host, 'Start')).toBeDisabled();
  return host.url().slice(-6);
}

async function answer(player: Page, text: string) {
  await player.getByRole('textbox').first().fill(text);
  await button(player, 'Check').click();
}

/** The connection of the next such request has died without a word. */
const silence = (page: Page, path: string) => page.route(path, () => {}, { times: 1 });

test('three players go from the lobby to the podium, with a reload and two lost lines on the way', async ({
  page: host,
  browser,
  sandbox,
}) => {
  test.slow();
  await sandbox.set('battles/pace', { countdownSeconds: 1, questionSeconds: 120 });
  await sandbox.signIn('noor');
  const code = await openRoom(host);
  const ann = await join(browser, code, 'Ann');
  const bo = await join(browser, code, 'Bo');
  const cas = await join(browser, code, 'Cas');
  await expect(host.getByText('3 players')).toBeVisible();

  // A phone that loses the line in the lobby is there for the first question.
  await sandbox.set('battles/cut', { nickname: 'Cas' });
  await button(host, 'Start').click();
  await answer(ann, 'breakfast');
  // Three players less one answer; after Bo's it is 1, for Cas still counts although the line was
  // cut.
  await expect(host.getByText('TO GO 2')).toBeVisible();
  await ann.reload();
  await expect(ann.getByRole('textbox').first()).toHaveValue('breakfast');
  await expect(ann.getByRole('textbox').first()).toBeDisabled();
  await bo.context().setOffline(true);
  await expect(bo.getByText("We've lost you!")).toBeVisible();
  await bo.context().setOffline(false);
  await answer(bo, 'dinner');
  await expect(host.getByText('TO GO 1')).toBeVisible();
  await sandbox.set('battles/cut');
  await answer(cas, 'breakfast');

  await expect(ann.getByText("That's correct!", { exact: true })).toBeVisible();
  await expect(bo.getByText('Correct answer:', { exact: true })).toBeVisible();
  await expect(host.getByText('Quickest correct answer')).toBeVisible();
  await button(host, 'Next').click();
  await expect(host.getByText('Who will win?')).toBeVisible();
  // The second click of a slow double click.
  await host.mouse.down({ clickCount: 2 });
  await host.mouse.up({ clickCount: 2 });
  // The pointer still rests where Next was clicked. A second press that counted would have taken
  // the host past the scores, and the guests with it.
  await expect(bo.getByText("You're now at position")).toBeVisible();
  await button(host, 'Next').click();

  await answer(ann, 'lunch');
  await answer(bo, 'lunch');
  await answer(cas, 'supper');
  await button(host, 'Next').click();
  await expect(host.getByText('The podium')).toBeVisible();
  for (const player of [ann, bo, cas]) await expect(player.getByText('You finished at position')).toBeVisible();
  await ann.reload();
  await expect(ann.getByText('You finished at position')).toBeVisible();
  await button(ann, 'Go to answers').click();
  await expect(ann.getByRole('heading', { name: 'Your answers' })).toBeVisible();
});

test('a host decides who plays: a locked room, a removed player, and the end of the game', async ({
  page: host,
  browser,
  sandbox,
}) => {
  test.slow();
  await sandbox.signIn('noor');
  const code = await openRoom(host);
  const ann = await join(browser, code, 'Ann');
  const bo = await join(browser, code, 'Bo');
  // A guest is known by the token of the room alone.
  const cas = await join(browser, code, 'Cas');
  await button(cas, 'Close').first().click();
  await cas.getByRole('dialog').getByRole('button', { name: 'Close', exact: true }).last().click();
  await expect(host.getByText('2 players')).toBeVisible();
  await expect(host.getByText('Cas', { exact: true })).toHaveCount(0);
  await button(host, 'Remove this player from the game: Ann').click();
  await expect(ann.getByText('The host has kicked you out of the game')).toBeVisible();
  await button(host, 'Close registration').click();
  await expect(button(host, 'Open registration')).toBeVisible();
  await expect(host.getByText('New players are no longer admitted')).toBeVisible();

  // The way back in: a code with a wrong digit is typed anew, and its refusal comes late. The right one is refused, too, and
  // tried again after a correction.
  await button(ann, 'To the home screen').click();
  // Raises the fourth digit by one, and 9 becomes 0: 482913 turns into 482013. The result keeps
  // six digits and always differs from the real code.
  const mistyped = code.slice(0, 3) + ((Number(code[3]) + 1) % 10) + code.slice(4);
  let refuse = () => {};
  const isRefused = new Promise<void>((resolve) => (refuse = resolve));
  // Holds the request for the wrong code until refuse is called, and then lets it go to the
  // server.
  await ann.route(`**/live_battle_rooms/${mistyped}`, (route) => isRefused.then(() => route.continue()));
  // Listening begins before typing, or the request could be gone before anybody waits for it.
  const isTried = ann.waitForRequest(`**/live_battle_rooms/${mistyped}`);
  await ann.getByRole('textbox').first().click();
  await ann.keyboard.type(mistyped);
  await isTried;
  await ann.getByRole('textbox').first().click();
  await ann.keyboard.type(code);
  // The right code has been typed by now, so this late refusal must not replace its answer.
  refuse();
  await expect(ann.getByText('The game is locked')).toBeVisible();
  await button(host, 'Open registration').click();
  await expect(button(host, 'Close registration')).toBeVisible();
  await ann.getByRole('textbox').last().fill('');
  await expect(ann.getByText('The game is locked')).toHaveCount(0);
  // Five digits are still there; the last one completes the code, which is tried again without a
  // press of a button.
  await ann.keyboard.type(code.slice(-1));
  await expect(ann.getByLabel('Your name')).toBeVisible();

  // What is being saved cannot be changed meanwhile.
  await button(host, 'Settings').click();
  const release = await sandbox.holdBack(`live_battle_rooms/${code}`);
  const admits = host.getByRole('switch', { name: 'Admit new players' });
  await admits.click();
  await button(host, 'Save').click();
  // The switch went off with the first click. If this one counted while saving, it would be on
  // again.
  await admits.click();
  await expect(admits).not.toBeChecked();
  release();
  await expect(button(host, 'Open registration')).toBeVisible();
  await expect(admits).toHaveCount(0);

  await button(host, 'Back').click();
  await button(host, 'Close').last().click();
  await expect(host).toHaveURL(/\/lists\/2\//);
  await expect(bo.getByText('The host has closed the game')).toBeVisible();
});

test('bad moments cost nobody the game: a failed press, an ended session, lost and silent lines, a server that does not answer, and a host who goes back', async ({
  page: host,
  browser,
  sandbox,
}) => {
  test.slow();
  await sandbox.set('battles/pace', { countdownSeconds: 1, questionSeconds: 120 });
  await sandbox.signIn('noor');
  let isSilent = false;
  // Must be in place before the page connects, hence before the room is opened. A new line is
  // never silent at first, so reconnecting is the way out of the silence. What the page sends
  // passes unchanged, since only the direction from the server is handled.
  await host.routeWebSocket('**', (line) => {
    isSilent = false;
    line.connectToServer().onMessage((frame) => isSilent || line.send(frame));
  });
  const code = await openRoom(host);
  // The guest has opened the page but typed no name when the lines are closed and the host
  // reloads; joining must work all the same.
  const ann = await join(browser, code, 'Ann', async () => {
    await sandbox.set('sockets/close');
    await host.reload();
    await expect(button(host, 'Close registration')).toBeVisible();
  });
  for (const [path, name] of [
    ['', 'Close registration'],
    ['/start', 'Start'],
  ] as const) {
    await sandbox.set('faults', { path: `live_battle_rooms/${code}${path}`, status: 500, times: 1 });
    await button(host, name).click();
    await expect(host.getByText('Oops!')).not.toHaveCount(0);
    await expect(button(host, name)).toBeEnabled();
  }
  const ended = { status: 401, body: { error_type: 'invalid_token', error_code: null } };
  await sandbox.set('faults', { path: `live_battle_rooms/${code}`, ...ended, times: 1 });
  await button(host, 'Close registration').click();
  await expect(host).toHaveURL(/\/sign-in$/);
  await logIn(host, 'noor');
  await host.getByLabel('Code').fill('123456');
  await button(host, 'Confirm').click();
  // This request gets no answer at all, so the error comes from the page giving up on waiting. The
  // second press passes, as the route serves once.
  await silence(host, '**/start');
  await button(host, 'Start').click();
  await expect(host.getByText('Oops!')).toBeVisible();
  await button(host, 'Start').click();

  const field = ann.getByRole('textbox').first();
  // Half a word, finished with the letters ast after the line was lost: the field has to keep both
  // its text and the focus.
  await field.fill('breakf');
  // What was not loaded with the question does not come now.
  await ann.route('**/assets/**', () => {});
  await ann.context().setOffline(true);
  await ann.context().setOffline(false);
  await sandbox.set('battles/cut', { nickname: 'Ann' });
  await expect(field).toBeFocused();
  await ann.keyboard.type('ast');
  // Routes registered later go first, so the first request dies silently. The next five get a 503
  // while the count falls from 5 to 0, and the seventh finds 0, takes it to -1 and reaches the
  // server.
  let failures = 5;
  await ann.route('**/answer', (route) => (failures-- > 0 ? route.fulfill({ status: 503 }) : route.continue()));
  await silence(ann, '**/answer');
  await ann.keyboard.press('Enter');
  await expect(ann.getByText('Right!')).toBeVisible();
  await expect(ann.getByText("That's correct!", { exact: true })).toBeVisible();
  expect(failures).toBeLessThan(0);

  // The press arrives, and what it causes does not: until the line is replaced, a second press would skip the scores.
  isSilent = true;
  const reply = host.waitForResponse('**/go_to_next_screen');
  await button(host, 'Next').click();
  await reply;
  // Force clicks even a disabled button, so this tests that the press has no effect, not only that
  // it is hard to make.
  await button(host, 'Next').click({ force: true });
  await expect(host.getByText('Who will win?')).toBeVisible();

  await host.goBack();
  await button(host, 'Close').last().click();
  await expect(host).toHaveURL(/\/lists\/2\//);
  await expect(ann.getByText('The host has closed the game')).toBeVisible();
});

test('a game keeps nobody who signs out in another tab', async ({ page: host, sandbox, context }) => {
  // Dismissing a question about leaving keeps a page where it is, so the host's page has to change
  // without asking one.
  host.on('dialog', (dialog) => dialog.dismiss());
  await sandbox.signIn('noor');
  await openRoom(host);
  // A page of the same context shares its session, as a second tab does.
  const other = await context.newPage();
  await other.setViewportSize({ width: 400, height: 800 });
  await other.goto('/en/learn/more-menu');
  await button(other, 'Logout').click();
  await expect(host.getByLabel('Your name')).toBeVisible();
});
