/*
 * Runs the content routes through one app, without a network, and checks what a later request
 * shows of an earlier one. Each test posts or puts something as the same user and then reads it
 * back by another route. The app is shared, so what one test stores is still there for the next;
 * they avoid clashes by using different topics and records.
 */
import { expect, test } from 'vitest';
import { createApp } from '../server/app.ts';

const app = createApp();
async function ask(path: string, method = 'GET', body?: object) {
  const headers = { 'Content-Type': 'application/json', 'X-Auth-Token': 'emma-token' };
  // Without a body, JSON.stringify gives undefined, so a GET is sent with none.
  const reply = await app.request(`http://content/api/v3/${path}`, { method, headers, body: JSON.stringify(body) });
  // A 204 has no body, and parsing it as JSON would throw.
  return reply.status === 204 ? null : reply.json();
}

test('answered questions count wherever their topic is shown', async () => {
  // The first round skips every question and the second answers them, so a correctness of 0 shows
  // that the second round changed nothing.
  const { exercise } = await ask('stage_exercises', 'POST', { exercise: { stage: 'topic', topic_id: 2 } });
  // In two tabs: only the first answer counts.
  for (const answer of [{ is_skipped: true }, { is_skipped: false, answer_texts: ['2', '3'] }])
    for (const { id: question_id } of exercise.questions)
      await ask(`exercises/${exercise.id}/exercise_answers`, 'POST', {
        exercise_answer: { exercise_id: exercise.id, question_id, ...answer },
      });
  const { topic } = await ask('public/topics/2');
  expect(topic).toMatchObject({
    exercise_progress_percentage: 100,
    correctness_percentage: 0,
    exercise_id: exercise.id,
  });
  const { exercise: result } = await ask(`exercises/${exercise.id}/result`);
  expect(result).toMatchObject({
    topic_id: 2,
    correct_answers_count: 0,
    incorrect_answers_count: exercise.questions.length,
    questions_total_count: exercise.questions.length,
  });
});

test('a learning path goes on with the next step', async () => {
  const [option] = await ask('learning_paths/new?topic_id=11');
  const { learning_path } = await ask('learning_paths', 'POST', { learning_path_recommendation_id: option.id });
  const [{ learning_path_topic_steps: steps }] = learning_path.learning_path_topics;
  // Skipping the first step must make the second active; the match also demands exactly three
  // steps.
  await ask(`learning_path_topic_steps/${steps[0].id}`, 'PUT', { skipped: true });
  const { topic } = await ask('public/topics/11');
  expect(topic.learning_path.learning_path_topics[0].learning_path_topic_steps).toMatchObject([
    { skipped: true, active: false },
    { active: true },
    { active: false },
  ]);
});

test("books that are added stay in the user's collection", async () => {
  // Replacing the collection first gives a known start, whatever the user had before.
  await ask('public/books/replace_subject_collection', 'PUT', { book_ids: [1, 4] });
  await ask('public/books/7/add_to_collection', 'PUT');
  await ask('public/books/4/remove_from_collection', 'DELETE');
  const { books } = await ask('subjects/1/user_books');
  expect(books.map(({ id }: { id: number }) => id)).toEqual([1, 7]);
});

test('filters narrow the books, and tell which others there are', async () => {
  const search = async (query: string) => (await ask(`search?type=books&subject_id=1&${query}`)).result_sections[0];
  expect((await search('limit=24&offset=24')).results).toHaveLength(5);
  const preset = await search('apply_default_filters=true');
  expect(preset.applied_filters).toEqual({ subject_id: '1', school_track_id: 115, grade_number: 3 });
  // Grade 3 is applied, yet all four grades are still offered, so a choice doesn't narrow its own
  // filter.
  expect(preset.available_filters.grade_number).toEqual([1, 2, 3, 4]);
  expect((await search('grade_number=4&search_terms=windows')).total_count).toBe(2);
});
