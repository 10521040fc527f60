/*
 * Goes through one topic exercise in the browser and tells which answers the server has kept. The
 * exercise is created through the sandbox first; then each question is recognised by the beginning
 * of its text, which is also the key of the function that answers it. The names of the answered
 * questions are collected in a list, and reading the records sets this list against the stored
 * answers and the logged requests.
 */
import type { Page } from 'playwright';
import type { LoggedRequest } from '../../sandbox/server/world.ts';
import type { ContentExercise } from '../../src/content/questions/records.ts';
import type { Player } from './exercise.ts';

/* The topic "Photosynthesis", with a question of nearly every type. Each is known by how it begins. */

const answers: Record<string, (page: Page) => Promise<unknown>> = {
  'What does a leaf do': async (page) => {
    const blanks = page.locator('.blank-input');
    for (const [index, text] of ['photosynthesis', 'CO2', 'water', 'oxygen'].entries())
      await blanks.nth(index).fill(text);
    await blanks.last().press('Enter');
  },
  'Which two does a tree': async (page) => {
    await page.getByRole('button', { name: 'Light' }).click();
    await page.getByRole('button', { name: 'Salt' }).click();
  },
  'What is each part': async (page) => {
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
    await page.locator('.exercise-next-input').fill('stomata');
    await page.locator('.exercise-next-input').press('Enter');
  },
};

export const questions: Player = async ({ get, post }) => {
  const { exercise } = await post<{ exercise: ContentExercise }>('/api/v3/stage_exercises', {
    exercise: { stage: 'topic', topic_id: 1 },
  });
  // Compared below with the paths of the logged requests, so it has to be written as they are.
  const answerPath = `exercises/${exercise.id}/exercise_answers`;
  // Relies on the keys of `answers` standing in the same order as the questions of the stored
  // exercise.
  const nameOf = (index: number) => Object.keys(answers)[index] as string;
  const given: string[] = [];
  return {
    page: `/en/learn/exercise/${exercise.id}/regular`,
    answerPath,
    answerNext: async (page) => {
      const name = await findQuestion(page);
      if (!name) return;
      await answers[name]?.(page);
      // Only reached when the answering has not thrown, so a question that was interrupted is not
      // counted as given.
      given.push(name);
      return name;
    },
    readRecords: async () => {
      const { exercise: stored } = await get<{ exercise: ContentExercise }>(`/api/v3/stage_exercises/${exercise.id}`);
      const requests = await get<LoggedRequest[]>('/sandbox/requests');
      const recorded = stored.questions.flatMap(({ id, exercise_answers = [] }, index) => {
        // A question whose answer got lost is answered again, and one whose answer is refused twice stays open.
        const tries = requests.filter(
          ({ path, body }) =>
            path === answerPath &&
            (body as { exercise_answer: { question_id: number } }).exercise_answer.question_id === id,
        );
        // With one request and no stored answer, the question is not settled and its name is left
        // out of the records.
        const isSettled = exercise_answers.length > 0 || tries.length > 1;
        // Each stored answer beyond the first adds the name once more: given once but stored
        // twice, it is listed twice.
        const again = exercise_answers.slice(1).map(() => nameOf(index));
        return [...(isSettled ? given.filter((name) => name === nameOf(index)) : []), ...again];
      });
      return { answers: recorded, resultCount: 1 };
    },
  };
};

/** Goes on from the last verdict. Undefined once the results are open. */
async function findQuestion(page: Page): Promise<string | undefined> {
  // Runs in the page again and again until it returns something truthy. It cannot see the
  // variables of this module, so the beginnings are passed in.
  const found = await page.waitForFunction(
    (beginnings) => {
      if (location.pathname.includes('/test-results/')) return 'results';
      const next = [...document.querySelectorAll<HTMLButtonElement>('.bottom-bar [data-name="next"]')];
      const shown = next.find((button) => button.checkVisibility());
      if (shown) {
        // After the click it returns nothing, so the question that already has its verdict is not
        // taken for the next one.
        if (!shown.disabled && !shown.ariaBusy) shown.click();
        return;
      }
      const controls = '.question-section :is(input, .btn-multiple, .matching-entry):enabled, [data-name="showAnswer"]';
      const text = document.querySelector('.question-text')?.textContent?.trim() ?? '';
      // Without a control that can be used, or with an unknown text, this is falsy and the waiting
      // goes on.
      return document.querySelector(controls) && beginnings.find((beginning) => text.startsWith(beginning));
    },
    Object.keys(answers),
    { polling: 200 },
  );
  const name = await found.jsonValue();
  return name === 'results' || !name ? undefined : name;
}
