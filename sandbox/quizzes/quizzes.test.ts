/*
 * Checks by requests, as a client would make them, that quizzes stay with their owners, that a new
 * order arrives after publishing, and that the community handles questions, answers and likes.
 * Each request names the user who makes it, so one test can look at the same thing through
 * different eyes.
 */
import { expect, test } from 'vitest';
import { createTestClient } from '../server/testClient.ts';

/**
 * Paths are given without the prefix /api/v3 that the routes have.
 */
const ask = createTestClient('quizzes');

test('a copy of a quiz belongs to who made it; only owners change their quizzes', async () => {
  // Quiz 1 is not Emma's, but a shared quiz may be copied by others.
  const { user_quiz } = await ask('emma', 'user_quizzes/1/duplicate', 'POST', { quiz_id: 1 });
  await ask('emma', `user_quizzes/${user_quiz.id}`, 'PATCH', { user_quiz: { shared: false } });
  // This one is refused. Its answer is not looked at; the unchanged title further down is the
  // proof.
  await ask('emma', 'user_quizzes/1', 'PATCH', { user_quiz: { title: 'Mine' } });
  expect(await ask('emma', `public/user_quizzes/${user_quiz.id}`)).toMatchObject({
    user_quiz: { title: 'All tenses', own_quiz: true, shared: false, questions_count: 9 },
  });
  expect(await ask('emma', 'public/user_quizzes/1')).toMatchObject({
    user_quiz: { title: 'All tenses', own_quiz: false },
  });
});

test('a new order of questions reaches those who play the quiz once it is published', async () => {
  // A position alone, without other changes, must already turn an active question into a draft.
  const { question } = await ask('noor', 'questions/70003', 'PATCH', { question: { position: 1 } });
  expect(question, 'so that it can be published').toMatchObject({ status: 'draft', edited_after_quiz_publish: true });
  // Until here the new order exists only in the edited copy of the owner.
  await ask('noor', 'quizzes/publish', 'POST', { id: 7, type: 'user_quiz' });
  const { exercise } = await ask('emma', 'stage_exercises', 'POST', {
    exercise: { stage: 'user_quiz', user_quiz_id: 7 },
  });
  expect(exercise.questions[0]).toMatchObject({ id: 70003 });
});

test('a question of the community is asked, answered and liked; one with a picture waits for a tutor', async () => {
  // The first line comes back as the title and the rest as the body.
  const body = { contents: 'Why?\nI see no reason.', subject_id: 6 };
  const { qna_question: asked } = await ask('emma', 'qna/questions', 'POST', { qna_question: body });
  const answer = { qna_answer: { body: 'Because.' } };
  const { qna_answer } = await ask('sem', `qna/questions/${asked.id}/answers`, 'POST', answer);
  await ask('emma', `qna/answers/${qna_answer.id}/votes`, 'POST');
  expect((await ask('emma', `public/qna/questions/${asked.id}`)).qna_question).toMatchObject({
    title: 'Why?',
    body: 'I see no reason.',
    can_edit: false,
    other_qna_answers: [{ body: 'Because.', qna_votes_count: 1, is_upvoted: true }],
  });
  expect((await ask('emma', 'public/qna/questions?sort_direction=desc')).results[0].id).toBe(asked.id);
  // Numbers in the store start at 2, so this asks for a question that is gone. It gives an empty
  // record and not an error.
  expect(await ask('emma', 'public/qna/questions/1')).toEqual({ status: 200, qna_question: {} });

  const attachment = { image: '/uploads/page.png', file_name: 'page.png' };
  const withPicture = { qna_question: { ...body, qna_attachments_attributes: [attachment] } };
  const { qna_question: waiting } = await ask('emma', 'qna/questions', 'POST', withPicture);
  expect(waiting).toMatchObject({ qna_attachments: [attachment], requires_forced_moderation: true });
  // Sem did not write it, so he gets no contents while it waits. Emma, its author, did get the
  // question back.
  expect(await ask('sem', `public/qna/questions/${waiting.id}`)).not.toHaveProperty('qna_question.contents');
});
