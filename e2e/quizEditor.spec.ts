/*
 * Drives the quiz editor through Playwright against a sandbox that signs users in, logs requests,
 * makes chosen requests fail and holds some back until the returned function is called. The tests
 * type into a question, then compare what the page shows with what was sent, or with what a second
 * tab or device shows. Dispatched blur and focus events stand for leaving and returning to a
 * window, which is how the tests steer when work is sent and fetched. Order matters: a fault or
 * hold is set before the request it must catch, and a wait for a response begins before whatever
 * triggers it.
 */
import type { Page } from 'playwright/test';
import type { QuestionFormData } from '../src/quizzes/editor/records.ts';
import { button, expect, openByHistory, test } from './world.ts';

test('a quiz is made, written, published and played', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/recent');
  await button(page, 'New').click();
  await button(page, /^Quiz/).click();
  await page.getByLabel('Give your quiz a title').fill('Rivers of Europe');
  await button(page, 'Subject').click();
  await button(page, 'Geography').click();
  await button(page, 'Create').click();

  await button(page, 'Create new question').last().click();
  await button(page, 'Multiple choice').click();
  // The locator is looked up again at each use, so indexes follow the fields as rows come and go.
  // Index 0 is the wide first field, 1 takes the question text and 2 the first answer.
  const fields = page.locator('.quiz-question-editor [contenteditable=true]');
  await expect(fields).toHaveCount(4);
  // boundingBox() gives null for an element that is not visible; the optional chaining turns that
  // into undefined, which fails the comparison instead of throwing.
  expect((await fields.first().boundingBox())?.width).toBeGreaterThan(600);
  await fields.nth(1).fill('Which one flows through Paris?');
  await fields.nth(2).click();
  // Enter has to carry the cursor to the next answer, because nothing is clicked between the
  // rivers. The Enter after 'Loire' may leave an empty row behind, and that row must not turn up
  // in the saved answers.
  for (const river of ['Seine', 'Rhine', 'Loire']) {
    await page.keyboard.type(river);
    await page.keyboard.press('Enter');
  }
  const publish = button(page, 'Publish');
  // At this point the text and three answers are filled in but none is marked as correct. Ticking
  // Option 1 is the single step between the disabled and the enabled button, so it is what
  // completes the question.
  await expect(page.getByText('Question 1 is not complete')).toBeVisible();
  await expect(publish).toBeDisabled();
  // The force option skips Playwright's check that the box itself can receive the click, which
  // would otherwise hold up a checkbox covered by its own styling.
  await page.getByRole('checkbox', { name: 'Option 1' }).check({ force: true });
  await expect(publish).toBeEnabled();
  // Fewer than four saves for a text, three answers and a tick means that typing is bundled rather
  // than sent per key. The log is read once, without retrying, so the final save must be in it by
  // the time Publish is enabled. toMatchObject ignores extra properties but compares array
  // lengths, so exactly three answers may be sent.
  const saves = await sandbox.requests(/^PATCH questions/);
  expect(saves.length).toBeLessThan(4);
  expect(saves.at(-1)?.body).toMatchObject({
    question: {
      answers_attributes: [
        { answer: '<p>Seine</p>', is_correct: true },
        { answer: '<p>Rhine</p>', is_correct: false },
        { answer: '<p>Loire</p>', is_correct: false },
      ],
    },
  });

  await publish.click();
  await expect(page.getByRole('heading', { name: 'Play this Geography quiz' })).toBeVisible();
  await expect(page).toHaveURL(/\/rivers-of-europe$/);
  await button(page, 'Start the quiz').click();
  await expect(page.getByText('Which one flows through Paris?')).toBeVisible();
});

