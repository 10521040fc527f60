import type { ContentQuestion, ExerciseAnswerBody } from '../../content/questions/records.ts';
import { getAnswerKind, getBlanks, hasOnlyField } from '../../content/shared/question/answerKind.ts';
import { toAnswerHtml } from '../../content/shared/question/answerText.ts';
import { type BlankStates, getCorrectAnswerTexts, judgeAnswer } from '../../content/shared/question/checks.ts';
import { describeAnswer, type GivenAnswer, noAnswer } from '../../content/shared/question/givenAnswer.ts';

/** What a player has answered, and what this device makes of it. The points are the server's. */
export interface JudgedAnswer {
  answer: GivenAnswer;
  isCorrect: boolean;
  blanks: BlankStates;
}

export const judge = (question: ContentQuestion, answer: GivenAnswer): JudgedAnswer => {
  const { isCorrect, blanks } = judgeAnswer(question, answer);
  return { answer, isCorrect, blanks };
};

/** The answer as the servers hear of it in a battle; without one, the time was up. */
export function describeQuizAnswer(
  exerciseId: number,
  question: ContentQuestion,
  judged?: JudgedAnswer,
): ExerciseAnswerBody {
  if (!judged) {
    const { id } = question;
    const body = { exercise_id: exerciseId, question_id: id, answer_id: id, is_skipped: false };
    return { ...body, answer_texts: [''], no_answer_given: true };
  }
  const { time_estimate_in_seconds: _estimate, ...body } = describeAnswer({ exerciseId, question, ...judged });
  if (body.answer_text !== '') return body;
  const { answer_text: _text, original_answer_text: _original, ...nothingTyped } = body;
  return nothingTyped;
}

/** An answer from before the page was opened again, as the room's record tells it. */
export function restoreQuizAnswer(question: ContentQuestion): JudgedAnswer | undefined {
  const past = question.exercise_answers ?? [];
  if (!past.length) return;
  return { ...judge(question, readAnswer(question)), isCorrect: past.every(({ is_correct }) => is_correct) };
}

function readAnswer(question: ContentQuestion): GivenAnswer {
  const { answers, answer_variations: definitions = [] } = question;
  const past = question.exercise_answers ?? [];
  const texts = past.map(({ answer_text }) => answer_text ?? '');
  switch (getAnswerKind(question)) {
    case 'text':
      return { ...noAnswer, userSingleAnswer: texts[0] ?? '' };
    case 'blanks': {
      const entries = getBlanks(question).map(({ index }, place) => [index, texts[place] ?? '']);
      return { ...noAnswer, preparedMultipleAnswers: Object.fromEntries(entries) };
    }
    case 'options': {
      const entries = past.map(({ answer_id, answer_text }) => [
        answers.findIndex(({ id }) => id === answer_id),
        answer_text ?? '',
      ]);
      return { ...noAnswer, preparedMultipleAnswers: Object.fromEntries(entries.filter(([index]) => index !== -1)) };
    }
    case 'pairs': {
      const matchedPairs = past.flatMap(({ answer_id, answer_text }) => {
        const definition = definitions.find((entry) => entry.answer_text === answer_text);
        return answer_id && definition ? { answer_id, answer_variation_id: definition.id } : [];
      });
      return { ...noAnswer, matchedPairs };
    }
    case 'inMind':
      return { ...noAnswer, marks: texts.map((text) => text === 'true') };
  }
}

/** The right answers for the bar, as HTML; none where the question itself shows them, corrected. */
export function getToldAnswers(question: ContentQuestion, given?: JudgedAnswer): string[] | undefined {
  const kind = getAnswerKind(question);
  // Right texts that came too late have nothing to correct.
  const isTold = kind === 'options' || hasOnlyField(question) || (kind === 'blanks' && given?.isCorrect);
  if (!isTold) return;
  return getCorrectAnswerTexts(question.answers).map((answer) => toAnswerHtml(answer, kind !== 'options'));
}
