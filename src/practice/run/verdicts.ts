/*
 * Turns what the learner does with a question, or what the typo checker replies, into the next run
 * state plus a list of effects; the effects are only described here, not carried out. Typed
 * answers, picks, typo decisions and self-judgement all end in judge, which passes the answer to
 * the engine and builds the report. A possible typo takes a detour first: check sets the phase to
 * checking, hearTypoChecker to typo, and decideTypo then judges. Input that does not fit the
 * current phase gives the run back through stay.
 */
import { EXERCISE_TYPE_CODES } from '../../core/constants.ts';
import { handleQuestionAnswered, isExerciseFinished, type PracticeEngine } from '../engine/practiceEngine.ts';
import type { Random } from '../engine/random.ts';
import type { AnswerReport } from '../records.ts';
import { foldCaseUnlessSensitive } from '../shared/checking/answerRules.ts';
import { checkWordAnswer } from '../shared/checking/checkWordAnswer.ts';
import type { TypoCheckResult } from '../shared/checking/records.ts';
import { moveOn, wait } from './moves.ts';
import {
  type GivenAnswer,
  getAnswer,
  getSettings,
  getText,
  getTimeToNext,
  isBlocked,
  isInYourMind,
  isStillAsked,
  minTimeToNextMs,
  type RunEffect,
  type RunState,
  type Step,
  stay,
} from './runState.ts';

interface Verdict {
  isCorrect: boolean;
  /** The learner's own, or a right pick. */
  isMarked?: boolean;
  /** Speaks nothing. */
  isSilent?: boolean;
  /** The learner has moved on from a wrong answer, so it is no longer open. */
  isFinal?: boolean;
  /** When it is not the text in the field or the picked option. */
  providedAnswer?: string;
  /**
   * Spread last into the report by describeAnswer, so these fields go out exactly as the verdict
   * sets them.
   */
  typo: Pick<AnswerReport, 'typochecker_shown' | 'typochecker_accepted' | 'original_answer'>;
}
/**
 * The two defaults differ in the report: null when an answer was judged without a typo to decide
 * on, false when the learner judged or confirmed without accepting one.
 */
const notAsked: Verdict['typo'] = { typochecker_shown: false, typochecker_accepted: null };
const notUsed: Verdict['typo'] = { typochecker_shown: false, typochecker_accepted: false, original_answer: false };

/** The learner judges: in the in-your-mind mode, and with "Count as correct". */
export const judgeYourself = (run: RunState, isCorrect: boolean, random: Random): Step =>
  judge(run, { isCorrect, isMarked: isCorrect, isSilent: true, typo: notUsed }, random);

/** A wrong answer that was open, or an unknown word, becomes final. */
export function confirmWrong(run: RunState, random: Random): Step {
  // A typo that the checker found but the learner did not accept is still reported as shown and
  // rejected, with the input the checker saw; otherwise the answer counts as plainly wrong.
  const verdict = run.typo?.typo ? rejectedTypo(run.typo) : { isCorrect: false, typo: notUsed };
  return judge(run, { ...verdict, isSilent: true, isFinal: true }, random);
}

export function check(run: RunState, random: Random): Step {
  // An empty answer to a question that arrived by itself is dropped, since the learner may still
  // have been confirming the previous one. With a word in the field the check goes on.
  const isMeantForLast = run.arrival === 'byItself' && !run.answerWord;
  if (isBlocked(run) || isMeantForLast) return stay(run);

  const settings = getSettings(run);
  const answer = getAnswer(run);
  const { isCorrect, isCausedByCheckOnRules, typoError } = checkWordAnswer(run.answerWord, answer, settings);
  // The checker is asked about a near miss only: an empty field, or an answer that fails because
  // of the rules in the settings, is judged at once.
  const isTypoPossible = !isCorrect && typoError && !isCausedByCheckOnRules && run.answerWord !== '';
  if (!isTypoPossible || !run.allowsTypoCheck) return judge(run, { isCorrect, typo: notAsked }, random);

  const fold = (text: string) => foldCaseUnlessSensitive(text.trim(), settings.capitals);
  // Both sides are trimmed and folded alike, so spaces around a word cannot count as a typo: "
  // haus " is sent as "haus".
  const tuple = { input_string: fold(run.answerWord), correct_strings: [fold(answer)] };
  return { run: { ...run, phase: 'checking' }, effects: [{ type: 'checkTypo', tuple }] };
}

/** A reply that comes after the question has gone is ignored. */
export function hearTypoChecker(run: RunState, result: TypoCheckResult | undefined, random: Random): Step {
  if (run.phase !== 'checking') return stay(run);
  // The question stays undecided until decideTypo or confirmWrong is called. Without a typo, or
  // without any result, the answer is judged wrong; a missing result leaves providedAnswer
  // undefined, and the report falls back on the text in the field.
  if (result?.typo) return stay({ ...run, phase: 'typo', typo: result });
  return judge(run, { isCorrect: false, providedAnswer: result?.input_string, typo: notAsked }, random);
}

