/*
 * Drives the question-and-answer pages in a browser: asking, correcting, answering, liking,
 * reporting, searching, and keeping what is half-written. Faults and account settings go to the
 * server through `sandbox` before the step that meets them, and `holdBack` keeps a reply waiting
 * until the function it returns is called. Many tests rest on that order: set the fault, hold the
 * reply, act, do something else meanwhile, then release. The page is then judged by its visible
 * texts, its address and at times the requests that the sandbox has recorded. Pupils' text lives
 * on in drafts, so several tests depend on what an earlier step left in the dialog.
 */
import type { Page } from 'playwright/test';
import { playPhoneShell } from './phoneShell.ts';
import { button, expect, test } from './world.ts';

/**
 * Without `exact`, Playwright takes part of a name for a match and ignores case, so a longer title
 * would pass for the expected one.
 */
const heading = (page: Page, name: string) => page.getByRole('heading', { name, level: 1, exact: true });
/** Not the tutor's chat, which stands beside the page. */
const dialog = (page: Page) => page.locator('[aria-modal="true"]');
/**
 * A valid but empty drawing, held in memory so that no file on disk is needed. Tests upload it
 * under different names and recognise it by those.
 */
const dot = Buffer.from('<svg xmlns="http://www.w3.org/2000/svg"/>');

test('a question is asked with a picture, changed, and does not stand in the way of the next one', async ({
  page,
  sandbox,
}) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/topics/1');
  await button(page, 'Ask a question').click();
  // The outer spaces and the second paragraph are there on purpose: the title is to be the trimmed
  // first line, "What does a leaf do in winter?", and the address is to end in
  // "what-does-a-leaf-do-in-winter".
  await dialog(page).getByRole('textbox').fill('  What does a leaf do in winter?\n\nIt is on the ground by then.  ');
  // The wait has to begin before the click that opens the chooser, and is awaited only after it.
  // Awaiting it here would block for ever, and starting it after the click could miss the event.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Add image').click();
  await (await chooser).setFiles({ name: 'leaf.svg', mimeType: 'image/svg+xml', buffer: dot });
  await expect(dialog(page)).toContainText('You have added an image.');
  // Nobody chose this topic: it comes from the topic page on which the dialog was opened.
  await expect(dialog(page)).toContainText('Photosynthesis');
  // It cannot be saved, and its dialog has closed by then: it opens again as it was, wherever the pupil is.
  await sandbox.set('faults', { path: 'qna/questions', method: 'POST', status: 500, times: 1 });
  // Holding the reply leaves time to close the dialog and move to the forum before the failure
  // arrives. The fault counts for one request only, so the second attempt further down goes
  // through.
  const release = await sandbox.holdBack('qna/questions');
  await button(page, 'Ask your question').click();
  await page.keyboard.press('Escape');
  await page.getByRole('link', { name: 'Forum' }).click();
  await expect(page).toHaveURL(/\/questions/);
  release();
  await expect(page.getByText('Oops! Something went wrong!')).toBeVisible();
  await button(page, 'Ask a question').click();
  await expect(dialog(page)).toContainText('Photosynthesis');
  await expect(button(page, 'Remove leaf.svg')).toBeVisible();
  await button(page, 'Ask your question').click();

  await expect(heading(page, 'What does a leaf do in winter?')).toBeVisible();
  await expect(page).toHaveURL(/\/question\/\d+\/what-does-a-leaf-do-in-winter$/);
  await expect(page.getByText('Your question has been asked!')).toBeVisible();
  await expect(page.getByRole('link', { name: 'Photosynthesis' })).toBeVisible();

  await button(page, 'More options').first().click();
  await button(page, 'Change').click();
  // Spaces alone count as no text, so the button has to stay disabled.
  await dialog(page).getByRole('textbox').fill('  ');
  await expect(button(page, 'Ask your question')).toBeDisabled();
  await dialog(page).getByRole('textbox').fill('What does a fallen leaf do?');
  await button(page, 'Remove leaf.svg').click();
  await button(page, 'Ask your question').click();
  await expect(heading(page, 'What does a fallen leaf do?')).toBeVisible();
  // The address follows the corrected title, while the topic, which was not touched, has to stay
  // as it was.
  await expect(page).toHaveURL(/\/what-does-a-fallen-leaf-do$/);
  await expect(button(page, 'leaf.svg')).toHaveCount(0);
  await expect(page.getByRole('link', { name: 'Photosynthesis' })).toBeVisible();

  await button(page, 'New').click();
  await button(page, 'Question').click();
  // Sending has used up the draft, so the next question starts empty, although the dialog has just
  // been used for a correction.
  await expect(dialog(page).getByRole('textbox')).toHaveValue('');
  await expect(button(page, 'Ask your question')).toBeDisabled();
  // Closed by a slip, it has lost nothing.
  await dialog(page).getByRole('textbox').fill('Why is the sky blue?');
  // Going back in the history closes the dialog but keeps the text for the next time it opens.
  await page.goBack();
  await expect(dialog(page)).toHaveCount(0);
  await button(page, 'New').click();
  await button(page, 'Question').click();
  await expect(dialog(page).getByRole('textbox')).toHaveValue('Why is the sky blue?');
});

