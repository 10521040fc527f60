/*
 * Keeps the state of the explanation panel and returns its props together with the functions that
 * open it. What the panel shows is put together in each render from the exercise in the store and
 * the current run, so it follows the question on the screen. Opening the explanation of a wrong
 * answer can also request one from the AI, and the turn of that request is remembered.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { TEST_TYPES } from '../../../core/constants.ts';
import { EVENT_NAMES, PAGE_SOURCES, sendEventRequest } from '../../../core/events/events.ts';
import { setEventSource } from '../../../core/shared/actions.ts';
import { getGivenTexts } from '../../shared/question/givenAnswer.ts';
import { getAiExplanation } from '../actions.ts';
import { exerciseKinds } from '../exerciseKinds.ts';
import type { ExplanationPanelProps } from '../explanation/ExplanationPanel.tsx';
import type { QuestionRun } from '../run/runState.ts';
import { selectQuestionExercise } from '../selectors.ts';
import type { OpenExercise } from './Exercise.tsx';

/** Opens the panel with the theory of a topic, or with the explanation of a question. */
export function useExplanations({ kind }: OpenExercise, run: QuestionRun | undefined) {
  const dispatch = useDispatch();
  const exercise = useSelector(selectQuestionExercise);
  const [contentType, setContentType] = useState<ExplanationPanelProps['contentType']>('question');
  const [isOpen, setIsOpen] = useState(false);
  /** The turn in which the AI tutor was asked what is wrong. */
  const [explainedTurn, setExplainedTurn] = useState<number>();

  const { source } = exerciseKinds[kind];
  const isPreview = kind === TEST_TYPES.PREVIEW;
  const exerciseId = exercise.id ?? undefined;
  // Before there is a run these are all undefined, and so are the panel's fields that depend on
  // them.
  const { question, answer, phase, turn } = run ?? {};
  const userAnswers = answer && getGivenTexts(answer);

  const open = (type: 'question' | 'topic') => {
    dispatch(setEventSource({ panelSource: type === 'topic' ? PAGE_SOURCES.TOPIC_PANEL : PAGE_SOURCES.ANSWER_PANEL }));
    setContentType(type);
    setIsOpen(true);
  };
  const openTopicExplanation = () => {
    open('topic');
    // In a preview the panel opens all the same, but no event is sent.
    if (isPreview) return;
    const event_name = EVENT_NAMES.EXERCISE_THEORY_VIEWED;
    const event = { exercise_id: exerciseId, object_id: question?.topic_id, question_id: question?.id, source };
    dispatch(sendEventRequest({ event_name, ...event }));
  };
  const openQuestionExplanation = () => {
    open('question');
    // The panel is already open at this point; these conditions only decide about the AI request.
    // After a right answer, for example, nothing is requested.
    if (phase !== 'wrong' || !question?.has_personalized_feedback || !exerciseId || !userAnswers) return;
    // Keeping the turn instead of a flag needs no reset: asked in turn 3, the comparison in
    // `panel` fails by itself in turn 4.
    setExplainedTurn(turn);
    dispatch(getAiExplanation({ exerciseId, questionId: question.id, userAnswer: userAnswers }));
  };

  // A regular exercise has theory if its topic has a summary; a diagnostic one and a preview count
  // as having it, other kinds do not. The question also needs a topic id, or no function is
  // returned and the player draws no theory button.
  const hasTheory = kind === TEST_TYPES.REGULAR ? exercise.has_summary : kind === TEST_TYPES.DIAGNOSTIC || isPreview;
  const panel: ExplanationPanelProps = {
    isOpen,
    closePanel: () => setIsOpen(false),
    contentType,
    source,
    exerciseId,
    isPreview,
    streamId: exercise.stream_id,
    questionId: question?.id,
    topicId: question?.topic_id,
    topicTitle: question?.topic_title,
    userAnswers: question?.has_personalized_feedback ? userAnswers : undefined,
    hasPersonalizedFeedback: question?.has_personalized_feedback && explainedTurn === turn,
    questionDisplay: question?.question_display,
    correctAnswer: question?.answers,
  };
  return {
    openQuestionExplanation,
    openTopicExplanation: hasTheory && question?.topic_id ? openTopicExplanation : undefined,
    panel,
  };
}
