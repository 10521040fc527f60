/*
 * Sends requests to the sandbox server through a test client and checks that ids of deleted things
 * are not given out again, that words keep their ids through an edit, and that an exercise asks
 * for the expected language. `list` turns word pairs into the body that the list routes take.
 */
import { expect, test } from 'vitest';
import { createTestClient } from '../server/testClient.ts';

const ask = createTestClient('lists');

const list = (...pairs: [string, string][]) => ({
  title: 'Animals',
  description: '',
  status: 'active',
  shared: true,
  locales: ['fr', 'nl'],
  subject_id: 2,
  words_collection: pairs.map((words) => ({ words, image_url: null })),
});

test.each([
  ['lists', 'emma', 10, { list: list(['le chat', 'de kat']) }],
  ['folders', 'emma', 5, { folder: { name: 'New', shared: true } }],
  ['user_quizzes', 'sem', 8, { user_quiz: { title: 'New', subject_id: 1 } }],
])('nothing new stands in the places of what was deleted: %s', async (path, owner, newest, body) => {
  expect((await ask(owner, `${path}/${newest}`, 'DELETE')).status).toBe(204);
  const made = await ask('noor', path, 'POST', body);
  // Folder and quiz replies wrap the new record, while a list reply carries `id` itself. Counting
  // on from the highest id left would give 10 again once list 10 is gone.
  expect((made.folder ?? made.user_quiz ?? made).id).toBeGreaterThan(newest);
});

test('a word keeps its results when one side of it is corrected, and a new one begins without any', async () => {
  const words = [
    ['le chat', 'de kat'],
    ['le chein', 'de hond'],
    ['le chien', 'de reu'],
    ['', ''],
  ] satisfies [string, string][];
  const { id, words_collection: before } = await ask('emma', 'lists', 'POST', { list: list(...words) });
  const save = async (...pairs: [string, string][]) => {
    const { words_collection } = list(...pairs);
    const saved = await ask('emma', `lists/${id}`, 'PATCH', { list: { words_collection } });
    // Gives the position that a saved word had in the first version, found by id, or -1 for a new
    // id.
    return saved.words_collection.map((word: { id: number }) =>
      before.findIndex((row: typeof word) => row.id === word.id),
    );
  };
  // The second pair shares a side with both row 1 and row 2, and must become row 1 because row 2
  // still has its exact pair. The empty side of the first pair must not tie it to row 3.
  const corrected = save(['', 'het paard'], ['le chien', 'de hond'], ['le chien', 'de reu'], ['le chat', 'de poes']);
  expect(await corrected).toEqual([-1, 1, 2, 0]);
  expect(await save(['le chat', 'de poes'])).toEqual([0]);
  expect(await save(['le chat', 'de poes'], ['le cheval', 'het paard'])).toEqual([0, -1]);
});

test.each([
  ['French and Dutch', 4, 'fr'],
  ['Dutch and English', 9, 'en'],
  ['Dutch alone', 6, 'definition'],
])('the language that is learnt is the one to be written: %s', async (_languages, id, answer_locale) => {
  const body = { list_ids: [id], selected_words: [], exercise_type_code: 'dictate' };
  const { id: exerciseId } = await ask('emma', 'exercises', 'POST', body);
  expect((await ask('emma', `exercises/${exerciseId}`)).all_configuration).toMatchObject({ answer_locale });
});
