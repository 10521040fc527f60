/*
 * Creates one question of each type in a quiz, then fills in their parts in a random order, and
 * after that all of them a second time. `plan` is the queue that drives it: `prepare` opens the
 * question of the first write, `work` takes that write off and carries it out, and `getRequest`
 * names the question that comes next. Questions are known by their place in `ids`, which gives
 * written and stored entries the same names. The functions below the scene write single parts
 * through the editor or turn a stored question into entries.
 */
import type { Page } from 'playwright';
import { QUESTION_TYPES } from '../../../src/core/constants.ts';
import type { EditedQuiz, QuizQuestion } from '../../../src/quizzes/editor/records.ts';
import { type Entry, numberOf } from '../comparison.ts';
import type { Random } from '../random.ts';
import type { SceneMaker } from '../scene.ts';
import { waitUntil } from '../waitUntil.ts';
import { patienceMs } from '../world.ts';

/* The questions of a quiz that has none yet: one of each type, written, and later changed. */

const quizId = 6;
const address = `/en/learn/edit-quiz/${quizId}`;
const { DICTATE_MULTIPLE, MATCHING, MULTIPLE_CHOICE_MULTIPLE_ANSWERS, THE_BLANKS } = QUESTION_TYPES;

/** Writes one part of the question that is open. */
type Writer = (page: Page, step: number) => Promise<Entry[]>;

export const quizzes: SceneMaker = async ({ get, post }, random) => {
  const { quiz } = await get<{ quiz: EditedQuiz }>(`/api/v3/quizzes?id=${quizId}`);
  const ids: number[] = [];
  // One after the other, so that `ids` keeps the order of the types. Everything below relies on
  // `ids[n]` being the question of type `n`.
  for (const { value: type } of quiz.all_question_types) {
    const data = { question: { type, user_quiz_id: quizId } };
    ids.push((await post<{ question: QuizQuestion }>('/api/v3/questions', data)).question.id);
  }
  // Each task is a row of writes that must stay together. A matching question gives three tasks:
  // the title, the question, and a term followed by its definition.
  const tasks = quiz.all_question_types.flatMap(({ value }, question) =>
    [[writeText('title')], ...listWriters(value)].map((writers) => writers.map((write) => ({ question, write }))),
  );
  // Flattened only after shuffling, so a row is never torn apart. The second round holds the same
  // writers again, which makes most of its writes changes; a pair gets a new term instead.
  const plan = [...shuffle(tasks, random), ...shuffle(tasks, random)].flat();

  const written = new Set<string>();
  return {
    start: address,
    findAddress: async () => address,
    getRequest: () => ({ method: 'PATCH', path: `questions/${ids[plan[0]?.question ?? 0]}` }),
    // Only looks at the first write. It stays in the plan until `work` runs, so preparing twice
    // opens the same question.
    prepare: async (page) => {
      const [next] = plan;
      if (next) await openQuestion(page, next.question);
      return Boolean(next);
    },
    work: async (page, step) => {
      // Taken off before it runs, so a write that throws is not repeated by the next call.
      const [next] = plan.splice(0, 1);
      const entries = (await next?.write(page, step)) ?? [];
      return entries.map((entry) => {
        const name = `question ${(next?.question ?? 0) + 1}, ${entry.name}`;
        // Asked before the name is added, or even a first write would count as a change.
        const isChange = written.has(name);
        written.add(name);
        return { ...entry, name, isChange };
      });
    },
    read: async () => {
      const stored = await Promise.all(ids.map((id) => get<{ question: QuizQuestion }>(`/api/v3/questions/${id}`)));
      return stored.flatMap(({ question }, index) =>
        toEntries(question).map(({ name, text }) => ({ name: `question ${index + 1}, ${name}`, text })),
      );
    },
  };
};

/** All but the title. Those in one row follow each other. */
function listWriters(type: QuizQuestion['type']): Writer[][] {
  switch (type) {
    case MATCHING:
      return [[writeText('question')], writePair()];
    case THE_BLANKS:
      return [[writeTextWithBlank], [writeBlank]];
    case DICTATE_MULTIPLE:
    case MULTIPLE_CHOICE_MULTIPLE_ANSWERS:
      // The tick comes right after the answer, in the same row.
      return [[writeText('question')], [writeText('answer'), tick]];
    default:
      return [[writeText('question')], [writeText('answer')]];
  }
}

const field = '[contenteditable=true]';
/**
 * The order is that of the fields in the editor: `findField` takes the place in this list as the
 * place on the page, so "answer" is the third field.
 */
const texts = ['title', 'question', 'answer'] as const;

const findField = (page: Page, part: (typeof texts)[number]) =>
  page.locator(`.quiz-question-editor :is(${field}, [type=text])`).nth(texts.indexOf(part));

const writeText =
  (part: (typeof texts)[number]): Writer =>
  async (page, step) => {
    const text = `${part} ${numberOf(step)}`;
    await findField(page, part).fill(text);
    return [{ name: part, text }];
  };

/**
 * Filling replaces the whole text, so the blank is seen to straight afterwards; `writeBlank` finds
 * out whether there is one to open or one to add.
 */
