import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { getSong } from '../../../ui/media/speech/actions.ts';
import { getSpeechLanguage } from '../../listLanguages.ts';
import type { ExerciseTypeFlags } from '../../run/exerciseTypeFlags.ts';
import type { WithExercise } from '../../run/reducer.ts';
import { selectExercise } from '../../run/reducer.ts';
import type { ExerciseQuestionProps } from '../parts.ts';

/** Speaks a question when it arrives, and the translation when it is revealed. */
export function useSpokenQuestion(props: ExerciseQuestionProps) {
  const { turn, viewTranslation, speakerId, question, answer, isRestart, exerciseTypes } = props;
  const dispatch = useDispatch();
  const isAutoSpoken = useSelector(
    (state: WithExercise) => selectExercise(state).all_configuration.auto_speak_question,
  );
  const speak = useEffectEvent((spoken: 'question' | 'answer' | undefined) => {
    const word = spoken === 'answer' ? answer : question;
    if (!spoken || !word) return;
    dispatch(getSong({ id: speakerId, word, lang: getSpeechLanguage(props, spoken === 'answer') }));
  });
  const speakNewQuestion = useEffectEvent(() => speak(chooseSpoken(exerciseTypes, Boolean(isAutoSpoken))));
  const speakTranslation = useEffectEvent(() => isAutoSpoken && speak('answer'));

  // The first word after a restart is spoken when it can be answered. A word to spell shows before that, so it is
  // spoken at once.
  const spokenTurn = isRestart && !exerciseTypes.isSpellingType ? undefined : turn;
  useEffect(() => {
    if (spokenTurn) speakNewQuestion();
  }, [spokenTurn]);
  useEffect(() => {
    if (viewTranslation) speakTranslation();
  }, [viewTranslation]);
}

/** What the page speaks by itself. */
function chooseSpoken({ isLearningType, isDictateType, isSpellingType }: ExerciseTypeFlags, isAutoSpoken: boolean) {
  if (isDictateType) return 'answer';
  if (!isAutoSpoken || isLearningType) return;
  return isSpellingType ? 'answer' : 'question';
}