test('what is typed last is saved on leaving, behind a slow save too; what was undone stays undone', async ({
  page,
  sandbox,
}) => {
  await sandbox.signIn('noor');
  await page.goto('/en/learn/edit-quiz/7/70003');
  const title = page.locator('.title-field [contenteditable=true]');
  // Places count from 1 here, as in the list on screen, while nth() counts from 0: item(3) is
  // nth(2), the row whose text starts with '3.'.
  const item = (place: number) => page.locator('.quiz-question-item').nth(place - 1);
  await title.fill('Alps');
  // The second title is typed and the question left while requests for it are held. The newest
  // text therefore has to queue behind a save that is still under way, and must show in the list
  // once release() lets that one through.
  const release = await sandbox.holdBack('questions/70003');
  await expect(page.getByText('Changes are saved')).toBeVisible();
  await title.fill('Alps and lakes');
  await item(4).getByRole('link').click();
  release();
  await expect(item(3)).toContainText('Alps and lakes');

  await item(3).getByRole('link').click();
  await expect(title).toHaveText('Alps and lakes');
  // No wait for a save follows, so the undo meets text that may still be on its way out. The empty
  // title afterwards shows that the undo goes back past 'Alps and lakes' too, not just past the
  // last edit.
  await title.fill('Nonsense');
  await item(3).getByRole('button', { name: 'More options' }).click();
  await button(page, 'Undo changes').click();
  await button(page, 'Confirm').click();
  await expect(page.getByText('The changes have been reversed')).toBeVisible();
  await expect(title).toHaveText('');
  await item(4).getByRole('link').click();
  await expect(page.locator('.matching-question')).toBeVisible();
  // Leaving a question sends what is unsaved, so going to item 4 is the moment at which 'Nonsense'
  // could slip out after all. A GET as the last request for this question proves that no PATCH
  // came after the undo.
  const requests = await sandbox.requests(/questions\/70003/);
  expect(requests.at(-1)?.method).toBe('GET');
  await expect(item(3)).toContainText('3. ...');
});

test('a type of question is explained once; a question that did not load is asked for again', async ({
  page,
  sandbox,
}) => {
  await sandbox.signIn('emma');
  const items = page.locator('.quiz-question-item');
  // A tablet that is turned has room for a question beside the list.
  await page.setViewportSize({ width: 800, height: 1100 });
  await page.goto('/en/learn/edit-quiz/4');
  // This wait makes sure the page has been built at the narrow width before it is turned. Without
  // it the resize could come first, and the test would merely cover a page that was wide from the
  // start.
  await button(page, 'Create new question').waitFor();
  await page.setViewportSize({ width: 1100, height: 800 });
  await expect(page.locator('.title-field')).toBeVisible();
  // Each fault lasts for one request, and the same link is clicked three times: the first click
  // meets the 404, the second the 500, the third gets an answer. A failure that was remembered, or
  // a click ignored because the item is already selected, would break the chain. The array mixes
  // numbers and strings, hence the cast of text.
  for (const [status, text] of [
    [404, "This question doesn't exist (any more)"],
    [500, 'Something went wrong. Please try again'],
  ]) {
    await sandbox.set('faults', { path: 'questions/40002', status, times: 1 });
    await items.nth(1).getByRole('link').click();
    await expect(page.getByText(text as string)).toBeVisible();
  }
  await items.nth(1).getByRole('link').click();
  await expect(page.locator('.title-field')).toBeVisible();

  const addBlanks = async () => {
    await button(page, 'Create new question').click();
    await button(page, 'Fill in the blanks').click();
  };
  await addBlanks();
  await expect(page.getByRole('dialog', { name: 'Fill in the blanks' })).toBeVisible();
  // The count is taken while the explanation is open, so that closing it must add exactly one
  // request for the user's data. Polling until that request is logged also keeps the second
  // addBlanks() from starting before the page has asked again whether the explanation was seen.
  const { length } = await sandbox.requests('get_user_data');
  await page.keyboard.press('Escape');
  await expect.poll(async () => (await sandbox.requests('get_user_data')).length).toBe(length + 1);
  await addBlanks();
  await expect(page).toHaveURL(/40005$/);
  // The log covers the whole test, so one entry for two added questions means that the second did
  // not ask for the explanation at all.
  expect(await sandbox.requests(/explanation_blocks/)).toHaveLength(1);
});

