/*
 * Sets up a word exercise over the API and then answers it in the browser as a learner would, with
 * mistakes now and then. A player first creates and configures the exercise, then hands back its
 * page and the functions to go on with. Each answer starts from what the screen asks, not from a
 * counter, so the work can go on after a reload or in another tab. What was answered and what the
 * servers have recorded are put into the same words, so that the two can be compared.
 */
import type { Page } from 'playwright';
import type { ExerciseTypeCode } from '../../src/core/constants.ts';
import type { WordListExercise } from '../../src/practice/records.ts';
import type { Exercise, Player, Random } from './exercise.ts';

/* Exercises on five words of the list "Food and drink". A quarter of the answers is wrong. */

const listId = 2;
const direction = { question_locale: 'nl', answer_locale: 'en' };

export const typing = practise('full_word', {});
export const picking = practise('multiple_choice', { repeat: true });
export const learning = practise('learn', { learn_flash_cards: true, learn_multiple_choice: true, learn_test: true });

function practise(exercise_type_code: ExerciseTypeCode, settings: object): Player {
  return async ({ get, post }, random) => {
    const { words_with_performance: all } = await get<{ words_with_performance: { words: string[] }[] }>(
      `/api/v3/public/lists/${listId}`,
    );
    // For a draw below 1 the start leaves room for five words: with 20 in the list it is 0 to 14,
    // and the slice ends at 19 at the latest.
    const first = Math.floor(random() * (all.length - 5));
    const selected_words = all.slice(first, first + 5).map(({ words }) => words);
    await post('/api/v3/exercises/skip_onboarding', { exercise_type_code });
    const selection = { list_ids: [listId], selected_words, exercise_type_code };
    const { id } = await post<{ id: number }>('/api/v3/exercises', selection);
    // The settings come last, so a player can override the direction and the defaults before them.
    const configuration = { ...direction, flash_word_speed: 1000, dont_know_answer: true, ...settings };
    await post(`/api/v3/exercises/${id}/save_configuration`, { configuration, word_queue: {} });
    const { words } = await get<WordListExercise>(`/api/v3/exercises/${id}`);
    return {
      page: `/en/learn/exercise/${id}`,
      answerPath: `exercises/${id}/answer`,
      answerNext: (page) => answerNext(page, words, random),
      readRecords: async () => {
        const run = await get<{ answers: { wordId: number; isCorrect: boolean }[]; resultIds: number[] }>(
          `/sandbox/exercises/${id}`,
        );
        const answers = run.answers.map(({ wordId, isCorrect }) => describe(wordId, isCorrect));
        return { answers, resultCount: run.resultIds.length };
      },
    } satisfies Exercise;
  };
}

/**
 * Both answerNext and readRecords use this wording, such as "word 12 right". A change to only one
 * side would make equal answers look different.
 */
const describe = (wordId: number, isCorrect: boolean) => `word ${wordId} ${isCorrect ? 'right' : 'wrong'}`;

/**
 * Gives one answer and returns its description once the page has judged it. Returns undefined,
 * without touching the page, when nothing is asked any more.
 */
