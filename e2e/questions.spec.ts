/*
 * Answers whole exercises about topics, from the first question to the results, and compares what
 * the page shows with what the server received and recorded. The helpers type, match and goOn
 * carry a test through one question each time, so the calls must follow the order of the questions
 * in the topic. Failing servers are simulated by faults that are used up after a set number of
 * requests.
 */
import type { Page } from 'playwright/test';
import { test } from './practiceWorld.ts';
import { button, expect } from './world.ts';

/** Fills all fields of the question and presses Enter in the last one. */
async function type(page: Page, ...texts: string[]) {
  const fields = page.locator('.question-section').getByRole('textbox');
  // Waits for a question with this many fields, so that nothing is typed into the previous one
  // while the page changes. It also catches a call that is out of step with the questions.
  await expect(fields).toHaveCount(texts.length);
  for (const [index, text] of texts.entries()) await fields.nth(index).fill(text);
  await fields.last().press('Enter');
}

async function match(page: Page, pairs: Record<string, RegExp>) {
  // The pairs are clicked in the order they are written, each term before its definition.
  for (const [term, definition] of Object.entries(pairs)) {
    await button(page, term).click();
    await page.getByRole('button', { name: definition }).click();
  }
}
const goOn = (page: Page) => button(page, 'Next').click();
const expectResults = (page: Page) => expect(page).toHaveURL(/\/en\/learn\/test-results\/1\/regular$/);

test('every type of question is answered, to the results', async ({ page, questions }) => {
  await questions.open(1);
  // One letter is wrong in the first text. Accepting the typo sends the corrected "photosynthesis"
  // with true in the same position, and null for the three that needed no check.
  await type(page, 'photosynthesys', 'CO2', 'water', 'oxygen');
  await expect(page.getByText('Did you make a typo?').first()).toBeVisible();
  // Enter says yes, and the next one goes on.
  await page.keyboard.press('Enter');
  await expect(page.getByText("That's correct!").first()).toBeVisible();
  await page.keyboard.press('Enter');

  // Options are chosen with the mouse or by their number, and check themselves.
  await button(page, 'Light').click();
  // The second option is "Salt", as the answers at the end show.
  await page.keyboard.press('2');
  await goOn(page);

  await match(page, { Petal: /insects/, Stamen: /pollen$/, Pistil: /Receives/, Sepal: /Protects/ });
  await button(page, 'Check').click();
  await expect(page.getByText("That's correct!").first()).toBeVisible();
  await goOn(page);

  await button(page, 'View answer').click();
  // By the second click of a slow double click, "Skip" is there.
  await button(page, 'Yes').dblclick({ delay: 200 });
  await button(page, 'In the chloroplasts').click();
  await goOn(page);

  // The server judges this one, and gives a tip first.
  await type(page, 'pores');
  await expect(page.locator('.answer-tip')).toContainText('Think of a word that begins with');
  await expect(page.getByRole('status')).toHaveText(/^Tip: Think of a word/);
  await type(page, 'stomata');
  await goOn(page);
  await expectResults(page);
  // The array must match in length too: six questions, six answers. "pores" is not among them,
  // since it only led to a tip, and the answer that was viewed and confirmed counts as "true"
  // without an id.
  expect(await questions.answers()).toMatchObject([
    { answer_texts: ['photosynthesis', 'CO2', 'water', 'oxygen'], typochecker_accepted: [true, null, null, null] },
    { answer_texts: ['Light', 'Salt'] },
    { matched_answers: [1, 2, 3, 4].map((id) => ({ answer_id: id, answer_variation_id: id + 10 })) },
    { answer_text: 'true', answer_id: null },
    { answer_texts: ['In the chloroplasts'] },
    { answer_text: 'stomata' },
  ]);
});

test('answers that the servers lack are sent again, also after a reload, and no question is asked twice', async ({
  page,
  questions,
  sandbox,
}) => {
  await questions.open(3);
  // Uses up two attempts to send the first answer. The reload comes while it may still be unsent,
  // so it has to be kept outside the page's memory.
  await sandbox.set('faults', { path: 'exercises/1/exercise_answers', status: 500, times: 2 });
  await type(page, 'The train to London leaves at nine');
  await goOn(page);
  await page.reload();
  await button(page, 'ticket').click();
  await goOn(page);
  await type(page, 'went', 'was', 'had', 'read');
  await goOn(page);
  await match(page, {
    'Mind the gap!': /platform/,
    'Any allergies?': /restaurant/,
    'Fasten your seat belts.': /plane/,
  });
  await button(page, 'Check').click();
  await goOn(page);
  await expectResults(page);
  // Sending again must not record an answer twice: four questions have one answer each.
  expect(await questions.countRecorded()).toEqual([1, 1, 1, 1]);
  // Two were refused, and none was sent without need.
  expect(await questions.answers()).toHaveLength(6);
});

