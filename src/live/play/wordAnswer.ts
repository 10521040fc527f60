import type { AnswerReport } from '../../practice/records.ts';
import type { mapWordToBattleQuestion, WordQuestion } from '../room/battleQuestions.ts';

/** What a player has answered, and what this device makes of it. The points are the server's. */
export interface GivenWord {
  text: string;
  isCorrect: boolean;
  /** The chosen option. */
  optionId?: number;
}

/** The answer as the servers hear of it; without one, the time was up. A battle keeps no practice order. */
export function describeWordAnswer(
  { answer, answerLocale, questionLocale, wordId, displayType }: ReturnType<typeof mapWordToBattleQuestion>,
  given?: GivenWord,
): AnswerReport {
  return {
    answer_locale: answerLocale,
    question_locale: questionLocale,
    word_id: wordId,
    is_answer_correct: false,
    provided_answer: '',
    display_type: 'full_word',
    typochecker_shown: false,
    typochecker_accepted: null,
    word_queue: {},
    is_exercise_finished: false,
    round_nr: 1,
    marked_as_correct_answer: false,
    ...(given
      ? {
          correct_answer: answer,
          is_answer_correct: given.isCorrect,
          provided_answer: given.text,
          display_type: displayType,
        }
      : { no_answer_given: true }),
  };
}

/** An answer from before the page was opened again, as the room's record tells it. */
export function restoreWordAnswer(
  wordId: number,
  result: { word_id: number; is_correct: boolean; provided_answer: string } | null | undefined,
  options: readonly WordQuestion[],
): GivenWord | undefined {
  if (result?.word_id !== wordId) return;
  const { provided_answer: text, is_correct: isCorrect } = result;
  return { text, isCorrect, optionId: options.find((option) => text && getOptionText(option) === text)?.word_id };
}

export const getOptionText = ({ data, answer_locale }: WordQuestion) => data[answer_locale] ?? '';

/** How an option looks: chosen while others still think, then with its verdict. The right one always shows it. */
export function markOption(optionId: number, wordId: number, given: GivenWord | undefined, isOver: boolean) {
  const isChosen = optionId === given?.optionId;
  if (!isOver) return { isChosen, mark: 'default' as const };
  if (isChosen) return { mark: given?.isCorrect ? ('correct' as const) : ('incorrect' as const) };
  return { mark: optionId === wordId && !given?.isCorrect ? ('correct' as const) : undefined };
}