test('a reload right after the last key, while saving fails, loses nothing; nor does half a pair get lost', async ({
  page,
  sandbox,
}) => {
  await sandbox.signIn('noor');
  await page.goto('/en/learn/edit-quiz/7/70003');
  const title = page.locator('.title-field [contenteditable=true]');
  await title.fill('Alps');
  await expect(page.getByText('Changes are saved')).toBeVisible();
  await sandbox.set('expire-tokens');
  // The fault is limited to PATCH, so the reloaded page can still read the question. Two saves
  // fail, which covers one attempt before the reload and one after it; a later attempt has to
  // succeed before 'Just now saved' can appear.
  await sandbox.set('faults', { path: 'questions/70003', method: 'PATCH', status: 500, times: 2 });
  await title.fill('Alps and lakes');
  // The reload follows the typing at once, with no wait for a save, so the title has to outlast
  // the page that it was typed in.
  await page.reload();
  await expect(title).toHaveText('Alps and lakes');
  await expect(page.getByText('Just now saved')).toBeVisible();

  // The page that closes sends it, and so does the next one.
  await button(page, 'Add option').click();
  await page.keyboard.type('Basel');
  await page.reload();
  // The pattern /./ accepts any text that is not empty, so the first three options merely have to
  // be filled. The array also fixes the number of options at four: 'Basel' sent by both the
  // closing and the next page must not appear twice.
  await expect(page.locator('.question-options [contenteditable=true]')).toHaveText([/./, /./, /./, 'Basel']);

  await page.locator('.quiz-question-item').nth(3).getByRole('link').click();
  const fields = page.locator('.question-pairs [contenteditable=true]');
  await fields.first().waitFor();
  // The count is taken before the row is added, because a pair brings two fields. With 6 fields,
  // for example, the new ones get indexes 6 and 7; nth(count) is then the first half and its
  // partner stays empty. The half pair must come back after a visit to another question.
  const count = await fields.count();
  await page.locator('.matching-question .add-row').click();
  await expect(fields).toHaveCount(count + 2);
  await fields.nth(count).fill('Half');
  await page.locator('.quiz-question-item').nth(2).getByRole('link').click();
  await expect(title).toHaveText('Alps and lakes');
  await page.locator('.quiz-question-item').nth(3).getByRole('link').click();
  await expect(fields.nth(count)).toHaveText('Half');
});

