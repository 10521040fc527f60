import {
  askFirst,
  createPracticeEngine,
  getCurrent,
  handleQuestionAnswered,
  isExerciseFinished,
  isSameQuestion,
  type PracticeEngine,
  type PracticeRun,
  prepareAnswerVariantsMC,
} from '../engine/practiceEngine.ts';
import type { Random } from '../engine/random.ts';
import type { TypoCheckResult } from '../shared/checking/records.ts';
import { ask, askInPlace, awaitReply, endRestart, hearSpeech, moveOn, passTime } from './moves.ts';
import {
  getSettings,
  isBlocked,
  isFinishing,
  isFlashCard,
  isInYourMind,
  isSpelling,
  isStillAsked,
  type RunState,
  type RunTimer,
  type Step,
  stay,
} from './runState.ts';
import { check, confirmWrong, decideTypo, giveUp, hearTypoChecker, judgeYourself, pick } from './verdicts.ts';

export type RunData = PracticeRun & { allow_typochecker: boolean; isRestart: boolean; isCatchingUp?: boolean };

export type RunEvent =
  | { type: 'write'; text: string }
  | { type: 'check' }
  | { type: 'pick'; wordId: number }
  | { type: 'reveal'; isShown: boolean }
  /** The learner's own verdict on what they had in mind. */
  | { type: 'judge'; isCorrect: boolean }
  | { type: 'dontKnow' }
  | { type: 'typoChecked'; results: readonly TypoCheckResult[] }
  | { type: 'decideTypo'; isAccepted: boolean }
  | { type: 'countAsCorrect' }
  | { type: 'next' }
  /** Outside the answer field; maybe the second press of a double press. */
  | { type: 'enter'; isDoublePress?: boolean }
  | { type: 'time'; timer: RunTimer; turn: number }
  | { type: 'speech'; isSpeaking: boolean }
  /** The servers have not taken the answer that ends the run. */
  | { type: 'refused' }
  /** Another order or other settings, from the slice. */
  | { type: 'load'; data: RunData }
  | { type: 'restarted' }
  /** The learner has read how the mode works, and sees the question only now. */
  | { type: 'begin' };

/** Undefined when there is nothing to ask. */
export function startRun(data: RunData, random: Random, former?: RunState): Step | undefined {
  const shuffled = createPracticeEngine(data, random);
  // Other settings are no reason to take away the question that is being answered.
  const isAnswering = former?.phase === 'asked' && !data.isRestart;
  const engine = isAnswering ? askFirst(shuffled, (item) => isSameQuestion(item, former.currentItem)) : shuffled;
  const currentItem = getCurrent(engine);
  if (!currentItem) return;
  const run: RunState = {
    phase: 'asked',
    turn: former?.turn ?? 0,
    currentItem,
    asked: engine,
    engine,
    pools: prepareAnswerVariantsMC(engine),
    options: [],
    answerWord: '',
    showWord: true,
    viewTranslation: false,
    isMoveNear: false,
    isWaitingForSpeech: false,
    isSpeaking: former?.isSpeaking ?? false,
    isRestart: data.isRestart,
    allowsTypoCheck: data.allow_typochecker,
  };
  return ask(run, engine, random);
}

export function advance(run: RunState, event: RunEvent, random: Random): Step {
  switch (event.type) {
    case 'write':
      return stay(isBlocked(run) ? run : { ...run, answerWord: event.text });
    case 'check':
      return check(run, random);
    case 'pick':
      return pick(run, event.wordId, random);
    case 'reveal':
      return stay({ ...run, viewTranslation: event.isShown });
    case 'judge':
      return isBlocked(run) && run.finish !== 'refused' ? stay(run) : judgeYourself(run, event.isCorrect, random);
    case 'dontKnow':
      return giveUp(run);
    case 'typoChecked':
      return hearTypoChecker(run, event.results[0], random);
    case 'decideTypo':
      return decideTypo(run, event.isAccepted, random);
    case 'countAsCorrect':
      return canCountAsCorrect(run) ? judgeYourself(run, true, random) : stay(run);
    case 'next':
      return goOn(run, random);
    case 'enter':
      return pressEnter(run, random, event.isDoublePress);
    case 'time':
      return event.turn === run.turn ? passTime(run, event.timer, random) : stay(run);
    case 'speech':
      return hearSpeech(run, event.isSpeaking, random);
    case 'refused':
      return stay(run.finish ? { ...run, finish: 'refused', isMoveNear: false } : run);
    case 'load':
      return load(run, event.data, random);
    case 'restarted':
      return endRestart(run);
    case 'begin':
      return ask(run, run.asked, random);
  }
}

