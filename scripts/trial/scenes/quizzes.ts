import type { Page } from 'playwright';
import { QUESTION_TYPES } from '../../../src/core/constants.ts';
import type { QuizQuestion } from '../../../src/quizzes/editor/records.ts';
import type { Entry } from '../comparison.ts';
import type { Random } from '../random.ts';
import type { SceneMaker } from '../scene.ts';
import { waitUntil } from '../waitUntil.ts';
import { patienceMs } from '../world.ts';

/* The questions of a quiz that has none yet. */

const quizId = 6;
const address = `/en/learn/edit-quiz/${quizId}`;
const { IN_YOUR_MIND, MATCHING } = QUESTION_TYPES;
const types = [IN_YOUR_MIND, MATCHING, IN_YOUR_MIND, MATCHING];

type Part = 'title' | 'question' | 'answer' | 'term' | 'definition';
interface Task {
  question: number;
  part: Part;
}

export const quizzes: SceneMaker = async ({ get, post }, random) => {
  const ids: number[] = [];
  for (const type of types) {
    const data = { question: { type, user_quiz_id: quizId } };
    ids.push((await post<{ question: QuizQuestion }>('/api/v3/questions', data)).question.id);
  }
  const nameTasks = (...parts: Part[]) => types.map((_type, question) => parts.map((part) => ({ question, part })));
  const texts = [...nameTasks('title'), ...nameTasks('question'), ...nameTasks('answer')].filter(
    ([task]) => task?.part !== 'answer' || types[task.question] === IN_YOUR_MIND,
  );
  // A pair is written in two steps.
  const pairs = nameTasks('term', 'definition').filter((_tasks, question) => types[question] === MATCHING);
  const plan: Task[] = [...shuffle([...texts, ...pairs, ...pairs], random), ...shuffle(texts, random)].flat();

  let term = '';
  const written = new Set<string>();
  return {
    start: address,
    findAddress: async () => address,
    getRequest: () => ({ method: 'PATCH', path: `questions/${ids[plan[0]?.question ?? 0]}` }),
    prepare: async (page) => {
      const [next] = plan;
      if (next) await openQuestion(page, next.question);
      return Boolean(next);
    },
    work: async (page, step) => {
      const { question, part } = plan.shift() as Task;
      const place = `question ${question + 1}`;
      const text = `${part} ${step}`;
      if (part === 'term') {
        term = text;
        await (await findEmptyPair(page)).locator(field).first().fill(text);
        return [{ name: `${place}, ${term}`, text: 'written' }];
      }
      if (part === 'definition') {
        const pair = page.locator('.question-pairs > li').filter({ hasText: term });
        // Who no longer finds the term cannot go on with it.
        if (!(await pair.count())) return [];
        await pair.locator(field).last().fill(text);
        return [{ name: `${place}, definition of ${term}`, text }];
      }
      await page
        .locator(`.quiz-question-editor ${field}`)
        .nth(['title', 'question', 'answer'].indexOf(part))
        .fill(text);
      const name = `${place}, ${part}`;
      const isChange = written.has(name);
      written.add(name);
      return [{ name, text, isChange }];
    },
    read: async () => {
      const stored = await Promise.all(ids.map((id) => get<{ question: QuizQuestion }>(`/api/v3/questions/${id}`)));
      return stored.flatMap(({ question }, index) =>
        toEntries(question).map(({ name, text }) => ({ name: `question ${index + 1}, ${name}`, text })),
      );
    },
  };
};

const field = '[contenteditable=true]';

function toEntries({ type, title, question_display: text, answers = [] }: QuizQuestion): Entry[] {
  const pairs = answers.flatMap(({ answer, answer_variations: [definition] = [] }) => [
    { name: strip(answer), text: 'written' },
    { name: `definition of ${strip(answer)}`, text: strip(definition?.answer_text) },
  ]);
  return [
    { name: 'title', text: strip(title) },
    { name: 'question', text: strip(String(text)) },
    ...(type === MATCHING ? pairs : answers.map(({ answer }) => ({ name: 'answer', text: strip(answer) }))),
  ].filter((entry) => entry.text);
}

const strip = (html?: string | null) => (html ?? '').replace(/<[^>]*>/g, '').trim();

/** One that could not be loaded is opened again. */
async function openQuestion(page: Page, index: number) {
  const item = page.locator('.quiz-question-item').nth(index).getByRole('link');
  const fields = page.locator(`.quiz-question-editor:not([aria-hidden]) ${field}`);
  await item.waitFor();
  const isOpen = await waitUntil(async () => {
    if ((await item.getAttribute('aria-current')) === 'true' && (await fields.count()) > 2) return true;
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
  return pairs.nth(texts.length);
}

function shuffle<T>(all: readonly T[], random: Random): T[] {
  const rest = [...all];
  return all.map(() => rest.splice(Math.floor(random() * rest.length), 1)[0] as T);
}
