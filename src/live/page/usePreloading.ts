import { useEffect } from 'react';
import { preloadRichText } from '../../ui/richText/RichText.tsx';
import { isMember } from '../channel/channelState.ts';
import type { LiveBattleRoom } from '../records.ts';
import { isQuizBattle } from '../room/battleSource.ts';
import { FinalScoresScreen, InterimScoresScreen, QuestionResultsScreen } from './pieces.tsx';
import { BattleQuizQuestion, BattleWordQuestion } from './question/questionKinds.tsx';

/** Whoever waits for the game has its screens by the time that they show: the clock of a question waits for nobody. */
export function usePreloading(room: LiveBattleRoom | null) {
  const isIn = isMember(room);
  const isQuiz = isQuizBattle(room);
  useEffect(() => {
    if (!isIn) return;
    const question = isQuiz ? BattleQuizQuestion : BattleWordQuestion;
    for (const piece of [question, QuestionResultsScreen, InterimScoresScreen, FinalScoresScreen]) piece.preload();
  }, [isIn, isQuiz]);
  // A text with formulas has its fields only once it is typeset.
  const questions = room?.exercise?.questions;
  useEffect(() => {
    if (isIn) preloadRichText(questions);
  }, [isIn, questions]);
}