const canCountAsCorrect = (run: RunState) =>
  run.phase === 'wrong' && !isFinishing(run) && getSettings(run).is_right_answer;

/** "Next", or "Continue" on a flash card. */
function goOn(run: RunState, random: Random): Step {
  const { phase, finish, lastAnswer } = run;
  if (isFinishing(run)) return stay(awaitReply(run));
  if (finish === 'refused' && lastAnswer)
    return { run: { ...run, finish: 'awaited' }, effects: [{ type: 'report', answer: lastAnswer }] };
  if (isFlashCard(run)) return isBlocked(run) ? stay(run) : passFlashCard(run, random);
  if (phase === 'asked' || phase === 'checking' || phase === 'typo') return stay(run);
  return phase !== 'right' && getSettings(run).is_right_answer ? confirmWrong(run, random) : moveOn(run, random);
}

function passFlashCard(run: RunState, random: Random): Step {
  const { answer_locale, question_locale, word_id, display_type } = run.currentItem;
  const card = { answer_locale, question_locale, word_id, display_type };
  const lastAnswer = { ...card, is_answer_correct: true, provided_answer: run.answerWord, round_nr: 1 };
  const engine = handleQuestionAnswered(run.asked, true, random);
  const finish = isExerciseFinished(engine) ? 'awaited' : undefined;
  const moved = moveOn({ ...run, engine, lastAnswer, finish }, random);
  return {
    run: moved.run,
    effects: [{ type: 'endSpeech' }, { type: 'report', answer: lastAnswer }, ...moved.effects],
  };
}

function pressEnter(run: RunState, random: Random, isDoublePress = false): Step {
  if (run.phase === 'typo') return decideTypo(run, true, random);
  // Nobody has read a card that is just appearing: this Enter was meant for the one before.
  const isMeantForLast = run.arrival === 'called' ? isDoublePress : run.arrival;
  if (isMeantForLast && (isInYourMind(run) || isFlashCard(run))) return stay(run);
  if (isInYourMind(run))
    return advance(
      run,
      run.viewTranslation ? { type: 'judge', isCorrect: true } : { type: 'reveal', isShown: true },
      random,
    );
  // An unknown word comes back later, whether the learner waits for the next question or not.
  if (run.phase === 'unknown' && run.isMoveNear) return moveOn(run, random);
  return goOn(run, random);
}

function load(run: RunState, data: RunData, random: Random): Step {
  if (data.isCatchingUp) return catchUp(run, createPracticeEngine(data, random), random);
  const next = startRun(data, random, run);
  // Everything is answered. The reply to the last answer opens the results.
  if (!next) return stay(run);
  const isSame = run.phase === 'asked' && !data.isRestart && isSameQuestion(next.run.currentItem, run.currentItem);
  // A word to spell has been hidden behind the dialog, and shows again.
  if (!isSame || (isSpelling(run) && !run.answerWord)) return next;
  // What the learner has begun to answer stays.
  const { asked, engine, currentItem, pools } = next.run;
  return stay({ ...run, asked, engine, currentItem, pools });
}

/**
 * Somebody has gone on elsewhere. The question on the screen stays as long as it is open there too, or the learner has begun
 * to answer it. A verdict stays until it has been read.
 */
function catchUp(run: RunState, theirs: PracticeEngine, random: Random): Step {
  // Nothing was left to ask here.
  if (run.finish === 'awaited') return askInPlace(run, theirs, random);
  const isRecorded = run.engine !== run.asked;
  if (isRecorded) return stay({ ...run, engine: theirs, finish: undefined });
  const engine = askFirst(theirs, (item) => isSameQuestion(item, run.currentItem));
  const next = { ...run, engine, asked: engine };
  if (isStillAsked(next)) return stay({ ...next, currentItem: getCurrent(engine) ?? run.currentItem });
  const isBegun = run.phase !== 'asked' || run.answerWord !== '' || run.viewTranslation;
  return isBegun ? stay(next) : askInPlace(next, engine, random);
}