test('what is half-written is kept, with the topic of the page; a correction gives way to a newer one, or once it is emptied', async ({
  page,
  sandbox,
}) => {
  // A locator is looked up anew at each use, so this one serves for every dialog opened later,
  // even after a reload.
  const field = dialog(page).getByRole('textbox');
  // Waits until the dialog has really gone, so that the next click can't land on one that is still
  // closing.
  const close = async () => {
    await page.keyboard.press('Escape');
    await expect(dialog(page)).toHaveCount(0);
  };
  // Leaves the dialog open. What follows builds on that: one caller picks another topic in it,
  // another sends the question from it.
  const expectTopic = async (topic: string) => {
    await button(page, 'Ask a question').click();
    await expect(field).toHaveValue('Why is it green?');
    await expect(dialog(page)).toContainText(topic);
  };
  await sandbox.signIn('emma');
  await page.goto('/en/learn/topics/2');
  await button(page, 'New').click();
  await button(page, 'Question').click();
  await field.fill('Why is it green?');
  await close();
  await expectTopic('Quadratic equations');
  // A topic chosen by hand outlives a reload: page 2 gave Quadratic equations, and Fractions stays
  // after it. Opening the page of topic 1 then puts Photosynthesis in its place, while the text
  // remains.
  await dialog(page).getByText('Quadratic equations').click();
  await page.getByText('Fractions', { exact: true }).click();
  await page.reload();
  await expectTopic('Fractions');
  await page.goto('/en/learn/topics/1');
  await expectTopic('Photosynthesis');
  await button(page, 'Ask your question').click();
  await expect(page.getByRole('link', { name: 'Photosynthesis' })).toBeVisible();

  // Makes corrections fail on this page alone, and lets other methods through. The phone has a
  // page of its own, which this route does not touch, so its corrections reach the server.
  await page.route('**/api/v3/qna/questions/**', (route) =>
    route.request().method() === 'PATCH' ? route.fulfill({ status: 500 }) : route.fallback(),
  );
  const phone = await sandbox.openDevice('emma');
  // Relies on there being exactly one such menu in the main part, because Playwright refuses to
  // click when two elements match. At first it belongs to the question, later to the answer.
  const change = async (device = page) => {
    // The tutor's window, which opens beside a topic, has such a menu, too.
    await device.getByRole('main').getByRole('button', { name: 'More options', exact: true }).click();
    await button(device, 'Change').click();
  };
  // Takes one correction through the life of a draft. `text` is what the server holds and `send`
  // the name of the dialog's button. The draft has to survive a reload and a failed attempt,
  // vanish once it is emptied, and yield to a newer text from the phone. Afterwards the server
  // holds the longer text, such as "Why is it green? Or not?".
  const correct = async (text: string, send: string) => {
    await change();
    await field.fill('Half of it');
    await page.reload();
    await change();
    await expect(field).toHaveValue('Half of it');
    await button(page, send).click();
    // The toast appears only once the attempt has failed, so clicking it also makes sure that the
    // dialog isn't closed too early.
    await page.locator('.vorp-toast.error').getByRole('button').click();
    await close();
    await change();
    await expect(field).toHaveValue('Half of it');
    // An emptied correction is no draft: the next opening shows the text of the server again, not
    // an empty field.
    await field.fill('');
    await close();
    await change();
    await expect(field).toHaveValue(text);
    // Writes a draft once more, so that the newer text from the phone has something to replace.
    await field.fill('Half of it');
    await close();
    await phone.goto(page.url());
    await change(phone);
    await dialog(phone).getByRole('textbox').fill(`${text} Or not?`);
    await button(phone, send).click();
    // The phone's dialog closes when its correction has been taken. Reloading the other page
    // before that could still fetch the old text.
    await expect(dialog(phone)).toHaveCount(0);
    await page.reload();
    await change();
    await expect(field).toHaveValue(`${text} Or not?`);
    await close();
  };
  await correct('Why is it green?', 'Ask your question');
  await button(page, 'Answer first').click();
  await field.fill('It is the light.');
  await button(page, 'Reply').click();
  // A question that has been answered can't be changed any more.
  await expect(page.locator('.community-answer')).toBeVisible();
  await correct('It is the light.', 'Reply');
});

