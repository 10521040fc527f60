import type { AnsweredQuestion } from '../../../content/resultTab/records.ts';
import type { GroupQuestionAnswers } from '../../records.ts';

/** A question as it is asked, in the form of one in a result: without anybody's answers. */
export function toAnswerCard({ question_display, answer_variations, ...question }: GroupQuestionAnswers) {
  const text = Array.isArray(question_display)
    ? question_display.map((part) => (typeof part === 'string' ? part : '[ANSWER]')).join('')
    : question_display;
  return {
    ...question,
    question: text,
    answers: question.answers.map((answer) => {
      const partner = answer_variations?.find(({ answer_id }) => answer_id === answer.id);
      return partner ? { ...answer, answer_variations: [{ answer_text: partner.answer_text }] } : answer;
    }),
  } as AnsweredQuestion;
}