test('a saved question of each type can be changed, text and answers, and all of it is there again', async ({
  page,
  sandbox,
}) => {
  await sandbox.signIn('noor');
  await page.goto('/en/learn/edit-quiz/7');
  // While the panel is marked busy this matches nothing, so clicks and counts that retry wait for
  // the list to settle.
  const items = page.locator('.questions-panel:not([aria-busy]) .quiz-question-item');
  const editor = page.locator('.quiz-question-editor:not([aria-hidden])');
  const fields = editor.locator('[contenteditable=true], input[type=text]');
  const isSaved = () => expect(page.getByText('Just now saved')).toBeVisible();
  // The place counts from 0. Waiting for the selected row's number and then for a second field
  // keeps write() and read() from acting on the question that was open before.
  const open = async (place: number) => {
    await items.nth(place).getByRole('link').click();
    await expect(page.locator('.quiz-question-item.selected')).toContainText(`${place + 1}. `);
    await fields.nth(1).waitFor();
  };
  // Questions with blanks need their own route. fill() replaces all of a field's content, which
  // would wipe the blanks out of the text, so the new words are typed in front of it after Home.
  // Other questions get a different value per field, such as 'Corrected 2 0' and 'Corrected 2 1',
  // so that swapped or doubled fields are noticed.
  const write = async (text: string) => {
    const blanks = editor.locator('.inline-answer');
    if (await blanks.count()) {
      await blanks.first().click();
      await expect(page.getByLabel('Add an answer')).toBeFocused();
      await page.getByLabel('Add an answer').fill(`${text} blank`);
      // At its lower edge: the press ends the writing, which must not move the button away.
      await button(page, 'Save').click({ position: { x: 40, y: 46 } });
      await fields.nth(1).press('Home');
      await page.keyboard.type(text);
      await fields.first().fill(text);
    } else for (const [index, field] of (await fields.all()).entries()) await field.fill(`${text} ${index}`);
    for (const box of await editor.getByRole('checkbox', { name: /^Option/ }).all()) await box.check({ force: true });
  };
  /** An empty field waits for the next answer only while somebody writes. */
  const read = () =>
    editor.locator('[contenteditable=true], input').evaluateAll((all) =>
      all.flatMap((field) => {
        if (!(field instanceof HTMLInputElement)) return field.textContent || [];
        return field.type === 'checkbox' ? field.checked : field.value || [];
      }),
    );

  await items.last().waitFor();
  // These are places of questions that the quiz already has. The loop adds the count before each
  // creation, which is the place of the new question if it lands at the end: with 8 items it
  // becomes place 8, and the list must grow to 9.
  const places = [0, 2, 3, 7];
  for (const type of ['Open question', 'Dictation', 'Dictation with options']) {
    places.push(await items.count());
    await button(page, 'Create new question').click();
    await button(page, type).click();
    await expect(items).toHaveCount((places.at(-1) as number) + 1);
    await open(places.at(-1) as number);
    await write(type);
    await isSaved();
  }
  const written: unknown[][] = [];
  // Nothing waits for a save here. Each question is left as soon as it is written and read, so
  // opening the next one must not cost any of it.
  for (const place of places) {
    await open(place);
    await write(`Corrected ${place}`);
    written.push(await read());
  }
  // Polling is needed because a question's answers can fill in after open() returns. The first
  // comparison runs in the page that did the writing, the second after a reload, when everything
  // has to be built up anew.
  const compare = async () => {
    for (const [index, place] of places.entries()) {
      await open(place);
      await expect.poll(read).toEqual(written[index]);
    }
  };
  await compare();
  await page.reload();
  await compare();
});

test('what the servers refuse is neither lost nor left out of what is published', async ({ page, sandbox }) => {
  await sandbox.signIn('noor');
  await page.goto('/en/learn/edit-quiz/7/70003');
  const title = page.locator('.title-field [contenteditable=true]');
  const open = (place: number) => page.locator('.quiz-question-item').nth(place).getByRole('link').click();
  // One use per fault: a single save is refused and the next goes through. The same object serves
  // both refusals in this test.
  const refusal = { status: 422, body: { error: 'This title is taken' }, times: 1 };
  await sandbox.set('faults', { path: 'questions/70003', method: 'PATCH', ...refusal });
  await title.fill('Alps');
  await expect(page.getByText('Oops! Something went wrong!')).toBeVisible();
  await open(3);
  await page.locator('.matching-question').waitFor();
  await open(2);
  await expect(title).toHaveText('Alps');
  await openByHistory(page, '/quizzes/7');
  await page.goBack();
  await expect(title).toHaveText('Alps');
  // Publishing has to stop at the refused title. The servers' own text must appear, and the empty
  // log shows that no request to publish was made while 'Alps' was still unsaved.
  await button(page, 'Publish').click();
  await expect(page.getByText('This title is taken')).toBeVisible();
  expect(await sandbox.requests('quizzes/publish')).toEqual([]);

  // Ticking another option starts a new save, which has to take the refused title along. In the
  // expected body {} accepts any answer, so just the title, the second answer's mark and the
  // number of three are fixed.
  await page.getByRole('checkbox', { name: 'Option 2' }).check({ force: true });
  await expect(page.getByText('Just now saved')).toBeVisible();
  const [last] = (await sandbox.requests(/^PATCH/)).slice(-1);
  expect(last?.body).toMatchObject({
    question: { title: '<p>Alps</p>', answers_attributes: [{}, { is_correct: true }, {}] },
  });
  await expect(page.getByRole('img', { name: 'unpublished' })).toBeVisible();

  // What is typed while it goes along with the next change does not bring it twice.
  const options = page.locator('.question-options [contenteditable=true]');
  // Dispatching the event on the window leaves the cursor where it is, so typing can go on as if
  // the user had merely looked away.
  const postNow = () => page.evaluate(() => dispatchEvent(new Event('blur')));
  await sandbox.set('faults', { path: 'questions/70003', method: 'PATCH', ...refusal });
  // The wait is created before the option is added and awaited after the typing; begun later, it
  // could miss a refusal that had already come back.
  const isRefused = page.waitForResponse((response) => response.status() === 422);
  await button(page, 'Add option').click();
  await page.keyboard.type('Basel');
  await isRefused;
  const release = await sandbox.holdBack('questions/70003');
  // 'Basel' was refused and travels again with the new title. While that save is held the first
  // option changes too, so a second save is due before the first is answered. After release() the
  // last list must still contain 'Basel' once, not as a second new answer.
  await title.fill('Alps and lakes');
  await postNow();
  await options.first().fill('Berne');
  await postNow();
  release();
  const listSent = async () => {
    const { body } = (await sandbox.requests(/^PATCH/)).at(-1) ?? {};
    return (body as { question: QuestionFormData }).question.answers_attributes?.map(({ answer }) => answer);
  };
  // Answers typed here carry paragraph tags, while 'Zürich' and 'Geneva' were not touched and go
  // back as plain text.
  await expect.poll(listSent).toEqual(['<p>Berne</p>', 'Zürich', 'Geneva', '<p>Basel</p>']);
  await button(page, 'Publish').click();
  await expect(page.getByText('Your quiz has been published')).toBeVisible();
});

