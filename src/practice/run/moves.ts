import { EXERCISE_TYPE_CODES } from '../../core/constants.ts';
import {
  getAnswersVariants,
  getCurrent,
  isExerciseFinished,
  type PracticeEngine,
  postponeCurrent,
} from '../engine/practiceEngine.ts';
import type { Random } from '../engine/random.ts';
import {
  getAnswer,
  getSettings,
  getTimeToNext,
  isSpelling,
  isStillAsked,
  type RunEffect,
  type RunState,
  type RunTimer,
  type Step,
  stay,
} from './runState.ts';

const fadeMs = 250;
/** How long the run waits for speech to end before "Next" is offered again. */
const offerNextMs = 1000;

/** Shows the first question of the order. */
export function ask(run: RunState, engine: PracticeEngine, random: Random): Step {
  const currentItem = getCurrent(engine) ?? run.currentItem;
  const hasOptions = currentItem.display_type === EXERCISE_TYPE_CODES.MULTIPLE_CHOICE;
  const next: RunState = {
    phase: 'asked',
    turn: run.turn + 1,
    currentItem,
    asked: engine,
    engine,
    pools: run.pools,
    options: hasOptions ? getAnswersVariants(engine, run.pools[currentItem.list_id], random) : [],
    answerWord: '',
    showWord: true,
    viewTranslation: false,
    isMoveNear: false,
    isWaitingForSpeech: false,
    isSpeaking: run.isSpeaking,
    arrival: 'called',
    isRestart: run.isRestart,
    allowsTypoCheck: run.allowsTypoCheck,
  };
  return { run: next, effects: [wait(next, 'endFade', fadeMs), ...hideWordLater(next)] };
}

/**
 * The restarted run can be answered. A word to spell is hidden only now, so that nobody has to remember it for longer.
 */
export function endRestart(run: RunState): Step {
  const next = { ...run, isRestart: false };
  return { run: next, effects: run.isRestart ? hideWordLater(next) : [] };
}

const hideWordLater = (run: RunState): RunEffect[] =>
  isSpelling(run) && !run.isRestart ? [wait(run, 'hideWord', getTimeToNext(run))] : [];

/** Another question, although nobody has done anything about the one on the screen. */
export function askInPlace(run: RunState, engine: PracticeEngine, random: Random): Step {
  const { run: next, effects } = ask(run, engine, random);
  const others = effects.filter((effect) => effect.type !== 'wait' || effect.timer !== 'endFade');
  return { run: { ...next, arrival: 'inPlace' }, effects: [...others, { type: 'awaitNotice', turn: next.turn }] };
}

/** The next question; an unknown word comes back later. After the last answer the server's reply opens the results. */
export function moveOn(run: RunState, random: Random): Step {
  if (run.phase === 'unknown' && isStillAsked(run)) return ask(run, postponeCurrent(run.asked, random), random);
  return isExerciseFinished(run.engine) ? stay(awaitReply(run)) : ask(run, run.engine, random);
}

/** The last verdict has been read. */
export const awaitReply = (run: RunState): RunState => ({
  ...run,
  isMoveNear: false,
  finish: run.finish === 'shown' ? 'awaited' : run.finish,
});

export function passTime(run: RunState, timer: RunTimer, random: Random): Step {
  switch (timer) {
    case 'hideWord':
      return stay({ ...run, showWord: false });
    case 'endFade':
      return stay({ ...run, arrival: undefined });
    case 'offerNext':
      return stay({ ...run, isMoveNear: false });
    case 'move':
      if (!run.isSpeaking || !getSettings(run).auto_speak_answer || !getAnswer(run)) return moveByItself(run, random);
      return { run: { ...run, isWaitingForSpeech: true }, effects: [wait(run, 'offerNext', offerNextMs)] };
  }
}

export function hearSpeech(run: RunState, isSpeaking: boolean, random: Random): Step {
  const heard = { ...run, isSpeaking };
  return run.isWaitingForSpeech && !isSpeaking ? moveByItself(heard, random) : stay(heard);
}

function moveByItself(run: RunState, random: Random): Step {
  const { run: next, effects } = moveOn(run, random);
  return { run: { ...next, arrival: next.arrival && 'byItself' }, effects };
}

export const wait = ({ turn }: RunState, timer: RunTimer, ms: number): RunEffect => ({ type: 'wait', timer, turn, ms });
