/*
 * Picks the component for the current question and gathers what it needs from the room. Props
 * shared by both kinds are built once; a quiz question is then looked up directly in the exercise,
 * while a word question goes through `Word`, which first builds the questions from the exercise's
 * configuration. Where the exercise or the question cannot be found, nothing is drawn.
 */
import { useMemo } from 'react';
import { buildWordQuestions } from '../../../practice/shared/buildWordQuestions.ts';
import type { LiveBattleRoom } from '../../records.ts';
import { findQuestionPosition, orderOptionsByIndices } from '../../room/battleQuestions.ts';
import { isQuizBattle } from '../../room/battleSource.ts';
import type { QuestionProps } from '../screenProps.ts';
import { BattleQuizQuestion, BattleWordQuestion } from './questionKinds.tsx';

interface BattleQuestionProps
  extends Pick<QuestionProps, 'displayResults'>,
    Partial<Pick<QuestionProps, 'isHostResult' | 'withoutTitle' | 'timeIsUp'>> {
  battleRoomData: LiveBattleRoom;
  currentQuestionOrWordId: number;
  /** The viewer's own, to which the answer goes. */
  currentExerciseId?: number;
}

/** The current question, whatever its kind. */
export function BattleQuestion({ battleRoomData: room, currentQuestionOrWordId, ...props }: BattleQuestionProps) {
  const { exercise } = room;
  if (!exercise) return null;
  // The order matters: the defaults come first so that given props replace them, and the fields
  // taken from the room come last so that no prop can.
  const common: QuestionProps = {
    isHostResult: false,
    withoutTitle: false,
    timeIsUp: false,
    ...props,
    battleRoomCode: room.code,
    // In one room everybody hears what the host's device says.
    displayPlayButton: Boolean(room.host || room.remote),
    isHost: Boolean(room.host),
    hostCanPlay: Boolean(room.host_can_play),
  };
  // The viewer's own exercise takes precedence, since the answer is filed under this id; the
  // room's exercise is the fallback.
  const exerciseId = props.currentExerciseId ?? exercise.id;
  if (!isQuizBattle(room)) return <Word {...{ room, common, exerciseId, currentQuestionOrWordId }} />;
  const { question } = findQuestionPosition(true, currentQuestionOrWordId, exercise.questions);
  return question ? <BattleQuizQuestion {...common} questionData={question} id={exerciseId} /> : null;
}

interface WordProps {
  room: LiveBattleRoom;
  common: QuestionProps;
  exerciseId: number;
  currentQuestionOrWordId: number;
}

function Word({ room, common, exerciseId, currentQuestionOrWordId }: WordProps) {
  const { words, all_configuration, exercise_type_code, special_characters, current_word_result } = room.exercise ?? {};
  // Depends on the three fields and not on the whole room, so a new room record that keeps them,
  // for instance with another `current_word_result`, does not rebuild the questions.
  const questions = useMemo(
    () =>
      all_configuration && exercise_type_code
        ? buildWordQuestions({ all_configuration, exercise_type_code, words })
        : undefined,
    [all_configuration, exercise_type_code, words],
  );
  const { question } = findQuestionPosition(false, currentQuestionOrWordId, questions);
  const indices = question?.multipleChoiceIndices;
  // Hooks must run in the same order on every render, so this one stands before the early return
  // and has to cope with missing questions and indices.
  const options = useMemo(() => orderOptionsByIndices(questions ?? [], indices ?? []), [questions, indices]);
  if (!question || !all_configuration) return null;
  return (
    <BattleWordQuestion
      {...common}
      questionData={question}
      exerciseId={exerciseId}
      currentQuestionOrWordId={currentQuestionOrWordId}
      allConfiguration={all_configuration}
      specialCharacters={special_characters}
      currentWordResult={current_word_result}
      answerVariantsForMC={options}
      languages={room.languages ?? []}
    />
  );
}
