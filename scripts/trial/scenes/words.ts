/*
 * Sets up an exercise on a run of neighbouring words and answers it in the browser, some answers
 * wrong on purpose. `prepare` waits for a question and keeps it in `asked`; `work` looks up its
 * word, answers by picking, typing or turning a card, and names the answer by the word's id.
 * `read` builds the same names from what the server has stored, so lost and doubled answers come
 * to light. Verdicts are counted inside the page, and each picked or typed answer waits for that
 * count to change.
 */
import type { Page } from 'playwright';
import type { ExerciseTypeCode } from '../../../src/core/constants.ts';
import type { WordListExercise } from '../../../src/practice/records.ts';
import type { SceneMaker } from '../scene.ts';

/* Exercises on words of the list "Food and drink". A quarter of the answers is wrong. */

const listId = 2;
/**
 * The question is looked up in `data.nl` and the answer typed from `data.en`, so a change here has
 * to be made there as well.
 */
const direction = { question_locale: 'nl', answer_locale: 'en' };

/** Each word is asked once. */
export const typing = practise('full_word', 20, {});
/** Words are asked until they are known, in an order that the client decides. */
export const learning = practise('learn', 5, {
  learn_flash_cards: true,
  learn_multiple_choice: true,
  learn_test: true,
});

/**
 * A function declaration, because `typing` and `learning` call it above while the module is still
 * loading.
 */
function practise(exercise_type_code: ExerciseTypeCode, wordCount: number, settings: object): SceneMaker {
  return async ({ get, post }, random) => {
    const { words_with_performance: all } = await get<{ words_with_performance: { words: string[] }[] }>(
      `/api/v3/public/lists/${listId}`,
    );
    // With 50 words of which 20 are asked, a draw of 0.5 gives floor(0.5 × 30) = 15, so words 15
    // to 34. A list that is too short starts at 0 and is taken whole.
    const first = Math.floor(random() * Math.max(0, all.length - wordCount));
    const selected_words = all.slice(first, first + wordCount).map(({ words }) => words);
    await post('/api/v3/exercises/skip_onboarding', { exercise_type_code });
    const selection = { list_ids: [listId], selected_words, exercise_type_code };
    const { id } = await post<{ id: number }>('/api/v3/exercises', selection);
    const configuration = { ...direction, flash_word_speed: 1000, dont_know_answer: true, ...settings };
    await post(`/api/v3/exercises/${id}/save_configuration`, { configuration, word_queue: {} });
    const { words } = await get<WordListExercise>(`/api/v3/exercises/${id}`);

    const nameAnswer = createNames(exercise_type_code === 'learn');
    let asked: Question | undefined;
    const address = `/en/learn/exercise/${id}`;
    return {
      start: address,
      findAddress: async () => address,
      getRequest: () => ({ method: 'POST', path: `exercises/${id}/answer` }),
      prepare: async (page) => {
        asked = await waitForQuestion(page, words);
        return Boolean(asked);
      },
      work: async (page, _step, stepRandom) => {
        // Of two words with the same question text, the first one is taken.
        const word = words.find(({ data }) => data.nl === asked?.text);
        if (!asked || !word) return [];
        // A card is always answered as right, and no random number is drawn for it.
        const isRight = asked.kind === 'card' || stepRandom() < 0.75;
        await answer(page, asked, word, isRight);
        // Named only after `answer` has returned, so an attempt that throws does not use up a
        // number.
        return [{ name: nameAnswer(word.id), text: describe(isRight) }];
      },
      read: async () => {
        const run = await get<{ answers: { wordId: number; isCorrect: boolean }[]; resultIds: number[] }>(
          `/sandbox/exercises/${id}`,
        );
        // A fresh counter for each reading; `nameAnswer` would count on from what was written. The
        // numbers agree as long as the stored answers come in the order in which they were given.
        const nameStored = createNames(exercise_type_code === 'learn');
        // One result is normal and adds nothing; each further one becomes an entry that `work`
        // never writes.
        return [
          ...run.answers.map(({ wordId, isCorrect }) => ({ name: nameStored(wordId), text: describe(isCorrect) })),
          ...run.resultIds.slice(1).map(() => ({ name: 'a second result', text: 'of the same exercise' })),
        ];
      },
    };
  };
}

const describe = (isCorrect: boolean) => (isCorrect ? 'right' : 'wrong');

/** Answers to a word that may be asked several times are counted. */
function createNames(isCounted: boolean) {
  const counts = new Map<number, number>();
  return (wordId: number) => {
    // The second answer to word 7 is "answer 2 to word 7" when counted. Uncounted, both would be
    // "answer to word 7".
    const count = (counts.get(wordId) ?? 0) + 1;
    counts.set(wordId, count);
    return isCounted ? `answer ${count} to word ${wordId}` : `answer to word ${wordId}`;
  };
}