test('who goes on with a question in another tab loses nothing in either', async ({ page, context, sandbox }) => {
  await sandbox.signIn('noor');
  // A page from the same context shares cookies and local storage with the first one, as two tabs
  // of one browser do.
  const other = await context.newPage();
  const fields = (tab: Page) => tab.locator('.quiz-question-editor [contenteditable=true]');
  const isSaved = (tab: Page) => expect(tab.getByText('Just now saved')).toBeVisible();
  for (const tab of [page, other]) {
    await tab.goto('/en/learn/edit-quiz/7/70003');
    // The fifth field is the third option, so both tabs hold the complete question before either
    // writes. The other tab therefore starts from a version without 'Alps', and its save must not
    // put the old title back.
    await fields(tab).nth(4).waitFor();
  }
  await fields(page).first().fill('Alps');
  await isSaved(page);
  await fields(other).nth(1).fill('Where do they meet?');
  await isSaved(other);

  // Playwright treats each page as the active one, so switching tabs fires no events by itself.
  // Blur comes first, so that the tab being left can send its work before the tab being entered
  // looks for news. Passing the same tab twice means leaving it and coming back.
  const goTo = async (tab: Page, former: Page) => {
    await former.evaluate(() => dispatchEvent(new Event('blur')));
    await tab.evaluate(() => dispatchEvent(new Event('focus')));
  };
  await goTo(page, other);
  await expect(fields(page)).toHaveText(['Alps', 'Where do they meet?', 'Bern', 'Zürich', 'Geneva']);
  await fields(page).nth(2).fill('In Berne');
  await goTo(other, page);
  await expect(fields(other)).toHaveText(['Alps', 'Where do they meet?', 'In Berne', 'Zürich', 'Geneva']);

  // Also with the cursor in a field before the other tab's work shows.
  const write = async (title: string) => {
    await fields(other).first().fill(title);
    await other.evaluate(() => dispatchEvent(new Event('blur')));
    await isSaved(other);
  };
  await write('Lakes');
  // The refresh that focus starts is held until the cursor stands before the question mark.
  // 'Lakes' then arrives in the title while the text field is in use, and ' in the end' must still
  // land at the cursor: 'Where do they meet' + ' in the end' + '?'.
  const showLakes = await sandbox.holdBack('questions/70003');
  await page.evaluate(() => dispatchEvent(new Event('focus')));
  await fields(page).nth(1).press('End');
  await page.keyboard.press('ArrowLeft');
  showLakes();
  await expect(fields(page).first()).toHaveText('Lakes');
  await page.keyboard.type(' in the end');
  await expect(fields(page).nth(1)).toHaveText('Where do they meet in the end?');
  await isSaved(page);

  // A dialog finds the field again that has opened it, and the other tab's work shows afterwards.
  await write('Streams');
  const showStreams = await sandbox.holdBack('questions/70003');
  await page.evaluate(() => dispatchEvent(new Event('focus')));
  await fields(page).nth(1).press('End');
  await button(page, 'Add a formula').click();
  await page.getByRole('textbox', { name: 'Formula' }).fill('x^2');
  // Awaiting this response before pressing Add guarantees that the news arrives while the dialog
  // is open. The formula must then still find its field, and 'Streams' may wait until the tab is
  // next entered.
  const hasArrived = page.waitForResponse('**/questions/70003');
  showStreams();
  await hasArrived;
  await button(page, 'Add').click();
  const formula = fields(page).nth(1).locator('.ql-formula');
  await expect(formula).toBeVisible();
  await goTo(page, page);
  await expect(fields(page).first()).toHaveText('Streams');
  await expect(formula).toBeVisible();

  // What shows late does not take the place of a question that was opened meanwhile.
  await write('Rivers');
  // Both requests are held so that their order can be forced: the refresh of 70003 is answered
  // first, though 70004 has already been clicked, and only then is 70004 let through.
  const showRivers = await sandbox.holdBack('questions/70003');
  const open = await sandbox.holdBack('questions/70004');
  await page.evaluate(() => dispatchEvent(new Event('focus')));
  await page.locator('.quiz-question-item').nth(3).getByRole('link').click();
  const isShown = page.waitForResponse('**/questions/70003');
  showRivers();
  await isShown;
  open();
  await expect(page.locator('.matching-question')).toBeVisible();
});

