/*
 * Sends learners' answers, reports the time spent on them, and fetches checks and rewrites of a
 * question. An answer without a `code` goes through the outbox with `questionAnswers`; one with a
 * `code` is sent directly, and its reply is put into the store here. The time report comes last:
 * it waits for `untilSent` and then looks up the answer's server id in the store. The typo check,
 * the answer check and the rewrite are tied to `handleNextExerciseTypes` through `until`.
 */
import { post, resends } from '../../../core/outbox/outbox.ts';
import { untilSent } from '../../../core/outbox/waiting.ts';
import { every, fetches, shows, until } from '../../../core/workers.ts';
import { setLiveBattleAnswerSummary } from '../../../live/actions.ts';
import { sendBattleAnswer } from '../../../live/shared/sendBattleAnswer.ts';
import { checksTypos } from '../../../practice/shared/checking/checksTypos.ts';
import {
  checkAnswer,
  checkAnswerError,
  checkAnswerSuccess,
  checkWordsByTypo,
  checkWordsByTypoSuccess,
  handleNextExerciseTypes,
  personalizedQuestion,
  personalizedQuestionError,
  personalizedQuestionSuccess,
  sendQuestionAnswerError,
  sendQuestionAnswerRequest,
  sendQuestionAnswerSuccess,
  storeTimeBetween,
} from '../actions.ts';
import type { AnswerCheck, ExerciseAnswerReply, QuestionDisplay } from '../records.ts';
import { selectQuestionExercise } from '../selectors.ts';
import { questionAnswers } from './questionAnswers.ts';

export const answerWatchers = [
  every(
    sendQuestionAnswerRequest,
    async ({ data, code }, tools) => {
      const { exercise_id, question_id } = data.exercise_answer;
      // Without a `code` the worker hands the answer over and returns, so it puts no success
      // action itself. The same `questionAnswers` is given to `resends` below.
      if (!code) {
        await post(questionAnswers, exercise_id, data, tools);
        return;
      }
      const path = `exercises/${exercise_id}/exercise_answers`;
      const reply = await sendBattleAnswer<ExerciseAnswerReply>(path, data, question_id, code, tools);
      // An empty reply has no `exercise_answer` to read, so neither the summary nor the success is
      // put.
      if (!reply) return;
      tools.put(setLiveBattleAnswerSummary(reply.exercise_answer.live_battle_answer_summary, question_id));
      tools.put(sendQuestionAnswerSuccess(question_id, reply.exercise_answer));
    },
    shows('notification', sendQuestionAnswerError),
  ),

  resends(questionAnswers),

  every(
    storeTimeBetween,
    async ({ id, time, questionId }, tools) => {
      // The wait must come before the lookup: the id is the server's, and an answer still on its
      // way has none in the store yet.
      await untilSent(tools);
      const answerId = tools.select(selectQuestionExercise).answerIds[questionId];
      // Without an id there is no address to patch, so the time is dropped and no request goes
      // out.
      if (answerId)
        await tools.apiRequest(`exercises/${id}/exercise_answers/${answerId}`, 'PATCH', { time_spent: time });
    },
    shows('ignore'),
  ),

  // What is said about a question ends with it: the next one must not be judged or rewritten by it.
  ...[
    checksTypos(checkWordsByTypo, ({ wordTuples }) => wordTuples, checkWordsByTypoSuccess),
    fetches(
      checkAnswer,
      ({ exerciseId, questionId, userAnswer, expectedAnswer }) => [
        `exercises/${exerciseId}/user_answers`,
        'POST',
        { question_id: questionId, answer: userAnswer, expected_answer: expectedAnswer },
      ],
      (reply: AnswerCheck) => checkAnswerSuccess(reply),
      shows('notification', checkAnswerError),
    ),
    fetches(
      personalizedQuestion,
      ({ exerciseId, questionId, interests, question, expectedAnswer }) => [
        `exercises/${exerciseId}/personalized_question`,
        'POST',
        { interests, question, answer: expectedAnswer, question_id: questionId },
      ],
      ({ new_question }: { new_question: QuestionDisplay }) => personalizedQuestionSuccess(new_question),
      shows('notification', personalizedQuestionError),
    ),
  ].map((watcher) => until(handleNextExerciseTypes, watcher)),
];
