/*
 * Joins the exercise in the store to a driver that is created once per mounted component. The open
 * questions and counts are loaded into the driver, later changes in the store reach it as events,
 * and it hands the run back through setRun. The caller gets that run to draw, and send for events
 * of its own.
 */
import { useEffect, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { useReturn } from '../../../practice/shared/useReturn.ts';
import { catchUpWithAnswers } from '../actions.ts';
import { listKeptQuestions, markKept } from '../answers/questionAnswers.ts';
import { isOpenQuestion } from '../countAnswers.ts';
import type { WithQuestionExercise } from '../reducer.ts';
import { selectQuestionExercise } from '../selectors.ts';
import type { ExerciseClock } from './clock.ts';
import { createDriver } from './driver.ts';
import type { QuestionRun } from './runState.ts';

interface Options {
  clock: ExerciseClock;
  isPreview: boolean;
  allowsSkip: boolean;
}

/** The exercise that the slice holds, as it stands on the screen; none until it is loaded. */
export function useQuestionRun({ clock, isPreview, allowsSkip }: Options) {
  const store = useStore<WithQuestionExercise>();
  const [run, setRun] = useState<QuestionRun>();
  const [driver] = useState(() => createDriver({ dispatch: store.dispatch, clock, isPreview, show: setRun }));

  const { id, questions } = useSelector(selectQuestionExercise);
  useEffect(() => {
    if (!id) return;
    // Read here and not selected, so that a new count alone does not load the exercise again.
    const { correctCount, incorrectCount, allow_typochecker } = store.getState().exerciseNextReducer;
    driver.load({
      questions: questions.filter(isOpenQuestion),
      exerciseId: id,
      allowsTypoCheck: Boolean(allow_typochecker),
      allowsSkip,
      correctCount,
      incorrectCount,
    });
  }, [driver, store, id, questions, allowsSkip]);

  useReturn(() => {
    if (isPreview || !id) return;
    // Another tab may have answers that cannot be sent now.
    driver.send({ type: 'catchUp', questions: markKept(questions, new Set(listKeptQuestions(id))) });
    store.dispatch(catchUpWithAnswers({ id }));
  });
  const { serverQuestions } = useSelector(selectQuestionExercise);
  // Effects run in the order they are written: when both lists change in one render, the load
  // above comes first.
  useEffect(() => driver.send({ type: 'catchUp', questions: serverQuestions }), [driver, serverQuestions]);

  const { typoWords, answerData, checkBtnLoading, personalizedQuestionData } = useSelector(selectQuestionExercise);
  useEffect(() => {
    // An empty list is no reply.
    if (typoWords.length) driver.send({ type: 'typoChecked', results: typoWords });
  }, [driver, typoWords]);
  useEffect(() => {
    // Also runs on mount if nothing is loading. A null answerData is passed on as undefined, which
    // hearServer takes for a server that said nothing.
    if (!checkBtnLoading) driver.send({ type: 'judged', check: answerData ?? undefined });
  }, [driver, answerData, checkBtnLoading]);
  useEffect(() => {
    if (personalizedQuestionData) driver.send({ type: 'rewrite', text: personalizedQuestionData });
  }, [driver, personalizedQuestionData]);
  return { run, send: driver.send };
}
