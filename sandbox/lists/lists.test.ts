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
  expect((made.folder ?? made.user_quiz ?? made).id).toBeGreaterThan(newest);
});
