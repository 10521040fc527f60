/*
 * Checks how form values become saved settings. The values stay the same throughout, while the
 * edited quiz and the loaded topics vary.
 */
import { expect, test } from 'vitest';
import { buildSettings } from './quizForm.ts';

const values = { title: 'Rome', subject_id: { id: 4 }, topic_ids: [{ id: 11, title: 'The army' }] };
/**
 * Private, so that only a new quiz can come out as shared.
 */
const old = { shared: false, subject: { id: 4, name: 'History' } };
const topics = [{ name: 'Antiquity', subcategories: [{ topics: [{ id: 11, title: 'The army' }] }] }];

test.each([
  ['a new quiz is public', null, { topics, topicsOf: 4 }, true, [11]],
  ['a private quiz stays private', old, { topics, topicsOf: 4 }, false, [11]],
  ['topics that did not load are kept', old, { topics: [], topicsOf: null }, false, undefined],
  ['a subject without topics', old, { topics: [], topicsOf: 4 }, false, []],
  ['another subject loses them', { ...old, subject: { id: 5, name: 'Art' } }, { topics, topicsOf: 5 }, false, []],
] as const)('%s', (_rule, editData, loaded, shared, topic_ids) => {
  const expected = { title: 'Rome', description: undefined, subject_id: 4, shared, topic_ids };
  // `toEqual` ignores keys that are undefined, but still tells kept topics (undefined) from
  // emptied ones ([]).
  expect(buildSettings(values, editData, loaded)).toEqual(expected);
});
