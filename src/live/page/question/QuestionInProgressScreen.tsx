/*
 * Assembles the screen of one running question: the header with its clock, the question itself
 * and, for the host, the footer of answers. The question's id comes from `incomingData` and the
 * exercise from the store; together they give the position, the total and the time.
 * `useAnswerClock` makes a clock of these, the header reports when it has run out, and the
 * question learns of it through `timeIsUp`.
 */
import { useMemo, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { buildWordQuestions } from '../../../practice/shared/buildWordQuestions.ts';
import { Stage } from '../../../practice/shared/stage/Stage.tsx';
import { clearRemainingTime } from '../../actions.ts';
import type { LiveBattleExercise } from '../../records.ts';
import { findQuestionPosition } from '../../room/battleQuestions.ts';
import { isQuizBattle } from '../../room/battleSource.ts';
import { selectLiveBattle } from '../../room/selectors.ts';
import type { ScreenProps } from '../screenProps.ts';
import { AnsweredPlayersFooter } from './AnsweredPlayersFooter.tsx';
import { BattleQuestion } from './BattleQuestion.tsx';
import { QuestionHeader } from './QuestionHeader.tsx';
import { type AnswerClock, useAnswerClock } from './useAnswerClock.ts';

interface QuestionInProgressScreenProps extends ScreenProps {
  /** The question is over, and the player sees the verdict on the own answer. */
  displayResults: boolean;
}

/** One question, the time that is left for it, and for the host who has answered. */
export function QuestionInProgressScreen({ incomingData, displayResults }: QuestionInProgressScreenProps) {
  const dispatch = useDispatch();
  const { battleRoomData: room, loadingSendCode } = useSelector(selectLiveBattle);
  const { current_question_or_word_id: id, participants = [], participants_with_answer: answered = [] } = incomingData;
  const isQuiz = isQuizBattle(room);
  // The list is built again only when the exercise changes, not whenever new `incomingData` brings
  // another answer.
  const questions = useMemo(() => listQuestions(isQuiz, room?.exercise), [isQuiz, room?.exercise]);
  const { question, currentQuestionPosition } = findQuestionPosition(isQuiz, id, questions);

  // A quiz has a time for each question, a word exercise one time that holds for all its words.
  const wholeSeconds = isQuiz ? question?.time_estimate_in_seconds : room?.exercise?.time_estimate_in_seconds;
  // No clock starts while `loadingSendCode` is set. A remaining time goes before the whole one:
  // with 12 of 30 seconds left, the clock starts at 12.
  const clock = useAnswerClock(id, {
    isLoading: loadingSendCode,
    wholeSeconds,
    remainingSeconds: room?.remaining_time_to_answer_in_seconds,
    onStart: () => dispatch(clearRemainingTime()),
  });
  // A clock that was set right has not run out.
  const [endedClock, setEndedClock] = useState<AnswerClock>();
  // `timeIsUp` compares clocks by identity, so a new clock makes it false without any reset. The
  // check for undefined is needed because a question without a clock would otherwise equal an
  // `endedClock` that was never set, and count as over.
  return (
    <Stage
      className={isQuiz ? 'exercise-wrap-next' : undefined}
      header={
        <QuestionHeader
          position={currentQuestionPosition}
          total={questions.length}
          wholeSeconds={wholeSeconds}
          clock={clock}
          displayResults={displayResults}
          setTimeIsUp={() => setEndedClock(clock)}
        />
      }
      footer={room?.host && <AnsweredPlayersFooter users={answered} usersLeft={listMissing(participants, answered)} />}
    >
      {room && id !== undefined && question && (
        <BattleQuestion
          battleRoomData={room}
          currentQuestionOrWordId={id}
          currentExerciseId={incomingData.exercise_id}
          displayResults={displayResults}
          timeIsUp={clock !== undefined && endedClock === clock}
        />
      )}
    </Stage>
  );
}

interface AnyQuestion {
  id?: number;
  word_id?: number;
  time_estimate_in_seconds?: number;
}

/**
 * Gives an empty list while the exercise or its word configuration is missing, so the header can
 * still read a length, which is then 0.
 */
function listQuestions(isQuiz: boolean, exercise?: LiveBattleExercise): AnyQuestion[] {
  if (isQuiz) return exercise?.questions ?? [];
  const { all_configuration, exercise_type_code, words } = exercise ?? {};
  if (!all_configuration || !exercise_type_code) return [];
  return buildWordQuestions({ all_configuration, exercise_type_code, words }) ?? [];
}

/**
 * Compares ids, as the two lists may hold different records of one player, and keeps the order of
 * `players`: of 1, 2 and 3, with 2 answered, it returns 1 and 3.
 */
function listMissing<P extends { id: number }>(players: P[], answered: P[]) {
  const ids = new Set(answered.map(({ id }) => id));
  return players.filter(({ id }) => !ids.has(id));
}