interface Question {
  kind: 'picked' | 'typed' | 'card';
  text: string;
}
type Word = WordListExercise['words'][number];

/** Answers, and waits for the verdict. */
async function answer(page: Page, { kind }: Question, word: Word, isRight: boolean) {
  // A card is done with the press alone; no verdict is waited for.
  if (kind === 'card') return page.locator('.bottom-bar').getByRole('button', { name: 'Continue' }).click();
  // Must come before the answer is given: the first call also starts the counting, and a verdict
  // that came earlier would be missed.
  const verdictCount = await page.evaluate(countVerdicts);
  if (kind === 'typed') {
    // Of several translations the first is typed: "a / b" gives "a".
    await page.getByRole('textbox').fill(isRight ? (word.data.en?.split(' / ')[0] ?? '') : 'no');
    await page.getByRole('textbox').press('Enter');
  } else {
    const options = page.locator('.btn-multiple');
    const right = page.locator(`.btn-multiple[class*="${word.id}"]`);
    // The place among the siblings is used as the place among the options, which holds while the
    // options are the only children of one parent.
    const place = await right.evaluate((option) => [...(option.parentElement?.children ?? [])].indexOf(option));
    // A wrong answer is the option after the right one, starting over at the end: with four
    // options and the right one at place 3, (3 + 1) % 4 gives 0.
    await options.nth(isRight ? place : (place + 1) % (await options.count())).click();
  }
  // Any difference ends the wait, including a page loaded anew, where the count is undefined.
  await page.waitForFunction((count) => (window as Judged).verdictCount !== count, verdictCount, { polling: 50 });
}

/** The question on the screen once it can be answered; undefined when the results have opened or are awaited. */
async function waitForQuestion(page: Page, words: Word[]): Promise<Question | undefined> {
  const handle = await page.waitForFunction(
    (questions) => {
      const isOver = location.pathname.includes('results/') || document.querySelector('.exercise-streaks');
      if (isOver) return 'over';
      const bar = document.querySelector('.bottom-bar');
      if (!bar) return;
      if (/success|error|typo|warning/.test(bar.className)) {
        // After a last answer that the servers have failed with, the learner sends it again.
        const next = [...bar.querySelectorAll<HTMLButtonElement>('[data-name="next"]')];
        // Returns nothing after the press, so the polling goes on until a new question or the
        // results appear.
        next.find((button) => button.checkVisibility() && !button.disabled && !button.ariaBusy)?.click();
        return;
      }
      // Only elements without children are compared, and the whole trimmed text must be equal; a
      // sentence that contains the word does not count.
      const texts = [...document.querySelectorAll('main *')].filter(({ childElementCount }) => !childElementCount);
      const text = texts.map(({ textContent }) => textContent?.trim() ?? '').find((found) => questions.includes(found));
      if (!text) return;
      const field = document.querySelector<HTMLInputElement>('main input[type="text"], main textarea');
      // Options are looked for before a text field, and a card is what remains when there is
      // neither. A field that is disabled or read-only means waiting on.
      if (document.querySelector('.btn-multiple')) return { kind: 'picked', text };
      if (field) return field.matches(':disabled, [aria-readonly]') ? undefined : { kind: 'typed', text };
      return { kind: 'card', text };
    },
    words.map(({ data }) => data.nl ?? ''),
    { polling: 100 },
  );
  const found = (await handle.jsonValue()) as Question | 'over';
  return found === 'over' ? undefined : found;
}

type Judged = Window & { verdictCount?: number };

/** Runs in the page. On a busy machine a verdict has gone before anybody could look for it, so they are counted. */
function countVerdicts() {
  const page = window as Judged;
  // A second call returns the count so far and adds no second observer, which would count each
  // verdict twice.
  if (page.verdictCount !== undefined) return page.verdictCount;
  page.verdictCount = 0;
  const isJudged = () => /success|error/.test(document.querySelector('.bottom-bar')?.className ?? '');
  let wasJudged = isJudged();
  new MutationObserver(() => {
    // Counts only the change from no verdict to a verdict, so further class changes during the
    // same one add nothing. A verdict already there at the start is not counted either.
    if (isJudged() && !wasJudged) page.verdictCount = (page.verdictCount ?? 0) + 1;
    wasJudged = isJudged();
  }).observe(document, { subtree: true, childList: true, attributes: true, attributeFilter: ['class'] });
  return 0;
}