test('who changes other answers of a question on a second device loses none', async ({ page, sandbox }) => {
  await sandbox.signIn('noor');
  const phone = await sandbox.openDevice('noor');
  const options = (device: Page) => device.locator('.question-options [contenteditable=true]');
  for (const device of [page, phone]) {
    await device.goto('/en/learn/edit-quiz/7/70003');
    await expect(options(device)).toHaveText(['Bern', 'Zürich', 'Geneva']);
  }
  // Text is added at the end of what the option holds by then, so results build on each other:
  // 'Bern' + 'e' gives 'Berne', and ' city' later makes it 'Berne city'.
  const write = async (device: Page, place: number, text: string) => {
    await options(device).nth(place).press('End');
    await device.keyboard.type(text);
  };
  await write(phone, 0, 'e');
  await expect(phone.getByText('Just now saved')).toBeVisible();
  // This device still has 'Bern' from its first load and changes two other answers. Saving them
  // has to bring in 'Berne' rather than overwrite it, and no focus event helps it to do so.
  await page.getByRole('checkbox', { name: 'Option 2' }).check({ force: true });
  await write(page, 2, ' city');
  await expect(options(page)).toHaveText(['Berne', 'Zürich', 'Geneva city']);
  await write(phone, 0, ' city');
  await expect(options(phone)).toHaveText(['Berne city', 'Zürich', 'Geneva city']);
  await expect(phone.getByRole('checkbox', { name: 'Option 2' })).toBeChecked();

  // While the servers do not tell what the other device has written, the save waits.
  await sandbox.set('faults', { path: 'questions/70003', method: 'GET', status: 500, times: 3 });
  await write(page, 1, ' city');
  await expect(options(page)).toHaveText(['Berne city', 'Zürich city', 'Geneva city']);
});

