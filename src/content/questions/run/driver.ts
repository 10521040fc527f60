/*
 * Turns the steps of a run into dispatches and clock readings. An event goes through `send` to
 * `advance`, and the step that comes back replaces the run, is shown, and then has its effects
 * carried out in order. Before the first `load` there is no run, and events are dropped.
 */
import type { Store } from '@reduxjs/toolkit';
import { whenNoticed } from '../../../practice/shared/whenNoticed.ts';
import { removeSong } from '../../../ui/media/speech/actions.ts';
import {
  checkAnswer,
  checkWordsByTypo,
  handleNextExerciseTypes,
  sendQuestionAnswerRequest,
  setExerciseScore,
  storeTimeBetween,
} from '../actions.ts';
import type { ExerciseClock } from './clock.ts';
import { advance, type RunData, type RunEvent, startRun } from './questionRun.ts';
import type { QuestionRun, RunEffect, Step } from './runState.ts';

interface Surroundings {
  dispatch: Store['dispatch'];
  clock: ExerciseClock;
  /** Of a preview, the servers hear nothing. */
  isPreview: boolean;
  show: (run: QuestionRun) => void;
}

/** Connects a run with the page and the store: passes events on to it, and carries out the effects of each step. */
export function createDriver({ dispatch, clock, isPreview, show }: Surroundings) {
  let run: QuestionRun | undefined;

  function take(step: Step) {
    // Set before the effects are carried out, so that an event that one of them causes meets the
    // new run, not the old one.
    run = step.run;
    show(run);
    for (const effect of step.effects) perform(effect, run.rules.exerciseId);
  }

  function perform(effect: RunEffect, exerciseId: number) {
    switch (effect.type) {
      case 'ask':
        return dispatch(handleNextExerciseTypes(effect.question.type));
      case 'awaitNotice':
        // The turn goes along, so that a late notice does not release a question that came after.
        return whenNoticed(() => send({ type: 'noticed', turn: effect.turn }));
      case 'askServer': {
        const { questionId, userAnswer, expectedAnswer } = effect;
        return dispatch(checkAnswer({ exerciseId, questionId, userAnswer, expectedAnswer }));
      }
      case 'checkTypos':
        return dispatch(checkWordsByTypo(effect.tuples));
      case 'count': {
        const { type: _, ...score } = effect;
        return dispatch(setExerciseScore(score));
      }
      case 'send': {
        dispatch(removeSong());
        // The result is not needed: the call sets the time for reading the verdict to zero, and
        // 'verdictRead' takes it later.
        clock.takeSinceAnswer();
        if (isPreview) return;
        return dispatch(sendQuestionAnswerRequest({ exercise_answer: effect.answer, time_spent: clock.getTotal() }));
      }
      case 'verdictRead': {
        const time = clock.takeSinceAnswer();
        if (!isPreview) dispatch(storeTimeBetween({ id: exerciseId, time, questionId: effect.questionId }));
      }
    }
  }

  const send = (event: RunEvent) => void (run && take(advance(run, event)));

  return {
    /** Called whenever other questions have been loaded. */
    load: (data: RunData) => take(startRun(data, run)),
    send,
  };
}
