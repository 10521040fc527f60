/*
 * Keeps one run in memory and ties it to timers, speech and the store. Loading starts a run or
 * hands new data to the present one, and sending advances it by an event. Both pass their step to
 * the same function, which stores the run, shows it and performs its effects. Timers and refused
 * answers come back as new events. Closing clears the timers and drops the run.
 */
import type { Store } from '@reduxjs/toolkit';
import { getSong, removeSong } from '../../ui/media/speech/actions.ts';
import { handleWordsTypoChecker, type SentAnswer, sendAnswerRequest } from '../actions.ts';
import { getWordQueue, isExerciseFinished } from '../engine/practiceEngine.ts';
import { getListLanguages, getSpeechLanguage } from '../listLanguages.ts';
import { whenNoticed } from '../shared/whenNoticed.ts';
import { openResults } from './openResults.ts';
import { advance, type RunData, type RunEvent, startRun } from './practiceRun.ts';
import type { WithExercise } from './reducer.ts';
import { type GivenAnswer, getAnswer, getSpeakerId, type RunEffect, type RunState, type Step } from './runState.ts';

/** Connects a run with the page and the store: passes events on to it, and carries out the effects of each step. */
export function createDriver(
  { dispatch, getState }: Pick<Store<WithExercise>, 'dispatch' | 'getState'>,
  show: (run: RunState | undefined) => void,
) {
  let run: RunState | undefined;
  /** Opens the results. Set by the reply to the last answer. */
  let leave: (() => void) | undefined;
  const timers = new Set<ReturnType<typeof setTimeout>>();

  // Without a run nothing is advanced, so an event that arrives after closing has no effect.
  const send = (event: RunEvent) => take(run && advance(run, event, Math.random));

  /** Called when the slice has a new run, another order, or no run any more. */
  function load(data: RunData | undefined) {
    // Results kept ready for an earlier run must not open over a restarted one. Another order for
    // the same run leaves them in place.
    if (!data || data.isRestart) leave = undefined;
    if (run && data) return send({ type: 'load', data });
    run = undefined;
    show(run);
    take(data && startRun(data, Math.random));
  }

  // The run is stored before its effects are performed, because speaking and reporting read it.
  // Leaving is tried last, when the new finish state is known.
  function take(step: Step | undefined) {
    if (!step) return;
    run = step.run;
    show(run);
    step.effects.forEach(perform);
    leaveWhenRead();
  }

  function leaveWhenRead() {
    // Without a run there is no verdict to read: the page was left after the last answer, and opened again.
    if (run && run.finish !== 'awaited') return;
    // Cleared after use, so that later steps do not open the results again.
    leave?.();
    leave = undefined;
  }

  // Timed effects send their turn back with the event, so the run can tell which turn it belongs
  // to.
  function perform(effect: RunEffect) {
    switch (effect.type) {
      case 'wait':
        return after(effect.ms, () => send({ type: 'time', timer: effect.timer, turn: effect.turn }));
      case 'awaitNotice':
        return whenNoticed(() => send({ type: 'time', timer: 'endFade', turn: effect.turn }));
      case 'speakAnswer':
        return speakAnswer();
      case 'endSpeech':
        return void dispatch(removeSong());
      case 'checkTypo':
        return void dispatch(handleWordsTypoChecker(effect.tuple));
      case 'report':
        return report(effect.answer);
    }
  }

  // A timer removes itself before it acts, so the set holds just those that are still pending.
  function after(ms: number, act: () => void) {
    const timer = setTimeout(() => {
      timers.delete(timer);
      act();
    }, ms);
    timers.add(timer);
  }

  function speakAnswer() {
    if (!run) return;
    const { currentItem } = run;
    const languages = getListLanguages(currentItem.list_id, getState().exerciseReducer.list_languages) ?? [];
    const lang = getSpeechLanguage({ languages, currentItem }, true);
    const id = getSpeakerId(run);
    dispatch(getSong({ id, word: getAnswer(run), lang, shouldHighlight: false }));
  }

  function report(answer: GivenAnswer) {
    if (!run) return;
    // Read once here, because the run may have moved on by the time a reply arrives.
    const is_exercise_finished = isExerciseFinished(run.engine);
    const requestData = { ...answer, is_exercise_finished, word_queue: getWordQueue(run.engine) };
    // The reply can come before or after the verdict has been read. If the run is not yet
    // "awaited", the results wait for a later step that makes it so.
    const callback: SentAnswer['callback'] = (...results) => {
      leave = () => openResults(...results);
      leaveWhenRead();
    };
    // The run hears of a failure only for the answer that finished the exercise.
    const errorCallback = () => is_exercise_finished && send({ type: 'refused' });
    const exerciseId = getState().exerciseReducer.id ?? '';
    dispatch(sendAnswerRequest({ requestData, exerciseId, callback, errorCallback }));
  }

  // Pending timers would otherwise send their events to a run that is loaded later.
  function close() {
    for (const timer of timers) clearTimeout(timer);
    run = undefined;
  }

  return { send, load, close };
}
