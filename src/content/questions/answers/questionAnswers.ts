import type { Kind } from '../../../core/outbox/kind.ts';
import { listParcels } from '../../../core/outbox/parcels.ts';
import { sendKeptQuestionAnswers, sendQuestionAnswerSuccess } from '../actions.ts';
import { isOpenQuestion } from '../countAnswers.ts';
import type { ContentExercise, ContentQuestion, ExerciseAnswerBody, ExerciseAnswerReply } from '../records.ts';
import { selectQuestionExercise } from '../selectors.ts';

interface SentAnswer {
  exercise_answer: ExerciseAnswerBody;
  time_spent?: number;
}

/** The answers of an exercise of questions. */
export const questionAnswers: Kind<SentAnswer, ExerciseAnswerReply> = {
  resend: sendKeptQuestionAnswers,
  async send({ content }, exerciseId, { apiRequest, select }) {
    // Whoever comes back to an open page may answer before it has seen what was answered elsewhere.
    const { id, serverQuestions } = select(selectQuestionExercise);
    const { question_id } = content.exercise_answer;
    const seen = String(id) === String(exerciseId) ? serverQuestions : [];
    if (seen.some((question) => question.id === question_id && !isOpenQuestion(question)))
      return { exercise_answer: {} };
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

/** Answers that still lie on the device are neither right nor wrong: the servers have not judged them yet. */
export const markKept = (questions: readonly ContentQuestion[], kept: ReadonlySet<ContentQuestion['id']>) =>
  questions.map((question) =>
    kept.has(question.id) && isOpenQuestion(question)
      ? { ...question, exercise_answers: [{ is_skipped: true }] }
      : question,
  );

/** The questions whose answers still lie on the device. */
export const listKeptQuestions = (exerciseId: number | string) =>
  listParcels<SentAnswer>({ type: sendKeptQuestionAnswers.type, subject: exerciseId }).map(
    ({ content }) => content.exercise_answer.question_id,
  );