const writeTextWithBlank: Writer = async (page, step) => [
  ...(await writeText('question')(page, step)),
  ...(await writeBlank(page, step)),
];

const writeBlank: Writer = async (page, step) => {
  const text = `answer ${numberOf(step)}`;
  const blank = page.locator('.quiz-question-editor .inline-answer');
  if (await blank.count()) await blank.click();
  else {
    // The caret has to be at the end of the text before the button puts a blank there.
    await findField(page, 'question').press('End');
    await page.getByRole('button', { name: 'Answer', exact: true }).click();
  }
  // Nobody presses what is not in sight yet. On a busy machine it would move away under the press.
  const dialog = page.locator('.vorp-modal.active').getByRole('dialog');
  await dialog.getByLabel('Add an answer').fill(text);
  // The pattern covers both names the button may have, and its anchors keep out longer ones.
  await dialog.getByRole('button', { name: /^(Add|Save)$/ }).click();
  return [{ name: 'answer', text }];
};

const tick: Writer = async (page) => {
  const box = page.getByRole('checkbox', { name: 'Option 1' });
  // Read before the click, and turned round: this is the state that the click leads to.
  const isTicked = !(await box.isChecked());
  await box.click({ force: true });
  return [{ name: 'tick', text: isTicked ? 'yes' : '' }];
};

/** Its term, and then its definition. */
function writePair(): Writer[] {
  // Shared by the two writers: the second finds its row by the term that the first has left here,
  // so they only work in this order.
  let term = '';
  return [
    async (page, step) => {
      term = `term ${numberOf(step)}`;
      await (await findEmptyPair(page)).locator(field).first().fill(term);
      return [{ name: term, text: 'written' }];
    },
    async (page, step) => {
      const text = `definition ${numberOf(step)}`;
      const pair = page.locator('.question-pairs > li').filter({ hasText: term });
      // Who no longer finds the term cannot go on with it.
      if (!(await pair.count())) return [];
      // The first field of a row holds the term, the last one the definition.
      await pair.locator(field).last().fill(text);
      return [{ name: `definition of ${term}`, text }];
    },
  ];
}

function toEntries({ type, title, question_display: display, answers = [] }: QuizQuestion): Entry[] {
  const text = Array.isArray(display) ? display.map((part) => part.question_part).join('') : display;
  // Only the first variation of an answer is read as its definition; without one the text is empty
  // and the entry is dropped below.
  const pairs = answers.flatMap(({ answer, answer_variations: [definition] = [] }) => [
    { name: strip(answer), text: 'written' },
    { name: `definition of ${strip(answer)}`, text: strip(definition?.answer_text) },
  ]);
  const others = answers.flatMap(({ answer, is_correct }) => [
    { name: 'answer', text: strip(answer) },
    { name: 'tick', text: is_correct ? 'yes' : '' },
  ]);
  // Parts without text are left out, so a question that was made but never filled in gives no
  // entries, and neither does a box that is not ticked.
  return [
    { name: 'title', text: strip(title) },
    { name: 'question', text: strip(text) },
    ...(type === MATCHING ? pairs : others),
  ].filter((entry) => entry.text);
}

/**
 * A `&nbsp;` is removed and not turned into a space: `<p>a&nbsp;b</p>` becomes `ab`. Null and
 * undefined become an empty string.
 */
const strip = (html?: string | null) => (html ?? '').replace(/<[^>]*>|&nbsp;/g, '').trim();

/** One that could not be loaded is opened again. */
async function openQuestion(page: Page, index: number) {
  const item = page.locator('.quiz-question-item').nth(index).getByRole('link');
  // Editors marked as hidden are passed over, so their fields do not count as a sign that the
  // question is open.
  const fields = page.locator(`.quiz-question-editor:not([aria-hidden]) ${field}`);
  await item.waitFor();
  const isOpen = await waitUntil(async () => {
    // Both are needed: the item is marked as the current one, and its editor has fields. Otherwise
    // the link is pressed again.
    if ((await item.getAttribute('aria-current')) === 'true' && (await fields.count())) return true;
    await item.click();
  }, patienceMs);
  if (!isOpen) throw new Error(`Question ${index + 1} does not open`);
}

async function findEmptyPair(page: Page) {
  const pairs = page.locator('.question-pairs > li');
  const texts = await pairs.allInnerTexts();
  const place = texts.findIndex((text) => !text.trim());
  if (place >= 0) return pairs.nth(place);
  await page.getByRole('button', { name: 'Add option' }).click();
  // The new row is expected at the end. With three filled rows, `texts.length` is still 3 from
  // before the press, and `nth(3)` is the fourth row.
  return pairs.nth(texts.length);
}

/**
 * Draws from a copy until it is empty, with one random number for each item. With 0.5 every time,
 * [a, b, c] gives b, then c from [a, c], then a.
 */
function shuffle<T>(all: readonly T[], random: Random): T[] {
  const rest = [...all];
  return all.map(() => rest.splice(Math.floor(random() * rest.length), 1)[0] as T);
}
