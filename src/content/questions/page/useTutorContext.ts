import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { TEST_TYPES } from '../../../core/constants.ts';
import { IS_NATIVE } from '../../../core/device/native.ts';
import { PAGE_SOURCES, type PageSource } from '../../../core/events/events.ts';
import { aiTutorAnalytics, setAiChatModal, type TutorContext } from '../../../tutoring/actions.ts';
import { getGivenTexts } from '../../shared/question/givenAnswer.ts';
import type { QuestionRun } from '../run/runState.ts';
import { selectQuestionExercise } from '../selectors.ts';
import type { OpenExercise } from './Exercise.tsx';

interface WithTutorChat {
  aiChatReducer?: { loadingAiMessageCombined?: boolean; source?: TutorContext | null };
}
const questionDelayMs = 200;

/**
 * Keeps the AI tutor's chat informed of the exercise and the question on the screen. The returned function asks it what
 * is wrong with the answer; it is absent where the tutor does not help with exercises.
 */
export function useTutorContext({ kind }: OpenExercise, run: QuestionRun | undefined) {
  const dispatch = useDispatch();
  const store = useStore<WithTutorChat>();
  const exercise = useSelector(selectQuestionExercise);
  const { id, can_see_ai_tutor_exercise_pages: isTutorHelping } = exercise;

  const describeExercise = (): TutorContext => {
    if (kind !== TEST_TYPES.REGULAR) return {};
    const { topic_id, topic_title, stream_id, book_id, subject } = exercise;
    return { topicId: topic_id, topicName: topic_title, streamId: stream_id, bookId: book_id, subject };
  };
  const tellExercise = useEffectEvent((exerciseId: number) => {
    if (kind !== TEST_TYPES.REGULAR) return;
    const tell = () => {
      dispatch(aiTutorAnalytics({ topic_id: exercise.topic_id, exercise_id: exerciseId, action: 'update_exercise' }));
    };
    const source = describeExercise();
    if (!isTutorHelping) {
      dispatch(setAiChatModal({ source }));
      return tell();
    }
    dispatch(setAiChatModal({ source: { ...source, exerciseId, name: PAGE_SOURCES.TOPIC_EXERCISE, callback: tell } }));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: whether the tutor helps may change
  useEffect(() => {
    if (id) tellExercise(id);
  }, [id, isTutorHelping]);

  const describeQuestion = (name: PageSource, answer_given?: unknown[]): TutorContext => {
    const { id: questionId = 0, question_display: text = '', answers: correct_answer = [] } = run?.question ?? {};
    const question = { id: questionId, text, answer: { correct_answer, answer_given } };
    // The chat may come so late that it has not heard of the exercise itself.
    const callback = store.getState().aiChatReducer?.source?.callback;
    return { ...describeExercise(), exerciseId: id ?? undefined, name, question, callback };
  };
  const tellQuestion = useEffectEvent(() =>
    dispatch(setAiChatModal({ noMenu: true, source: describeQuestion(PAGE_SOURCES.QUESTION_DETAIL) })),
  );
  const turn = run?.turn;
  useEffect(() => {
    if (!isTutorHelping || !turn) return;
    // What the chat says belongs to the question before.
    if (turn > 1) dispatch(setAiChatModal({ open: false }));
    const timer = setTimeout(tellQuestion, questionDelayMs);
    return () => clearTimeout(timer);
  }, [dispatch, isTutorHelping, turn]);

  const askTutor = () => {
    if (!run || store.getState().aiChatReducer?.loadingAiMessageCombined) return;
    const { matchedPairs } = run.answer;
    const given = matchedPairs.length ? matchedPairs : getGivenTexts(run.answer);
    dispatch(setAiChatModal({ source: describeQuestion(PAGE_SOURCES.TOPIC_QUESTION, given) }));
  };
  return isTutorHelping && !IS_NATIVE ? askTutor : undefined;
}