async function answerNext(page: Page, words: WordListExercise['words'], random: Random) {
  const asked = await waitForQuestion(page, words);
  const word = words.find(({ data }) => data.nl === asked?.question);
  if (!asked || !word) return;
  // A card has no wrong answer, and for it nothing is drawn from random. Otherwise a draw of 0.6
  // answers rightly and one of 0.8 wrongly.
  const isRight = asked.kind === 'card' || random() < 0.75;
  // Several translations stand in one text, and one of them is typed: "soft drink / soda" gives
  // "soft drink".
  const answer = word.data.en?.split(' / ')[0] ?? '';
  if (asked.kind === 'card') {
    await page.locator('.bottom-bar').getByRole('button', { name: 'Continue' }).click();
    return describe(word.id, true);
  }
  // Has to come before the answer, since the first call also starts the counting. Afterwards a
  // quick verdict could be missed.
  const verdictCount = await page.evaluate(countVerdicts);
  if (asked.kind === 'typed') {
    await page.getByRole('textbox').fill(isRight ? answer : 'no');
    await page.getByRole('textbox').press('Enter');
  } else {
    const options = page.locator('.btn-multiple');
    const right = page.locator(`.btn-multiple[class*="${word.id}"]`);
    // The place among its siblings serves as an index into all options, so the options must be the
    // only children of their parent. A wrong answer takes the next one and wraps around: of four,
    // place 3 leads to 0.
    const place = await right.evaluate((option) => [...(option.parentElement?.children ?? [])].indexOf(option));
    await options.nth(isRight ? place : (place + 1) % (await options.count())).click();
  }
  // A reload in the meantime ends the wait too, because the count is then undefined and differs
  // from the number.
  await page.waitForFunction((count) => (window as Judged).verdictCount !== count, verdictCount, { polling: 50 });
  return describe(word.id, isRight);
}

/** The question on the screen once it can be answered; undefined when the results have opened or are awaited. */
async function waitForQuestion(page: Page, words: WordListExercise['words']) {
  const handle = await page.waitForFunction(
    (questions) => {
      // Runs in the page and sees only what is passed in, here the Dutch texts. Returning nothing
      // means another look 200 ms later.
      const isOver = location.pathname.includes('results/') || document.querySelector('.exercise-streaks');
      if (isOver) return { kind: 'over' as const };
      const bar = document.querySelector('.bottom-bar');
      if (!bar) return;
      if (/success|error|typo|warning/.test(bar.className)) {
        // After a last answer that the servers have failed with, the learner sends it again.
        const next = [...bar.querySelectorAll<HTMLButtonElement>('[data-name="next"]')];
        // A button that is hidden, disabled or busy is left alone, and a later look tries again.
        next.find((button) => button.checkVisibility() && !button.disabled && !button.ariaBusy)?.click();
        return;
      }
      // Only elements without children count, since an element around the question would contain
      // other text as well.
      const texts = [...document.querySelectorAll('main *')].filter(({ childElementCount }) => !childElementCount);
      const question = texts.find(({ textContent }) => questions.includes(textContent?.trim() ?? ''))?.textContent;
      if (!question) return;
      const field = document.querySelector<HTMLInputElement>('main input[type="text"], main textarea');
      if (document.querySelector('.btn-multiple')) return { kind: 'picked' as const, question: question.trim() };
      // A field that is locked takes no answer yet, so this looks again instead of reporting a
      // question.
      if (field)
        return field.matches(':disabled, [aria-readonly]')
          ? undefined
          : { kind: 'typed' as const, question: question.trim() };
      return { kind: 'card' as const, question: question.trim() };
    },
    words.map(({ data }) => data.nl ?? ''),
    { polling: 200 },
  );
  const found = (await handle.jsonValue()) as { kind: 'over' | 'picked' | 'typed' | 'card'; question?: string };
  return found.kind === 'over' ? undefined : found;
}

type Judged = Window & { verdictCount?: number };

/** Runs in the page. On a busy machine a verdict has gone before anybody could look for it, so they are counted. */
function countVerdicts() {
  const page = window as Judged;
  // A second observer would count every verdict twice. The count lives on the window, so a
  // reloaded page starts anew with its own observer.
  if (page.verdictCount !== undefined) return page.verdictCount;
  page.verdictCount = 0;
  const isJudged = () => /success|error/.test(document.querySelector('.bottom-bar')?.className ?? '');
  let wasJudged = isJudged();
  new MutationObserver(() => {
    // Counts only the change from unjudged to judged. Further class changes during the same
    // verdict add nothing: success, success, none, error makes 2.
    if (isJudged() && !wasJudged) page.verdictCount = (page.verdictCount ?? 0) + 1;
    wasJudged = isJudged();
  }).observe(document, { subtree: true, childList: true, attributes: true, attributeFilter: ['class'] });
  return 0;
}
