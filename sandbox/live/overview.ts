/*
 * Builds the overview of answers from the room as it stands. describeAnswers gives an entry per
 * question asked so far, and describeDetails gives one question with an entry per player. Both
 * share describe for the question and describeAnswer for what a player gave.
 */
import type {
  LiveBattleAnswerResult,
  LiveBattleGivenAnswer,
  LiveBattleQuestionDetails,
} from '../../src/live/records.ts';
import { answeredQuestion } from '../content/results.ts';
import { describeQuestion } from './content.ts';
import type { GivenAnswer, Player, Room } from './rooms.ts';

/** The overview of answers. A player gets the own answers with it; the host fetches everybody's, question by question. */
export function describeAnswers(room: Room, player: Player | undefined, isHost: boolean): LiveBattleAnswerResult[] {
  // The index counts from 0, so at index 2 three questions are listed, and at -1 none.
  const asked = room.content.questions.slice(0, room.index + 1);
  return asked.map(({ id }) => {
    const right = room.players.filter(({ answers }) => answers.get(id)?.isCorrect).length;
    const answer = player?.answers.get(id);
    const own = answer && !answer.isMissing ? [describeAnswer(room, answer)] : [];
    // Everybody in the room counts for the percentage, answered or not: two right out of three
    // gives 67. The fallback to 1 keeps an empty room from dividing 0 by 0.
    return {
      ...(isHost ? { id } : describe(room, id)),
      title: describeQuestion(room.content, id).title,
      icon_name: room.content.exercise.words ? 'icon-create' : 'icon-question',
      correctness_percentage: Math.round((100 * right) / (room.players.length || 1)),
      exercises: isHost ? room.players.map(({ id: playerId }) => ({ id: playerId })) : own,
    };
  });
}

export const describeDetails = (room: Room, questionId: number): LiveBattleQuestionDetails => ({
  ...describe(room, questionId),
  exercises: room.players.map((player) => {
    const answer = player.answers.get(questionId);
    // No entry, as after the host's skip, and an entry marked missing both count as skipped.
    const skipped = !answer || answer.isMissing;
    const { id, nickname, profile_image } = player;
    const given = answer && !skipped ? describeAnswer(room, answer) : { is_correct: false, answered_correctly: false };
    return { id, creator: { name: nickname, nickname, profile_image }, ...given, skipped };
  }),
});

/** The question as an answer card shows it. */
function describe({ content }: Room, id: number) {
  const question = content.exercise.questions?.find((entry) => entry.id === id);
  if (question) {
    // Takes off the two keys about a single answer, which belong to each player's entry in
    // exercises.
    const { given_answers: _none, skipped: _skipped, ...card } = answeredQuestion(question, undefined);
    return card;
  }
  // Reached when exercise.questions lacks the id or is absent.
  const { title, answers } = describeQuestion(content, id);
  return { id, question: title, answers } as Omit<LiveBattleQuestionDetails, 'exercises'>;
}

function describeAnswer({ content }: Room, { past, isCorrect }: GivenAnswer): LiveBattleGivenAnswer {
  const verdict = { is_correct: isCorrect, answered_correctly: isCorrect };
  if (content.exercise.words) return { ...verdict, answer: past[0]?.answer_text ?? '' };
  return {
    ...verdict,
    given_answers: past.map(({ answer_text, is_correct }) => ({ answer_text: answer_text ?? '', is_correct })),
  };
}
