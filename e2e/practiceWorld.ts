import type { APIRequestContext } from 'playwright/test';
import type { ExerciseTypeCode } from '../src/core/constants.ts';
import type { AllConfiguration, AnswerReport } from '../src/practice/records.ts';
import { test as base } from './world.ts';

interface Practice {
  /** Starts an exercise as Emma, and skips its explanation. */
  open: (code: ExerciseTypeCode, settings?: Partial<AllConfiguration>, lists?: number[]) => Promise<void>;
  /** The answers that the server has received. */
  reports: () => Promise<AnswerReport[]>;
}

/** Adds exercises on the list "Outdoors". */
export const test = base.extend<{ practice: Practice }>({
  practice: async ({ page, request, baseURL, sandbox }, use) => {
    const { host, port } = new URL(String(baseURL));
    const headers = { host, 'X-Auth-Token': 'emma-token' };
    const call = (path: string, data: object) =>
      send(request, `http://127.0.0.1:${port}/api/v3/${path}`, headers, data);
    await use({
      open: async (exercise_type_code, settings = {}, list_ids = [9]) => {
        await sandbox.signIn('emma');
        // Who practises with hints chooses their kind there, and cannot skip it for good.
        if (exercise_type_code !== 'hints') await call('exercises/skip_onboarding', { exercise_type_code });
        const { id } = await call('exercises', { list_ids, selected_words: [], exercise_type_code });
        const direction = { question_locale: 'nl', answer_locale: 'en' };
        const configuration = { ...direction, flash_word_speed: 1000, dont_know_answer: true, ...settings };
        await call(`exercises/${id}/save_configuration`, { configuration, word_queue: {} });
        await page.goto(`/en/learn/exercise/${id}`);
      },
      reports: async () => (await sandbox.requests(/\/answer$/)).map(({ body }) => body as AnswerReport),
    });
  },
});

async function send(request: APIRequestContext, address: string, headers: Record<string, string>, data: object) {
  const reply = await request.post(address, { headers, data });
  return reply.status() === 204 ? {} : reply.json();
}
