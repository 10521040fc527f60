/*
 * Plays a signed-in pupil who talks to the tutor in a real browser, while the sandbox answers as
 * each test has arranged. A test sets a fault, a delay or a held answer before the step that
 * should meet it, then acts through `ask` or `accept`, and at last looks at the chat, the address
 * or the log of requests. `chat` and `launcher` find the open window and the button that opens it.
 * Every test begins with its own sign-in and screen size, which come before the first page is
 * loaded.
 */
import type { Page } from 'playwright/test';
import { button, expect, test } from './world.ts';

/**
 * A locator looks for its element only when it is used, so this may be called before the window
 * exists or after it was closed.
 */
const chat = (page: Page) => page.getByRole('dialog', { name: 'Brimo' });
const launcher = (page: Page) => button(page, 'Chat with a tutor');
/**
 * `fill` also puts the focus into the field. Enter is pressed on the keyboard and not on an
 * element, so it goes wherever the focus is, and a step between the two that moves the focus would
 * send nothing.
 */
const ask = async (page: Page, question: string) => {
  await chat(page).getByRole('textbox').fill(question);
  await expect(chat(page).getByRole('button', { name: 'Send', exact: true })).toBeEnabled();
  await page.keyboard.press('Enter');
};
/** The tutor takes no press while speaking. */
const accept = async (page: Page, offer: string) => {
  await expect(chat(page).getByRole('button', { name: offer })).toBeVisible();
  // The attribute has to be there with the value "false". A list without it fails here just as a
  // busy one does.
  await expect(chat(page).getByRole('list')).toHaveAttribute('aria-busy', 'false');
  await chat(page).getByRole('button', { name: offer }).click();
};

test('a pupil asks the tutor, who stays open from page to page until the chat is closed', async ({ page, sandbox }) => {
  await page.setViewportSize({ width: 1440, height: 800 });
  await sandbox.signIn('emma');
  // A greeting that gets no answer ends with its page.
  await sandbox.set('faults', { path: '/ai-chat/conversation', delayMs: 60_000, times: 1 });
  // The delay is for one request only, so the greeting on this page uses it up and later questions
  // are not slowed down.
  await page.goto('/en/learn/topics/1');
  await expect(chat(page).getByText('Thinking')).toBeVisible();
  await expect.poll(() => sandbox.requests('POST /ai-chat/conversation')).toHaveLength(1);
  // Leaves while the greeting is still without an answer, but not before the sandbox has logged
  // its request. Otherwise the first entry of the log, which is dropped further down, could be a
  // question.
  await page.getByRole('link', { name: 'Start', exact: true }).click();
  await expect(chat(page).getByText('Yesterday')).toBeVisible();
  // Refuses a single request, so that the same question goes through when Enter is pressed again.
  await sandbox.set('faults', { path: '/ai-chat/conversation', status: 503, times: 1 });
  await ask(page, 'How do plants grow?');
  // What could not be sent comes back into the field.
  await expect(page.getByText('Oops! Something went wrong!')).toBeVisible();
  await expect(chat(page).getByRole('textbox')).toHaveValue('How do plants grow?');
  await expect(chat(page).locator('.message.user', { hasText: 'How do plants grow?' })).toHaveCount(0);
  // Nothing is filled in here: the question that came back is still in the field, and the focus
  // has to be there too.
  await page.keyboard.press('Enter');
  await expect(chat(page).getByText('The oxygen that is left over is what you breathe.')).toBeVisible();

  await ask(page, 'error');
  await chat(page).getByRole('button', { name: 'Send again' }).click();
  // The first "error" stays in the list and the second attempt adds its own, which makes two.
  await expect(chat(page).getByText('error', { exact: true })).toHaveCount(2);
  await expect(chat(page).getByRole('button', { name: 'Send again' })).toBeVisible();
  // Skips the greeting. Of five logged requests four are left: the question about plants, refused
  // and then answered, and "error" with its repetition. The exact list also shows that opening the
  // second page sent no greeting of its own.
  const [, ...said] = await sandbox.requests('POST /ai-chat/conversation');
  expect(said.map(({ body }) => (body as { message: { visitor: string } }).message.visitor)).toEqual([
    'How do plants grow?',
    'How do plants grow?',
    'error',
    'error',
  ]);

  // Half a question waits for its end on the next page, and while the chat is closed.
  await chat(page).getByRole('textbox').fill('And at');
  await page.getByRole('link', { name: 'Unit 3: travelling' }).click({ position: { x: 90, y: 30 } });
  await expect(page.getByRole('heading', { level: 1, name: 'Unit 3: travelling' })).toBeVisible();
  await expect(chat(page).getByText('How do plants grow?')).toBeVisible();
  await chat(page).getByRole('button', { name: 'Close' }).click();
  await launcher(page).press('Enter');
  await expect(chat(page).getByRole('textbox')).toHaveValue('And at');
  // What has come back into the field can be thrown away.
  await sandbox.set('faults', { path: '/ai-chat/conversation', status: 503, times: 1 });
  await ask(page, 'And at night?');
  await expect(page.getByText('Oops! Something went wrong!')).toBeVisible();
  await expect(chat(page).getByRole('textbox')).toHaveValue('And at night?');
  // An emptied field counts as the latest state. Closing and opening the window must not bring
  // "And at night?" back.
  await chat(page).getByRole('textbox').fill('');
  await chat(page).getByRole('button', { name: 'Close' }).click();
  await launcher(page).press('Enter');
  await expect(chat(page).getByRole('textbox')).toHaveValue('');
  await chat(page).getByRole('button', { name: 'Close' }).click();
  await expect(launcher(page)).toBeFocused();
  await page.goBack();
  await expect(page.getByRole('heading', { name: 'Recent' })).toBeVisible();
  await expect(launcher(page)).toBeVisible();
});

