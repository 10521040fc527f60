import type { APIRequestContext } from 'playwright/test';
import type { ContentExercise, ExerciseAnswerBody } from '../src/content/questions/records.ts';
import type { ExerciseTypeCode } from '../src/core/constants.ts';
import type { AllConfiguration, AnswerReport } from '../src/practice/records.ts';
import { test as base } from './world.ts';

interface Practice {
  /** Starts an exercise as Emma, and skips its explanation. */
  open: (
    code: ExerciseTypeCode,
    settings?: Partial<AllConfiguration>,
    lists?: number[],
    words?: string[][],
  ) => Promise<void>;
  /** The answers that the server has received. */
  reports: () => Promise<AnswerReport[]>;
  /** What the server has recorded. */
  read: () => Promise<{ answers: { wordId: number; isCorrect: boolean }[]; resultIds: number[] }>;
}

interface Questions {
  /** Makes an exercise about a topic of the sandbox as Emma, and opens it. */
  open: (topic_id: number) => Promise<void>;
  /** The same with a test about a paragraph, in which the tutor does not help. */
  openTest: (paragraph_id: number) => Promise<void>;
  /** The answers that the server has received. */
  answers: () => Promise<ExerciseAnswerBody[]>;
  /** How many answers it has recorded for each question. */
  countRecorded: () => Promise<(number | undefined)[]>;
}

/** Adds exercises on the list "Outdoors", and on the questions of topics. */
export const test = base.extend<{ practice: Practice; questions: Questions }>({
  practice: async ({ page, request, baseURL, sandbox }, use) => {
    const { host, port } = new URL(String(baseURL));
    const headers = { host, 'X-Auth-Token': 'emma-token' };
    const call = (path: string, data: object) =>
      send(request, `http://127.0.0.1:${port}/api/v3/${path}`, headers, data);
    await use({
      open: async (exercise_type_code, settings = {}, list_ids = [9], selected_words = []) => {
        await sandbox.signIn('emma');
        // Who practises with hints chooses their kind there, and cannot skip it for good.
        if (exercise_type_code !== 'hints') await call('exercises/skip_onboarding', { exercise_type_code });
        const { id } = await call('exercises', { list_ids, selected_words, exercise_type_code });
        const direction = { question_locale: 'nl', answer_locale: 'en' };
        const configuration = { ...direction, flash_word_speed: 1000, dont_know_answer: true, ...settings };
        await call(`exercises/${id}/save_configuration`, { configuration, word_queue: {} });
        await page.goto(`/en/learn/exercise/${id}`);
      },
      reports: async () => (await sandbox.requests(/\/answer$/)).map(({ body }) => body as AnswerReport),
      read: async () => (await request.get(`http://127.0.0.1:${port}/sandbox/exercises/1`, { headers })).json(),
    });
  },
  questions: async ({ page, request, baseURL, sandbox }, use) => {
    const { host, port } = new URL(String(baseURL));
    const headers = { host, 'X-Auth-Token': 'emma-token' };
    const address = `http://127.0.0.1:${port}/api/v3/stage_exercises`;
    const open = async (exercise: object, kind: string) => {
      await sandbox.signIn('emma');
      const made = await send(request, address, headers, { exercise });
      await page.goto(`/en/learn/exercise/${made.exercise.id}/${kind}`);
    };
    await use({
      open: (topic_id) => open({ stage: 'topic', topic_id }, 'regular'),
      openTest: (id) =>
        open({ stage: 'diagnostic', paragraph_ids: [String(id)], is_short: true, target_grade: 7 }, 'diagnostic'),
      answers: async () =>
        (await sandbox.requests(/exercise_answers$/)).map(
          ({ body }) => (body as { exercise_answer: ExerciseAnswerBody }).exercise_answer,
        ),
      countRecorded: async () => {
        const { exercise }: { exercise: ContentExercise } = await (
          await request.get(`${address}/1`, { headers })
        ).json();
        return exercise.questions.map(({ exercise_answers }) => exercise_answers?.length);
      },
    });
  },
});

async function send(request: APIRequestContext, address: string, headers: Record<string, string>, data: object) {
  const reply = await request.post(address, { headers, data });
  return reply.status() === 204 ? {} : reply.json();
}
