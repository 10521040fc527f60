/*
 * Checks through requests what happens to somebody who has just signed up: earlier invitations
 * reach them, and their first exercise starts a streak. `signUp` returns a token, which `ask`
 * accepts as its first argument just like the username of an existing person.
 */
import { expect, test } from 'vitest';
import { createTestClient } from '../server/testClient.ts';

const ask = createTestClient('newcomers');

async function signUp(email: string): Promise<string> {
  const person = { first_name: 'Nova', last_name: 'Blom', birthday: '2011-02-03', is_teacher: false };
  const user_account = { ...person, email, password: 'welcome' };
  const body = { user_account, marketing_email_preference: false };
  return (await ask('nobody', 'public/user_accounts', 'POST', body)).auth_token;
}

// The order matters: the invitation is sent while the address has no account, and signing up then
// ties it to the new user. Only the second of the two addresses signs up.
test('who was invited by e-mail can accept after signing up', async () => {
  const invitation = { emails: ['ida@pelmora.test', 'nova@pelmora.test'], user_names: [] };
  await ask('noor', 'groups/5/invite_by_email', 'POST', invitation);
  const nova = await signUp('nova@pelmora.test');
  expect((await ask(nova, 'groups/invited')).groups).toMatchObject([{ name: 'Mentor hour' }]);
  expect((await ask(nova, 'groups/5/accept_invite', 'POST')).status).toBe(200);
});

test("a newcomer's first exercise begins a streak, and the next one of the day adds nothing", async () => {
  const nova = await signUp('max@pelmora.test');
  const play = async (who: string) => {
    const { exercise } = await ask(who, 'stage_exercises', 'POST', { exercise: { stage: 'topic', topic_id: 2 } });
    // Skipping is enough to complete the exercise, so the test needs no right answers.
    const replies = exercise.questions.map(({ id: question_id }: { id: number }) =>
      ask(who, `exercises/${exercise.id}/exercise_answers`, 'POST', {
        exercise_answer: { exercise_id: exercise.id, question_id, is_skipped: true },
      }),
    );
    // `Promise.all` keeps the order of the questions, so this is the reply to the last question,
    // whichever reply arrived last.
    return (await Promise.all(replies)).at(-1).exercise_answer.streak;
  };
  expect((await ask(nova, 'get_user_data')).streak).toEqual({ count: 0, is_active: false });
  expect(await play(nova)).toMatchObject({ streak_data: { streak_count: 1, has_started_streak: true } });
  expect((await ask(nova, 'get_user_data')).streak).toEqual({ count: 1, is_active: true });
  // The streak is reported only when it changes, so the second exercise of the day brings none.
  expect(await play(nova)).toBeUndefined();
});
