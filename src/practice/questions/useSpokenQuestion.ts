/*
 * Two effects start the speech: one for each new `turn`, one when `viewTranslation` becomes true.
 * The first lets `chooseSpoken` pick the side, the second takes the answer if auto-speak is on,
 * and both go through `speak`, which dispatches `getSong`. The effect events read the latest props
 * and settings, so a changed setting alone does not start any speech.
 */
import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { getSong } from '../../ui/speech/actions.ts';
import type { ExerciseQuestionProps } from '../run/parts.ts';
import type { WithExercise } from '../run/reducer.ts';
import { getSpeechLanguage } from './getSpeechLanguage.ts';

/** Speaks a question when it arrives, and the translation when it is revealed. */
export function useSpokenQuestion(props: ExerciseQuestionProps) {
  const { turn, viewTranslation, speakerId, question, answer } = props;
  const dispatch = useDispatch();
  const isAutoSpoken = useSelector(
    ({ exerciseReducer }: WithExercise) => exerciseReducer.all_configuration.auto_speak_question,
  );
  const speak = useEffectEvent((spoken: 'question' | 'answer' | undefined) => {
    const word = spoken === 'answer' ? answer : question;
    // Nothing is dispatched when no side was chosen or the chosen text is empty.
    if (!spoken || !word) return;
    dispatch(getSong({ id: speakerId, word, lang: getSpeechLanguage(props, spoken === 'answer') }));
  });
  const speakNewQuestion = useEffectEvent(() => speak(chooseSpoken(props, Boolean(isAutoSpoken))));
  const speakTranslation = useEffectEvent(() => isAutoSpoken && speak('answer'));

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each question
  useEffect(() => speakNewQuestion(), [turn]);
  useEffect(() => {
    if (viewTranslation) speakTranslation();
  }, [viewTranslation]);
}

/** What is spoken unasked. */
function chooseSpoken({ exerciseTypes, isRestart }: ExerciseQuestionProps, isAutoSpoken: boolean) {
  if (exerciseTypes.isLearningType) return;
  // Stands before the auto-speak check: in dictation the spoken word is the question itself, so it
  // is spoken with that setting off too.
  if (exerciseTypes.isDictateType) return isRestart ? undefined : 'answer';
  if (!isAutoSpoken) return;
  // Unlike dictation and the plain question, spelling does not wait on `isRestart`.
  if (exerciseTypes.isSpellingType) return 'answer';
  return isRestart ? undefined : 'question';
}
