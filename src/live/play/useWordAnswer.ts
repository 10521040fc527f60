/*
 * Keeps the typed text and the one given answer for a word, and sends that answer or a miss.
 * Typing changes only the draft; checking it or picking an option both end in `give`, which
 * judges, stores and sends. A result on record for this word goes before the answer stored here,
 * and either one locks the word.
 */
import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { sendAnswerRequest } from '../../practice/actions.ts';
import { checkWordAnswer } from '../../practice/shared/checking/checkWordAnswer.ts';
import { blurActiveElement } from '../../practice/shared/focus.ts';
import { getSong } from '../../ui/media/speech/actions.ts';
import type { BattleWordQuestionProps } from '../page/screenProps.ts';
import { mapWordToBattleQuestion, type WordQuestion } from '../room/battleQuestions.ts';
import { useOwnAnswer } from './useOwnAnswer.ts';
import { useTimeUp } from './useTimeUp.ts';
import { describeWordAnswer, type GivenWord, getOptionText, restoreWordAnswer } from './wordAnswer.ts';

/** The one answer that a player gives to a word: judged here at once, and sent. */
export function useWordAnswer(props: BattleWordQuestionProps, canAnswer: boolean) {
  const { questionData, allConfiguration, battleRoomCode: code, exerciseId, displayResults, timeIsUp } = props;
  const dispatch = useDispatch();
  const word = mapWordToBattleQuestion(questionData);
  const [typed, setTyped] = useState('');
  const [own, setOwn] = useOwnAnswer<GivenWord>();
  // Of two answers, the one that the server has counts.
  const given = restoreWordAnswer(word.wordId, props.currentWordResult, props.answerVariantsForMC) ?? own;
  // A refused answer empties `own` and so opens the word again, as long as neither the time nor
  // the results stand in the way.
  const isLocked = !canAnswer || given !== undefined || displayResults || timeIsUp;

  const send = (answer?: GivenWord) =>
    dispatch(sendAnswerRequest({ requestData: describeWordAnswer(word, answer), exerciseId }, code));
  useTimeUp(timeIsUp, () => {
    // Text that was typed but not checked holds back the miss, and is not sent from here itself.
    if (canAnswer && !given && !typed) send();
  });

  const give = (text: string, optionId?: number) => {
    // Checked here because picks can come from keys as well as from blocked buttons.
    if (isLocked) return;
    const answer = { text, isCorrect: checkWordAnswer(text, word.answer, allConfiguration).isCorrect, optionId };
    setOwn(answer);
    blurActiveElement();
    send(answer);
    // From here on it is only about speech, after the answer has gone out. The right word is
    // spoken whether or not the player had it right.
    if (!props.displayPlayButton || !allConfiguration.auto_speak_answer || !word.answer) return;
    const lang = props.languages.find(({ locale }) => locale === word.answerLocale)?.code;
    dispatch(getSong({ id: 'exercise', word: word.answer, lang, shouldHighlight: false, code }));
  };
  // After a reload `answerWord` shows the restored text; after a refusal it shows the typed draft
  // again.
  return {
    given,
    isLocked,
    answerWord: given?.text ?? typed,
    setAnswerWord: setTyped,
    handleCheckWord: () => give(typed),
    pickOption: (option: WordQuestion) => give(getOptionText(option), option.word_id),
  };
}