test('of a reply that breaks off or falls silent stays what has come, and the pupil can go on', async ({
  page,
  sandbox,
}) => {
  // The clock has to be in place before the page loads, so that the timers of the chat are set on
  // it. It runs on by itself until it is told to jump.
  await page.clock.install();
  await page.setViewportSize({ width: 1440, height: 800 });
  await sandbox.signIn('emma');
  await page.goto('/en/learn/topics/1');
  // The chat comes after the page.
  await expect(page.getByRole('heading', { level: 1, name: 'Photosynthesis' })).toBeVisible();
  await expect(chat(page).getByRole('button', { name: 'Test what I know' })).toBeVisible();
  const failure = page.getByText('Oops! Something went wrong!');
  const replies = chat(page).getByText('Good question! Plants catch sunlight');
  await ask(page, 'stall');
  await expect(replies).toHaveCount(1);
  await expect(failure).toBeHidden();
  // A last piece may come after the jump, and the silence begin anew.
  await expect(async () => {
    // Each new attempt jumps another minute. The check below waits five seconds at most, so that
    // an attempt that came too early soon makes way for the next jump.
    await page.clock.fastForward(60_000);
    await expect(failure).toBeVisible({ timeout: 5000 });
  }).toPass();
  await expect(replies).toHaveCount(1);
  // Without this the old message would still be there, and the check after "break" would pass
  // before anything had broken.
  await page.locator('.vorp-toast').getByRole('button').click();
  await expect(failure).toBeHidden();
  // A browser that is busy while the line breaks loses even the words that had come.
  await ask(page, 'break');
  await expect(failure).toBeVisible();
  // The chat has to take and answer a normal question after both kinds of failure.
  await ask(page, 'How do plants grow?');
  await expect(chat(page).getByText('The oxygen that is left over is what you breathe.')).toBeVisible();
});