test('who looks elsewhere after adding an option goes on in the text as another device has it by then', async ({
  page,
  sandbox,
}) => {
  await sandbox.signIn('noor');
  const phone = await sandbox.openDevice('noor');
  const text = (device: Page) => device.locator('.quiz-question-editor [contenteditable=true]').nth(1);
  // This resolves at the next PATCH response of the device, so it has to be called before the
  // change and awaited after it.
  const isSaved = (device: Page) => device.waitForResponse((response) => response.request().method() === 'PATCH');
  for (const device of [page, phone]) {
    await device.goto('/en/learn/edit-quiz/7/70003');
    await text(device).waitFor();
  }
  await button(page, 'Add option').click();
  await page.evaluate(() => dispatchEvent(new Event('blur')));
  const isPhoneSaved = isSaved(phone);
  await text(phone).fill('Where does the government sit?');
  await isPhoneSaved;

  await page.evaluate(() => dispatchEvent(new Event('focus')));
  await expect(text(page)).toHaveText('Where does the government sit?');
  const isPageSaved = isSaved(page);
  await text(page).press('End');
  // insertText fires an input event without any key events, so the sentence arrives in one piece.
  await page.keyboard.insertText(' Choose one.');
  await isPageSaved;
  await phone.evaluate(() => dispatchEvent(new Event('focus')));
  await expect(text(phone)).toHaveText('Where does the government sit? Choose one.');
});

test('what is typed in an empty row of a question stays in it when another device has changed the question', async ({
  page,
  sandbox,
}) => {
  await sandbox.signIn('noor');
  const phone = await sandbox.openDevice('noor');
  const text = (device: Page) => device.locator('.quiz-question-editor [contenteditable=true]').nth(1);
  const answers = (device: Page) =>
    device.locator(':is(.question-options, .quiz-in-mind-question .question-block) [contenteditable=true]');
  for (const device of [page, phone]) {
    await device.goto('/en/learn/edit-quiz/7/70003');
    await answers(device).nth(2).waitFor();
  }
  const changeOnPhone = async (change: () => Promise<void>) => {
    const isSaved = phone.waitForResponse((response) => response.request().method() === 'PATCH');
    await change();
    await isSaved;
  };

  await button(page, 'Add option').click();
  await page.evaluate(() => dispatchEvent(new Event('blur')));
  await changeOnPhone(async () => {
    await button(phone, 'Add option').click();
    await phone.keyboard.type('Basel');
  });
  // The phone's 'Basel' is placed below the row that is still empty here, and the cursor must stay
  // in that row. 'Lausanne' therefore becomes the fourth answer, ahead of 'Basel'.
  await page.evaluate(() => dispatchEvent(new Event('focus')));
  await expect(answers(page).last()).toHaveText('Basel');
  await page.keyboard.type('Lausanne');
  await expect(answers(page)).toHaveText(['Bern', 'Zürich', 'Geneva', 'Lausanne', 'Basel']);

  /** The change brings the news while the cursor is in an empty row. */
  const typeAfterNews = async (news: string, change: () => Promise<void>, typed: string) => {
    await changeOnPhone(() => text(phone).fill(news));
    await change();
    await expect(text(page)).toHaveText(news);
    await page.keyboard.type(typed);
  };
  // An answer that is emptied and filled again must keep its place and its mark: 'Berne' stays
  // first and Option 1 stays ticked.
  await typeAfterNews('Which one is it?', () => answers(page).first().fill(''), 'Berne');
  await expect(answers(page)).toHaveText(['Berne', 'Zürich', 'Geneva', 'Lausanne', 'Basel']);
  await expect(page.getByRole('checkbox', { name: 'Option 1' })).toBeChecked();

  const addRow = async () => {
    await answers(page).last().press('End');
    await page.keyboard.type(' city');
    await page.keyboard.press('Enter');
  };
  // addRow turns 'Basel' into 'Basel city' and opens a row below it with Enter, so the news
  // arrives while the cursor is in that new row.
  await typeAfterNews('Which city is it?', addRow, 'Lugano');
  const all = ['Berne', 'Zürich', 'Geneva', 'Lausanne', 'Basel city', 'Lugano'];
  await expect(answers(page)).toHaveText(all);
  await page.evaluate(() => dispatchEvent(new Event('blur')));
  await expect(page.getByText('Just now saved')).toBeVisible();
  await phone.evaluate(() => dispatchEvent(new Event('focus')));
  await expect(answers(phone)).toHaveText(all);

  for (const device of [page, phone]) {
    await device.locator('.quiz-question-item').nth(7).getByRole('link').click();
    await expect(answers(device)).toHaveText(['Berlin']);
  }
  // Here a focus event fetches the news, not an edit. The new answer is clicked first, so that the
  // cursor is already in it.
  const addAnswer = async () => {
    await button(page, 'Add intermediate answer').click();
    await answers(page).last().click();
    await page.evaluate(() => dispatchEvent(new Event('focus')));
  };
  await typeAfterNews('Which one had a wall?', addAnswer, 'East and West');
  await expect(answers(page)).toHaveText(['Berlin', 'East and West']);
});