test('what is half-written outlives its page, until it was sent or its writer signs out', async ({ page, sandbox }) => {
  const field = dialog(page).getByRole('textbox');
  // Returns the names of the kept entries, so an empty list means that no draft is left in this
  // browser.
  const listKept = () => page.evaluate(() => Object.keys(localStorage).filter((key) => key.startsWith('outbox')));
  await sandbox.signIn('emma');
  await page.goto('/en/learn/question/12');
  await button(page, 'Answer first').click();
  await field.fill('Roots breathe, too.');
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Add image').click();
  await (await chooser).setFiles({ name: 'root.svg', mimeType: 'image/svg+xml', buffer: dot });
  // The picture has to be in the dialog before the reload, or there would be nothing to keep.
  await expect(button(page, 'Remove root.svg')).toBeVisible();
  await page.reload();
  await button(page, 'Answer first').click();
  await expect(field).toHaveValue('Roots breathe, too.');
  await expect(button(page, 'Remove root.svg')).toBeVisible();
  await button(page, 'Reply').click();
  await expect(page.locator('.community-answer')).toContainText('Roots breathe, too.');
  // This reads the storage once and does not retry, so it has to come after the answer has
  // appeared on the page.
  expect(await listKept()).toEqual([]);

  // Without the subjects its dialog closes.
  await sandbox.set('faults', { path: 'subjects', status: 500, times: 1 });
  // The subjects are held until the question has been typed. Their failure then closes the dialog
  // over a text that was never sent, which has to be there at the next opening.
  const release = await sandbox.holdBack('subjects');
  await button(page, 'New').click();
  await button(page, 'Question').click();
  await field.fill('Why is the sky blue?');
  release();
  await expect(dialog(page)).toHaveCount(0);
  await button(page, 'New').click();
  await button(page, 'Question').click();
  await expect(field).toHaveValue('Why is the sky blue?');
  await page.setViewportSize({ width: 400, height: 800 });
  await page.goto('/en/learn/more-menu');
  await button(page, 'Logout').click();
  await button(page, 'Leave').click();
  await expect(page).toHaveURL(/sign-in$/);
  // The question about the sky was still kept until now. Waiting for the sign-in address first
  // matters, because this check is not repeated.
  expect(await listKept()).toEqual([]);
});

