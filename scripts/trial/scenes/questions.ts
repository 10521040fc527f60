/*
 * Answers the questions of an exercise in the browser and starts a new exercise when the results
 * of the last one open. `prepare` moves the page on to a question and keeps its first words in
 * `beginning`; `work` uses them to choose the way of answering and then waits for a verdict. The
 * last id in `ids` is the exercise in progress, from which the address and the request path are
 * made. `read` gives the stored answers the same names as `work` does, so the two can be matched.
 */
import type { Page } from 'playwright';
import type { ContentExercise } from '../../../src/content/questions/records.ts';
import type { SceneMaker } from '../scene.ts';
import { waitUntil } from '../waitUntil.ts';
import { patienceMs } from '../world.ts';

/* The topic "Photosynthesis", with a question of nearly every type. Each is known by how it begins. */

const answers: Record<string, (page: Page) => Promise<unknown>> = {
  'What does a leaf do': async (page) => {
    const blanks = page.locator('.blank-input');
    for (const [index, text] of ['photosynthesis', 'CO2', 'water', 'oxygen'].entries())
      await blanks.nth(index).fill(text);
    // One Enter in the last blank sends all four, so it has to come after the loop.
    await blanks.last().press('Enter');
  },
  'Which two does a tree': async (page) => {
    await page.getByRole('button', { name: 'Light' }).click();
    await page.getByRole('button', { name: 'Salt' }).click();
  },
  'What is each part': async (page) => {
    // The term and the definition in the same row are pressed one after the other, eight presses
    // in all, before the check button.
    for (const row of [0, 1, 2, 3])
      for (const column of ['term', 'definition']) await page.locator(`.matching-entry.${column}`).nth(row).click();
    await page.locator('[data-name=check-btn]').click();
  },
  'Explain in your own words': async (page) => {
    await page.locator('[data-name=showAnswer]').click();
    await page.locator('[data-name=mark_as_correct]').click();
  },
  'Where in the cell': (page) => page.getByRole('button', { name: 'In the nucleus' }).click(),
  'What are the openings': async (page) => {
    const field = page.locator('.exercise-next-input');
    await field.fill('stomata');
    // The servers judge this one. Who gets no verdict presses again.
    await waitUntil(async () => {
      // A press that is given up halfway would leave the key down.
      const hasField = await field.focus({ timeout: 1000 }).then(
        () => true,
        () => false,
      );
      if (hasField) await page.keyboard.press('Enter');
      // A short wait of 3 seconds, so that there is time for further presses within `patienceMs`.
      return isJudged(page, 'What are the openings', 3000);
    }, patienceMs);
  },
};
/**
 * `read` looks up a name here by the place of a question in the exercise, so the keys of `answers`
 * must stand in the order of the questions.
 */
const beginnings = Object.keys(answers);
const exerciseCount = 4;

/** The same exercise several times, each made anew. */
export const questions: SceneMaker = async ({ get, post }) => {
  const ids: number[] = [];
  const begin = async () => {
    const made = { exercise: { stage: 'topic', topic_id: 1 } };
    // The id is added only after the server has answered; a request that fails leaves the previous
    // exercise as the current one.
    ids.push((await post<{ exercise: ContentExercise }>('/api/v3/stage_exercises', made)).exercise.id);
  };
  const getAddress = () => `/en/learn/exercise/${ids.at(-1)}/regular`;
  await begin();
  let beginning = '';
  return {
    // A getter, because the address changes with each exercise that `begin` adds.
    get start() {
      return getAddress();
    },
    findAddress: async () => getAddress(),
    getRequest: () => ({ method: 'POST', path: `exercises/${ids.at(-1)}/exercise_answers` }),
    // An empty beginning means that the results are open. Then a new exercise is made and opened,
    // until there are four; after the fourth the scene ends with false.
    prepare: async (page) => {
      beginning = await findQuestion(page);
      if (beginning || ids.length === exerciseCount) return Boolean(beginning);
      await begin();
      await page.goto(getAddress());
      beginning = await findQuestion(page);
      return true;
    },
    work: async (page) => {
      await answers[beginning]?.(page);
      if (!(await isJudged(page, beginning))) throw new Error(`No verdict on "${beginning} …"`);
      return [{ name: `exercise ${ids.length}, "${beginning} …"`, text: 'answered' }];
    },
    read: async () => {
      const stored = await Promise.all(
        ids.map((id) => get<{ exercise: ContentExercise }>(`/api/v3/stage_exercises/${id}`)),
      );
      // `place + 1` equals what `ids.length` was while that exercise was answered. A question
      // stored with two answers gives two entries of one name, and one without answers gives none.
      return stored.flatMap(({ exercise }, place) =>
        exercise.questions.flatMap(({ exercise_answers = [] }, index) =>
          exercise_answers.map(({ is_skipped }) => ({
            name: `exercise ${place + 1}, "${beginnings[index]} …"`,
            text: is_skipped ? 'skipped' : 'answered',
          })),
        ),
      );
    },
  };
};

/** Goes on from the last verdict. Returns how the next question begins; nothing once the results are open. */
async function findQuestion(page: Page) {
  // The function is run again every 100 ms until it returns something truthy. Pressing "next"
  // returns nothing on purpose, so the polling goes on until the following question has appeared.
  const found = await page.waitForFunction(
    (known) => {
      if (location.pathname.includes('/test-results/')) return 'results';
      const next = [...document.querySelectorAll<HTMLButtonElement>('.bottom-bar [data-name="next"]')];
      const shown = next.find((button) => button.checkVisibility());
      if (shown) {
        // A button that is disabled or busy is left alone and looked at again in the next round.
        if (!shown.disabled && !shown.ariaBusy) shown.click();
        return;
      }
      const controls = '.question-section :is(input, .btn-multiple, .matching-entry):enabled, [data-name="showAnswer"]';
      const text = document.querySelector('.question-text')?.textContent?.trim() ?? '';
      // The text alone is not enough: there must also be a control that is enabled, or the button
      // that shows the answer.
      return document.querySelector(controls) && known.find((beginning) => text.startsWith(beginning));
    },
    beginnings,
    { polling: 100 },
  );
  const beginning = await found.jsonValue();
  return beginning === 'results' || !beginning ? '' : beginning;
}

/** What is answered in the mind has no verdict to go on from. */
function isJudged(page: Page, beginning: string, timeout = patienceMs) {
  const judged = page.waitForFunction(
    (asked) => {
      // Either sign will do: a visible "next" button, or a question text that is gone or begins
      // differently.
      const next = [...document.querySelectorAll('.bottom-bar [data-name="next"]')];
      const text = document.querySelector('.question-text')?.textContent?.trim();
      return next.some((button) => button.checkVisibility()) || !text?.startsWith(asked);
    },
    beginning,
    { polling: 50, timeout },
  );
  // Running out of time becomes false instead of an error, which lets the caller choose between
  // pressing again and giving up.
  return judged.then(
    () => true,
    () => false,
  );
}