test('on the page of a topic the tutor says hello, tests and lets practise, unless sent away', async ({
  page,
  sandbox,
}) => {
  await page.setViewportSize({ width: 1440, height: 800 });
  await sandbox.signIn('emma');
  await page.goto('/en/learn/topics/1');
  await expect(page.getByRole('heading', { level: 1, name: 'Photosynthesis' })).toBeVisible();
  await accept(page, 'Test what I know');
  await accept(page, 'Practise this topic');
  await expect(page).toHaveURL(/\/exercise\/\d+\/regular$/);
  // Kept for the end of the test, where the same exercise is opened by its address.
  const exercise = page.url();
  await expect(launcher(page)).toBeVisible();
  await expect(chat(page)).toBeHidden();
  // What is typed for the tutor must not answer the question.
  await launcher(page).click();
  await expect(chat(page).getByRole('textbox')).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(launcher(page)).toBeVisible();

  // The window comes back with the page, and the tutor with a new hello.
  await page.goBack();
  await expect(chat(page).getByRole('button', { name: 'Test what I know' })).toBeVisible();
  // Counted after the new hello and before the window is closed. The comparison further down then
  // shows that the greeting after the reload needed no further request.
  const said = (await sandbox.requests('POST /ai-chat/conversation')).length;
  await chat(page).getByRole('button', { name: 'Close' }).click();
  await expect(launcher(page)).toBeVisible();
  await expect(button(page, 'Test what I know')).toBeHidden();
  // Whoever opens the chat sooner is greeted all the same.
  const isBound = page.waitForResponse(/ai_service_token/);
  // The wait for the response is set up before the reload, since a response that arrives before
  // anyone waits for it is missed.
  await page.reload();
  await isBound;
  await launcher(page).click();
  await expect(chat(page).getByText('Here we go!')).toBeVisible();
  expect(await sandbox.requests('POST /ai-chat/conversation')).toHaveLength(said);

  // The tutor knows what is practised, also when the chat comes later than the exercise.
  expect(await sandbox.requests('POST /ai-chat/analytics')).toHaveLength(1);
  // Loads the whole application again, straight into the exercise. The first practice had sent one
  // report to the tutor, so this visit has to make it two.
  await page.goto(exercise);
  await expect.poll(() => sandbox.requests('POST /ai-chat/analytics')).toHaveLength(2);
});

test('the chat stays from page to page, and its exercise takes nobody away from the next one', async ({
  page,
  sandbox,
}) => {
  await page.setViewportSize({ width: 1440, height: 800 });
  await sandbox.signIn('emma');
  await page.goto('/en/learn/topics/1');
  await expect(page.getByRole('heading', { level: 1, name: 'Photosynthesis' })).toBeVisible();
  await accept(page, 'Test what I know');
  // Holds the answer with the exercise until `answer` is called. It has to be set before the press
  // that asks for it.
  const answer = await sandbox.holdBack('public/topics/1/exercise');
  await accept(page, 'Practise this topic');
  const practise = chat(page).getByRole('button', { name: 'Practise this topic' });
  // Without a second argument the attribute only has to exist, whatever its value.
  await expect(practise).toHaveAttribute('aria-busy');
  await page.getByRole('link', { name: 'Start', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'Recent' })).toBeVisible();
  answer();
  // The button stops being busy once the late answer has been dealt with. Checked sooner, the
  // address would be right merely because nothing had arrived yet.
  await expect(practise).not.toHaveAttribute('aria-busy');
  await expect(page).toHaveURL(/\/recent$/);
});

test('on a phone the tutor knocks first; in the afternoon a human one can take over', async ({ page, sandbox }) => {
  await page.setViewportSize({ width: 390, height: 800 });
  // Four in the afternoon at two hours ahead of UTC, so 14:00 UTC. Dates stand still at that
  // moment while timers go on, and it is set before the page can read the time.
  await page.clock.setFixedTime(new Date('2026-05-12T16:00:00+02:00'));
  await sandbox.signIn('emma');
  await page.goto('/en/learn/topics/1');
  // Looked for on the whole page and not in the chat, since on a phone the offer stands outside
  // the window. Pressing it opens the chat and takes up the offer in one go.
  await button(page, 'Test what I know').click();
  await expect(chat(page).getByRole('button', { name: 'Practise this topic' })).toBeVisible();

  await chat(page).getByRole('button', { name: 'Chat with a human tutor' }).click();
  await expect(chat(page).getByRole('button', { name: 'Scheikunde' })).toBeDisabled();
  // Escape takes away the choice of subjects but leaves the chat open, so the same button can be
  // pressed again.
  await page.keyboard.press('Escape');
  await expect(chat(page).getByRole('button', { name: 'Scheikunde' })).toBeHidden();
  await chat(page).getByRole('button', { name: 'Chat with a human tutor' }).click();
  await chat(page).getByRole('button', { name: 'Biologie' }).click();
  const human = page.getByRole('region', { name: 'Human tutor' });
  await human.getByRole('button', { name: 'Start chat' }).click();
  await expect(human.getByText('Hi, this is Jasper.')).toBeVisible();
  // The launcher makes room while the human tutor's own region is open, and returns when that is
  // closed.
  await expect(launcher(page)).toBeHidden();
  await human.getByRole('button', { name: 'Close' }).click();
  await expect(launcher(page)).toBeVisible();
});