test('an answer that the servers take only later counts in the results that are open by then', async ({
  page,
  questions,
  sandbox,
}) => {
  await questions.open(3);
  await type(page, 'The train to London leaves at nine');
  await goOn(page);
  await button(page, 'ticket').click();
  await goOn(page);
  await type(page, 'went', 'was', 'had', 'read');
  await goOn(page);
  await match(page, {
    'Mind the gap!': /platform/,
    'Any allergies?': /restaurant/,
    'Fasten your seat belts.': /plane/,
  });
  // Set only now, after three answers have gone out, so that the faults hit the last one. Three
  // refusals keep it waiting until the results are open.
  await sandbox.set('faults', { path: 'exercises/1/exercise_answers', status: 500, times: 3 });
  await button(page, 'Check').click();
  await goOn(page);
  await expectResults(page);
  // It is sent once more when they open.
  const result = page.getByRole('main');
  await expect(result).toContainText('4 of 4');
  await expect(result.getByText('Skipped')).toHaveCount(0);
});

test('each press of Enter does one thing with several answers in mind', async ({ page, questions }) => {
  // The first three questions are skipped to reach the one that is answered in the mind.
  await questions.open(2);
  for (const question of ['Solve', 'What is the discriminant', 'Complete the table']) {
    await expect(page.locator('.question-section')).toContainText(question);
    await button(page, 'Skip').click();
  }
  await expect(button(page, 'View answer')).toBeVisible();
  // Each press reveals one intermediate answer and no more, so the count goes 1, 2, 3. The fourth
  // press must stay on this question, and only the fifth moves on.
  for (const number of [1, 2, 3]) {
    await page.keyboard.press('Enter');
    await expect(page.getByText('Intermediate answer')).toHaveCount(number);
  }
  await page.keyboard.press('Enter');
  // The marks can still be taken back.
  await expect(page.getByText('I was right')).toHaveCount(3);
  await page.keyboard.press('Enter');
  await expect(page.getByText('A ball is thrown up.')).toBeVisible();
});

test('a question is rewritten to what its learner likes, and a wrong answer to it explained', async ({
  page,
  questions,
  sandbox,
}) => {
  await questions.open(2);
  const question = page.locator('.question-section');
  // "step by step" belongs to the fourth question, which is skipped as well; the fifth is the one
  // to be rewritten.
  for (const text of ['Solve', 'What is the discriminant', 'Complete the table', 'step by step']) {
    await expect(question).toContainText(text);
    await button(page, 'Skip').click();
  }
  const interest = page.getByLabel('User interest');
  // The second interest replaces the first. If the rewritten text were sent instead of the first
  // one, the second request would differ from the first and still speak of football.
  for (const liked of ['football', 'cats']) {
    await interest.fill(liked);
    await interest.press('Enter');
    await expect(question).toContainText(`Imagine it is about ${liked}.`);
  }
  // Each time it is the first text that is rewritten.
  const sent = (await sandbox.requests(/personalized_question$/)).map(({ body }) => body as { question: unknown[] });
  expect(sent[1]?.question).toEqual(sent[0]?.question);

  await button(page, 'View theory').click();
  await expect(page.getByText('Keep the balance')).toBeVisible();
  await page.keyboard.press('Escape');
  await type(page, '7');
  // Once the answer is given, the question may not be rewritten any more.
  await expect(interest).toBeDisabled();
  await button(page, 'View explanation').click();
  await expect(page.getByText('Good that you ask!')).toBeVisible();
  await goOn(page);
  await expectResults(page);
});

test('a pause keeps the time and the answers', async ({ page, questions, sandbox }) => {
  await questions.open(2);
  await type(page, '2', '3');
  // Waits until at least two seconds have been counted, so that there is time to keep.
  await expect(page.getByRole('timer')).toHaveText(/00:0[2-9]/);
  await button(page, 'Pause').click();
  await expect(page.getByText('The exercise is paused')).toBeVisible();
  // The list must match in length, so the pause sends exactly one update.
  expect(await sandbox.requests('PATCH stage_exercises/1')).toMatchObject([
    { body: { time_spent: expect.any(Number) } },
  ]);
  // Opened by its address, the exercise continues at the second question, because the first was
  // answered before the pause.
  await page.goto('/en/learn/exercise/1/regular');
  await expect(page.getByText('What is the discriminant of')).toBeVisible();
  await expect(page.getByRole('timer')).toHaveText(/00:0[2-9]/);
});