export function decideTypo(run: RunState, isAccepted: boolean, random: Random): Step {
  const { phase, typo } = run;
  if (phase !== 'typo' || !typo) return stay(run);
  if (!isAccepted) return judge(run, rejectedTypo(typo), random);
  const verdict: Verdict = {
    isCorrect: true,
    isMarked: true,
    providedAnswer: typo.correct_string,
    typo: { typochecker_shown: true, typochecker_accepted: true, original_answer: typo.input_string },
  };
  // The field takes over the corrected word, while original_answer keeps what was typed.
  return judge({ ...run, answerWord: typo.correct_string }, verdict, random);
}

const rejectedTypo = ({ input_string }: TypoCheckResult): Verdict => ({
  isCorrect: false,
  providedAnswer: input_string,
  typo: { typochecker_shown: true, typochecker_accepted: false, original_answer: input_string },
});

export function pick(run: RunState, wordId: number, random: Random): Step {
  const option = run.options.find(({ word_id }) => word_id === wordId);
  if (isBlocked(run) || !option) return stay(run);
  // The label of the option is checked as if it had been typed, so another option with the same
  // text as the answer is right too.
  const label = getText(run, option, run.currentItem.answer_locale);
  const { isCorrect } = checkWordAnswer(label, getAnswer(run), getSettings(run));
  // The pick goes into the run before judging, because describeAnswer reads the provided answer
  // from it.
  return judge({ ...run, picked: { option, isCorrect } }, { isCorrect, isMarked: isCorrect, typo: notAsked }, random);
}

/** "I don't know": the answer shows. */
export function giveUp(run: RunState): Step {
  // Giving up does not touch the engine and reports nothing; the word counts as wrong once
  // confirmWrong judges it. With stop_timer on, no move is scheduled.
  if (run.phase !== 'asked' || run.isRestart) return stay(run);
  const { stop_timer, auto_speak_answer } = getSettings(run);
  const effects: RunEffect[] = auto_speak_answer && getAnswer(run) ? [{ type: 'speakAnswer' }] : [];
  if (!stop_timer) effects.push(wait(run, 'move', getTimeToNext(run)));
  return { run: { ...run, phase: 'unknown', isMoveNear: !stop_timer }, effects };
}

/**
 * Takes the steps in a fixed order: set the phase, stop if the answer stays open, advance the
 * engine, describe the answer, then move on now, later or not at all.
 */
function judge(run: RunState, verdict: Verdict, random: Random): Step {
  const { auto_speak_answer, is_right_answer, stop_timer } = getSettings(run);
  const { isCorrect, isFinal } = verdict;
  const judged: RunState = { ...run, phase: isCorrect ? 'right' : 'wrong', isMoveNear: false };
  const effects: RunEffect[] =
    auto_speak_answer && !verdict.isSilent && getAnswer(run) ? [{ type: 'speakAnswer' }] : [];
  // An open wrong answer shows as wrong but leaves the engine and the report alone, so the learner
  // can still count it as correct. A second call with isFinal gets past this point.
  const isOpen = is_right_answer && !isCorrect && !isFinal && !isInYourMind(run);
  if (isOpen) return { run: judged, effects };

  // A question that is no longer asked must not count twice: the engine stays as it was and no
  // report goes out, though lastAnswer is still set.
  const counts = isStillAsked(run);
  const engine = counts ? handleQuestionAnswered(run.asked, isCorrect, random) : run.asked;
  const isFinished = isExerciseFinished(engine);
  const answer = describeAnswer(run, engine, verdict);
  effects.push({ type: 'endSpeech' });
  if (counts) effects.push({ type: 'report', answer });
  const recorded: RunState = { ...judged, engine, lastAnswer: answer, finish: isFinished ? 'shown' : undefined };

  // The learner has already seen the answer in these cases, so the next question comes without a
  // wait.
  if (isFinal || isInYourMind(run)) {
    const moved = moveOn(recorded, random);
    return { run: moved.run, effects: [...effects, ...moved.effects] };
  }
  // After the last answer the results open by themselves.
  if (stop_timer && !isFinished) return { run: recorded, effects };
  // A right answer waits minTimeToNextMs, a wrong one getTimeToNext. With stop_timer on, this is
  // reached only after the last answer, and isMoveNear then stays false.
  effects.push(wait(run, 'move', isCorrect ? minTimeToNextMs : getTimeToNext(run)));
  return { run: { ...recorded, isMoveNear: !stop_timer }, effects };
}

/**
 * Needs the run from before the move, whose currentItem is still the answered question, but the
 * engine from after it. The provided answer is the one in the verdict, else the picked label, else
 * the field; an empty string counts as given, because only null and undefined fall through.
 */
function describeAnswer(run: RunState, engine: PracticeEngine, verdict: Verdict): GivenAnswer {
  const { answer_locale, question_locale, word_id, display_type, round_nr } = run.currentItem;
  const picked = run.picked && getText(run, run.picked.option, answer_locale);
  return {
    answer_locale,
    question_locale,
    word_id,
    display_type,
    correct_answer: getAnswer(run),
    is_answer_correct: verdict.isCorrect,
    provided_answer: verdict.providedAnswer ?? picked ?? run.answerWord,
    round_nr: engine.exerciseTypeCode === EXERCISE_TYPE_CODES.LEARNING ? 1 : round_nr,
    marked_as_correct_answer: verdict.isMarked ? true : null,
    ...verdict.typo,
  };
}