test('who has gone on before a copy of a quiz or a new one is there is not led to it', async ({ page, sandbox }) => {
  await sandbox.signIn('noor');
  await page.goto('/en/learn/quizzes/7');
  await button(page, 'More options').click();
  const copyQuiz = await sandbox.holdBack('user_quizzes/7/duplicate');
  const isCopied = page.waitForResponse('**/user_quizzes/7/duplicate');
  await button(page, 'Make a copy').click();
  await openByHistory(page, '/recent');
  copyQuiz();
  // waitForResponse resolves before the body is complete; finished() waits for the rest. Only then
  // could the page know its copy and wrongly lead there, so the steps that follow would run into
  // it.
  await (await isCopied).finished();

  await button(page, 'New').click();
  await button(page, /^Quiz/).click();
  await page.getByLabel('Give your quiz a title').fill('Rivers of Europe');
  await button(page, 'Subject').click();
  await button(page, 'Geography').click();
  const makeQuiz = await sandbox.holdBack('user_quizzes');
  await button(page, 'Create').click();
  // The dialog is closed while the request is held, so the message that the quiz exists comes to
  // somebody who has moved on, and the address must stay that of the recent items.
  await page.keyboard.press('Escape');
  makeQuiz();
  await expect(page.getByText('The quiz has been created')).toBeVisible();
  await expect(page).toHaveURL(/recent$/);
});

test('who goes on writing before a question, its copy or the published quiz is there loses no letter', async ({
  page,
  sandbox,
}) => {
  await sandbox.signIn('noor');
  await page.goto('/en/learn/edit-quiz/7/70003');
  const title = page.locator('.title-field [contenteditable=true]');
  const items = page.locator('.quiz-question-item');
  const isSaved = () => expect(page.getByText('Just now saved')).toBeVisible();
  await title.waitFor();
  const count = await items.count();
  // The text is typed while the answer is held, and the full stop after it has come. Nothing
  // clicks the title again in between, so the full stop is lost if the arrival moves the cursor.
  // Three rounds build up 'Alps.' + ' Lakes.' + ' Rivers.'.
  const goOnWhile = async (path: string, act: () => Promise<void>, text: string, isDone: () => Promise<void>) => {
    const release = await sandbox.holdBack(path);
    await act();
    await title.press('End');
    await page.keyboard.type(text);
    release();
    await isDone();
    await page.keyboard.type('.');
  };
  const copy = async () => {
    await items.nth(2).getByRole('button', { name: 'More options' }).click();
    await button(page, 'Duplicate').click();
  };
  await goOnWhile('questions/70003/duplicate', copy, 'Alps', () => expect(items).toHaveCount(count + 1));
  await isSaved();
  const publish = () => button(page, 'Publish').click();
  const isPublished = () => expect(page.getByText('Your quiz has been published')).toBeVisible();
  await goOnWhile('quizzes/publish', publish, ' Lakes', isPublished);
  await isSaved();
  // The full stop was typed after publishing, so the quiz must count as changed again.
  await expect(page.getByRole('img', { name: 'unpublished' })).toHaveCount(1);
  const add = async () => {
    await button(page, 'Create new question').click();
    await button(page, 'Multiple choice').click();
  };
  await goOnWhile('questions', add, ' Rivers', () => expect(items).toHaveCount(count + 2));
  await expect(title).toHaveText('Alps. Lakes. Rivers.');
});
