import { navigate } from '../../core/addresses/navigation.ts';
import { getSlug } from '../../core/text/titles.ts';
import type { LiveBattleRoom } from '../records.ts';

export const isQuizBattle = (room?: LiveBattleRoom | null) => room?.exercise_stage === 'user_quiz';

/** Opens the page of what is played: the quiz, or the first list. */
export function navigateToBattleSource(room: LiveBattleRoom | null) {
  if (!room?.exercise) return;
  const { user_quiz_id, list_ids = [] } = room.exercise;
  const page = isQuizBattle(room) ? `/quizzes/${user_quiz_id}` : `/lists/${list_ids[0]}`;
  navigate(encodeURI(`${page}/${getSlug(room.title)}`));
}