test('an answer is given, changed, liked and reported; a like that cannot be saved goes back', async ({
  page,
  sandbox,
}) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/question/13');
  // It says whether to warn a new user; the answer does without it.
  await sandbox.set('faults', { path: 'users/1', status: 500 });
  await button(page, 'Answered').click();
  await dialog(page).getByRole('textbox').fill('Since it is over.');
  // Keeps the answer on its way while the dialog is closed and opened again, so that the draft can
  // be seen before the server has confirmed it.
  const release = await sandbox.holdBack('qna/questions/13/answers');
  await button(page, 'Reply').click();
  await page.keyboard.press('Escape');
  await expect(dialog(page)).toHaveCount(0);
  // What was written stays until the server has it.
  await button(page, 'Answered').click();
  await expect(dialog(page).locator('textarea')).toHaveValue('Since it is over.');
  await page.keyboard.press('Escape');
  await expect(dialog(page)).toHaveCount(0);
  // Has to be set before the release: once the answer is saved the page fetches the question
  // again, and that request is the one to fail.
  await sandbox.set('faults', { path: 'public/qna/questions/13', status: 500, times: 1 });
  release();
  // The page stays, although it cannot show the answer yet, and so does what is being written.
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await button(page, 'Answered').click();
  await expect(dialog(page).getByRole('textbox')).toHaveValue('');
  await dialog(page).getByRole('textbox').fill('And one more thing.');
  await button(page, 'Reply').click();
  await expect(page.getByText("You've earned 10 points!")).toBeVisible();
  // Counts both new answers, including the first, which the page could not show after its failed
  // refresh.
  await expect(page.getByRole('heading', { name: '4 answers' })).toBeVisible();

  // Finds an answer by its current text. After a change the old text matches nothing, so the new
  // one has to be passed.
  const answer = (text: string) => page.locator('.community-answer', { hasText: text });
  await answer('Since it is over.').getByRole('button', { name: 'More options' }).click();
  await button(page, 'Change').click();
  await expect(dialog(page).getByRole('textbox')).toHaveValue('Since it is over.');
  await dialog(page).getByRole('textbox').fill('Because it is over.');
  await button(page, 'Reply').click();
  await expect(answer('Because it is over.')).toBeVisible();
  await answer('Because it is over.').getByRole('button', { name: 'likes: 0' }).click();
  await expect(page.getByText("You can't like your own answer")).toBeVisible();

  const roos = answer('I learned it like that.');
  await roos.getByRole('button', { name: 'likes: 2' }).click();
  await expect(roos.getByRole('button', { name: 'likes: 3', pressed: true })).toBeVisible();
  // One request after two clicks: the like for one's own answer was turned down without asking the
  // server.
  await expect.poll(() => sandbox.requests(/^POST qna\/answers\/\d+\/votes$/)).toHaveLength(1);
  await sandbox.set('faults', { path: 'qna/answers/1301/votes', status: 500 });
  await roos.getByRole('button', { name: 'likes: 3' }).click();
  // The page showed three likes before this click too, so the next check would prove nothing until
  // the second request has gone out.
  await expect.poll(() => sandbox.requests(/^POST qna\/answers\/\d+\/votes$/)).toHaveLength(2);
  await expect(roos.getByRole('button', { name: 'likes: 3', pressed: true })).toBeVisible();

  await roos.getByRole('button', { name: 'More options' }).click();
  await button(page, 'Report').click();
  await dialog(page).getByRole('radio', { name: 'It is rude' }).check();
  await button(page, 'Send').click();
  await expect(page.getByText('Reported', { exact: true })).toBeVisible();
  const [report] = await sandbox.requests('POST qna/flagged_answers');
  // The answer is the one whose votes were made to fail above, and the reason is the number behind
  // "It is rude".
  expect(report?.body).toEqual({ qna_answer_id: 1301, qna_answer_flagging_reason_id: 1 });
});

test('a search stands in the address: it survives a reload, a visit to a question, and a late reply', async ({
  page,
  sandbox,
}) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/questions');
  await expect(page).toHaveURL('/en/learn/questions/overview');
  const search = page.getByRole('searchbox', { name: "What's your question about?" });
  const cards = page.locator('.question-card');
  // The first page holds ten questions. Bringing the last one into view loads the other four.
  await expect(cards).toHaveCount(10);
  await cards.last().scrollIntoViewIfNeeded();
  await expect(cards).toHaveCount(14);

  // A percent sign has to be escaped in an address, so "100%" becomes "100%25". The reload shows
  // that it is turned back into what was typed.
  await search.fill('100%');
  await expect(page).toHaveURL(/\?search_terms=100%25$/);
  await page.reload();
  await expect(search).toHaveValue('100%');
  await expect(page.getByText("No results for '100%'.")).toBeVisible();

  // Holds only the replies to searches that begin with "how", so the later search for "why"
  // overtakes them.
  const release = await sandbox.holdBack('public/qna/questions?search_terms=how*');
  const late = page.waitForResponse(/search_terms=how/);
  await search.fill('how');
  await expect(page).toHaveURL(/\?search_terms=how$/);
  await search.fill('why');
  await expect(cards).toHaveCount(4);
  release();
  // Waits for the whole body of the outdated reply. Only then does the repeated count show that it
  // has not replaced the four newer results.
  await (await late).finished();
  await expect(cards).toHaveCount(4);
  await cards.first().getByRole('link', { name: 'Mathematics' }).click();
  // The pattern allows nothing else in the query, so choosing a subject has to drop the search
  // terms.
  await expect(page).toHaveURL(/\?subject_id=\d+$/);
  await expect(cards).toHaveCount(2);
  await cards.first().getByRole('link', { name: 'Why are there two solutions?' }).click();
  await expect(page.getByRole('heading', { name: 'Answer from a tutor' })).toBeVisible();
  await page.goBack();
  await expect(cards).toHaveCount(2);
  await page.getByRole('link', { name: 'My answers' }).click();
  await expect(page.locator('.community-answer')).toHaveCount(2);
});

