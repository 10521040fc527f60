import { expect, test } from 'vitest';
import { createTestClient } from '../server/testClient.ts';

const ask = createTestClient('newcomers');

test("a newcomer's first exercise begins a streak, and the next one of the day adds nothing", async () => {
  const person = { first_name: 'Nova', last_name: 'Blom', email: 'nova@pelmora.test', password: 'welcome' };
  const user_account = { ...person, birthday: '2011-02-03', is_teacher: false };
  const { auth_token: nova } = await ask('nobody', 'public/user_accounts', 'POST', {
    user_account,
    marketing_email_preference: false,
  });
  const play = async (who: string) => {
    const { exercise } = await ask(who, 'stage_exercises', 'POST', { exercise: { stage: 'topic', topic_id: 2 } });
    const replies = exercise.questions.map(({ id: question_id }: { id: number }) =>
      ask(who, `exercises/${exercise.id}/exercise_answers`, 'POST', {
        exercise_answer: { exercise_id: exercise.id, question_id, is_skipped: true },
      }),
    );
    return (await Promise.all(replies)).at(-1).exercise_answer.streak;
  };
  expect((await ask(nova, 'get_user_data')).streak).toEqual({ count: 0, is_active: false });
  expect(await play(nova)).toMatchObject({ streak_data: { streak_count: 1, has_started_streak: true } });
  expect((await ask(nova, 'get_user_data')).streak).toEqual({ count: 1, is_active: true });
  expect(await play(nova)).toBeUndefined();
});
