import type { Kind } from '../../../core/outbox/kind.ts';
import { listParcels } from '../../../core/outbox/parcels.ts';
import { sendKeptQuestionAnswers, sendQuestionAnswerSuccess } from '../actions.ts';
import { isOpenQuestion } from '../countAnswers.ts';
import type { ContentExercise, ExerciseAnswerBody, ExerciseAnswerReply } from '../records.ts';
import { selectQuestionExercise } from '../selectors.ts';

interface SentAnswer {
  exercise_answer: ExerciseAnswerBody;
  time_spent?: number;
}

/** The answers of an exercise of questions. */
export const questionAnswers: Kind<SentAnswer, ExerciseAnswerReply> = {
  resend: sendKeptQuestionAnswers,
  async send({ content }, exerciseId, { apiRequest }) {
    const path = `exercises/${exerciseId}/exercise_answers`;
    const { data } = await apiRequest<ExerciseAnswerReply>(path, 'POST', { ...content });
    return data;
  },
  async find({ content }, exerciseId, { apiRequest }) {
    const { data } = await apiRequest<{ exercise: ContentExercise }>(`stage_exercises/${exerciseId}`);
    const { question_id } = content.exercise_answer;
    const question = data.exercise.questions.find(({ id }) => id === question_id);
    if (question && !isOpenQuestion(question)) return {};
  },
  isFoundLater: true,
  accept(reply, { content }, { put, select }) {
    const { exercise_id, question_id } = content.exercise_answer;
    // Somebody may play another exercise by now.
    if (select(selectQuestionExercise).id !== exercise_id) return;
    put(sendQuestionAnswerSuccess(question_id, reply?.exercise_answer ?? {}));
  },
};

/** The questions whose answers still lie on the device. */
export const listKeptQuestions = (exerciseId: number | string) =>
  listParcels<SentAnswer>({ type: sendKeptQuestionAnswers.type, subject: exerciseId }).map(
    ({ content }) => content.exercise_answer.question_id,
  );