test('visitors are invited to answer, and a question that is gone says so', async ({ page }) => {
  await page.goto('/en/learn/question/12');
  await button(page, 'Answer first').click();
  await expect(dialog(page)).toBeVisible();

  await page.goto('/en/learn/question/1');
  await expect(heading(page, 'This question has been deleted')).toBeVisible();
  // A page drawn by scripts can't set its own HTTP status afterwards. Prerendering services read
  // it from this tag, and 410 means gone for good.
  await expect(page.locator('meta[name=prerender-status-code]')).toHaveAttribute('content', '410');
});

test('whoever is new is told how it works; whom the school keeps out finds nothing', async ({ page, sandbox }) => {
  // An empty list means that nothing has been explained to this user yet, so the explanation is
  // due as soon as the user data arrives.
  await sandbox.set('accounts', { username: 'emma', viewed_one_off_explanation_blocks: [] });
  await sandbox.signIn('emma');
  // On a slow line, the first question comes first.
  const release = await sandbox.holdBack('get_user_data');
  const isKnown = page.waitForResponse('**/get_user_data');
  await page.goto('/en/learn/questions');
  await button(page, 'Ask a question').click();
  const field = dialog(page).getByRole('textbox');
  await field.fill('Why');
  release();
  await (await isKnown).finished();
  // Types key by key after the user data has come. An explanation that opened now would take the
  // focus and add a second dialog.
  await field.pressSequentially(' is it green?', { delay: 30 });
  await expect(dialog(page)).toHaveCount(1);
  await page.keyboard.press('Escape');
  await expect(page.locator('.onboarding-modal')).toBeVisible();
  // The account changes on the server only. The full page load that follows makes the application
  // ask for it again.
  await sandbox.set('accounts', { username: 'emma', can_access_qna: false });
  await page.goto('/en/learn/questions');
  await expect(page).toHaveURL('/en/learn/404');
});

test('what a new user asks waits for a tutor, and so does the user after two questions', async ({ page, sandbox }) => {
  await sandbox.set('accounts', { username: 'emma', new_user: true });
  await sandbox.signIn('emma');
  for (const question of ['Why is a leaf green?', 'Why does it fall?']) {
    await page.goto('/en/learn/topics/1');
    await button(page, 'Ask a question').click();
    await expect(dialog(page)).toContainText('Your account is new.');
    await dialog(page).getByRole('textbox').fill(question);
    await button(page, 'Ask your question').click();
    // Leaving for the next round before this heading shows could cut off the request that saves
    // the question.
    await expect(heading(page, question)).toBeVisible();
    await expect(page.getByText('Your question will become visible to other users after')).toBeVisible();
  }
  await page.getByRole('link', { name: 'Forum' }).click();
  await button(page, 'Ask a question').click();
  await expect(dialog(page)).toContainText("Your last two questions haven't yet been checked by a tutor.");
  await expect(dialog(page).getByRole('textbox')).toHaveCount(0);
});

test('on a phone, a photo can be taken for an answer', async ({ page, sandbox }) => {
  // The camera's answer is fixed beforehand. The picture gets its name from the last part of this
  // path, "illustration-math.svg".
  await playPhoneShell(page, 'android', { 'Camera.getPhoto': { webPath: '/pictures/illustration-math.svg' } });
  await sandbox.signIn('emma');
  await page.setViewportSize({ width: 390, height: 844 });
  // The shell opens the home page, whatever the address.
  await page.goto('/en/learn/recent');
  await page.getByRole('link', { name: 'More', exact: true }).click();
  await page.getByRole('link', { name: 'Questions' }).click();
  await page.getByRole('link', { name: 'Do plants breathe at night?' }).click();
  await button(page, 'Answer first').click();
  await button(page, 'Add image').click();
  await button(page, 'Take a photo').click();
  await expect(button(page, 'illustration-math.svg')).toBeVisible();
  await expect(page.getByText('You have added an image.')).toBeVisible();
  // A picture alone is no answer: without text it can't be sent.
  await expect(button(page, 'Reply')).toBeDisabled();
});
