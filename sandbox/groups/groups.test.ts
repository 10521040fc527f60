/*
 * Plays through the life of a group by calling the sandbox as different users: joining, handing
 * over, finishing work and averaging grades. The steps within a test build on each other, since a
 * later call sees what an earlier one changed. What one user may not do is checked next to what
 * another may.
 */
import { expect, test } from 'vitest';
import { createTestClient } from '../server/testClient.ts';

const ask = createTestClient('groups');

test('a request to join lets in when an owner accepts it, the link of the group at once', async () => {
  expect((await ask('emma', 'groups/7/users')).status).toBe(403);
  expect(await ask('emma', 'groups/7/request_to_join', 'POST', {})).toMatchObject({ success: true });
  // Emma has only asked to join, and a request does not make her a leader who could accept it
  // herself.
  expect((await ask('emma', 'groups/7/users/1/accept_request', 'POST')).status).toBe(403);
  await ask('lotte', 'groups/7/users/1/accept_request', 'POST');
  expect((await ask('emma', 'groups/7/users')).status).toBe(200);

  // The secret is sent only to those who lead the group, so Noor has to fetch it.
  const { group } = await ask('noor', 'groups/5');
  const joined = await ask('emma', 'groups/5/request_to_join', 'POST', { auto_join_secret: group.auto_join_secret });
  // This status is the word in the reply itself, not the HTTP number as above.
  expect(joined.status).toBe('is_group_member_but_not_owner');
});

test('only a manager can become the owner, and the former owner stays as a member', async () => {
  const handOver = (new_owner_id: number) => ask('noor', 'groups/1/promote_to_owner', 'POST', { new_owner_id });
  // Noor is the owner, so the refusal is about user 1, who is no manager: 422 and not 403.
  expect((await handOver(1)).status).toBe(422);
  expect((await handOver(4)).status).toBe(204);
  expect((await ask('noor', 'groups/1')).group).toMatchObject({
    status: 'is_group_member_but_not_owner',
    creator: { id: 4 },
  });
});

test('what a member finishes shows in the results of the group', async () => {
  const { exercise } = await ask('sem', 'stage_exercises', 'POST', {
    exercise: { stage: 'user_quiz', user_quiz_id: 4 },
  });
  // Skipping counts as answering, so this loop is enough to finish the exercise.
  for (const { id: question_id } of exercise.questions)
    await ask('sem', `exercises/${exercise.id}/exercise_answers`, 'POST', {
      exercise_answer: { exercise_id: exercise.id, question_id, is_skipped: true },
    });
  // Sem joins after finishing, and the result still counts for the group.
  await ask('sem', 'groups/6/accept_invite', 'POST');
  expect((await ask('milan', 'groups/6/users?user_quiz_id=4')).summary).toMatchObject({
    total_users: 1,
    total_results: 1,
  });
});

test('the average grade is that of the grades which the results show', async () => {
  const { summary: ofMember } = await ask('lotte', 'groups/1/practiceable_items?user_id=1');
  const { summary: ofList, users } = await ask('lotte', 'groups/1/users?list_id=1');
  const gradesOf = async (userId: number, item = '') => {
    const { results } = await ask('lotte', `groups/1/results?user_id=${userId}${item}`);
    return results.map(({ grade }: { grade: string }) => Number(grade)) as number[];
  };
  // Rounded to one decimal as text, to match the localized grade: 7, 8 and 8 give '7.7'.
  const averageOf = (grades: number[]) => (grades.reduce((sum, grade) => sum + grade, 0) / grades.length).toFixed(1);
  expect(ofMember.localized_average_grade).toBe(averageOf(await gradesOf(1)));
  const ofAll = await Promise.all(users.map(({ id }: { id: number }) => gradesOf(id, '&list_id=1')));
  // All grades are pooled before averaging. Grades 6 and 8 of one member and 10 of another give
  // 8.0, where averaging per member first would give 8.5.
  expect(ofList.localized_average_grade).toBe(averageOf(ofAll.flat()));
});
