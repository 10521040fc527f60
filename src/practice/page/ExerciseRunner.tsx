/*
 * Draws the current question of a run and turns typing, clicks and keys into events for it. The
 * run holds the answer text, the options and the phase, so input goes out through `send` and
 * returns as a new `run` prop. The store adds what belongs to the whole exercise, such as the hint
 * type and the special characters. Two effects look after the focus and the stored address.
 */
import { type RefObject, useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { history } from '../../core/addresses/history.ts';
import { setLocalStorageItem } from '../../core/session/storage.ts';
import type { RunEvent } from '../run/practiceRun.ts';
import { selectExercise } from '../run/reducer.ts';
import { getSettings, isBlocked, type RunState } from '../run/runState.ts';
import { AnswerLanguageDropdown } from '../settings/AnswerLanguageDropdown.tsx';
import { useKeyPress, useMultipleChoiceKeys } from '../shared/bars/answerKeys.ts';
import { blurActiveElement, focusAnswer, focusFirstInput } from '../shared/focus.ts';
import { ExerciseHint } from '../shared/hintLine/ExerciseHint.tsx';
import { type LetterCase, SpecialCharacters } from '../shared/hintLine/SpecialCharacters.tsx';
import { StageCard } from '../shared/stage/Stage.tsx';
import { ExerciseBottomBar } from './bars/ExerciseBottomBar.tsx';
import { describeOptions, describeQuestion } from './describeRun.ts';
import { ExerciseAnswerInput } from './questions/ExerciseAnswerInput.tsx';
import { ExerciseQuestion } from './questions/ExerciseQuestion.tsx';

interface Props {
  run: RunState;
  send: (event: RunEvent) => void;
}

/** The question on the screen, with its answer field and the bar below. */
export function ExerciseRunner({ run, send }: Props) {
  const exercise = useSelector(selectExercise);
  const { exercise_type_code } = exercise;
  const card = useRef<HTMLDivElement>(null);
  const asked = describeQuestion(run, exercise);
  const { exerciseTypes } = asked;
  // Wider than its name: multiple choice and spelling count too, because they also get the
  // language dropdown and `ExerciseAnswerInput`. The focus call below therefore has to exclude
  // those two itself.
  const isTyped = !exerciseTypes.isInYourMindType && !exerciseTypes.isLearningType;

  useFocus(card, run.turn, isTyped && !exerciseTypes.isMultipleChoiceType && !exerciseTypes.isSpellingType);
  // Only reports the key. What Enter means depends on the state of the run, so nothing is decided
  // here.
  useKeyPress('Enter', (isDoublePress) => send({ type: 'enter', isDoublePress }));
  // Shared by the option buttons and the shortcut keys, so both drop the focus before the event is
  // sent.
  const pick = ({ word_id }: { word_id: number }) => {
    // The next Enter belongs to the verdict.
    blurActiveElement();
    send({ type: 'pick', wordId: word_id });
  };
  useMultipleChoiceKeys(run.options, pick);
  useCurrentUrl();

  // Kept here and not in the run, so the chosen row of characters stays the same from one question
  // to the next.
  const [specialCharactersSize, setSpecialCharactersSize] = useState<LetterCase>('lowercase');
  // The answer input and the special characters get the same pair, so a character inserted by
  // button and typed text change one and the same answer.
  const field = {
    answerWord: run.answerWord,
    setAnswerWord: (text: string) => send({ type: 'write', text }),
  };
  // In `learn` mode the hint is fixed to the first letter, whatever `hint_type` the store holds.
  return (
    <StageCard
      ref={card}
      isArriving={run.arrival !== undefined}
      bar={<ExerciseBottomBar run={run} send={send} />}
      question={
        <ExerciseQuestion
          {...asked}
          wordImage={run.asked.words.find(({ id }) => id === run.currentItem.word_id)?.image_url}
          showWord={run.showWord}
          viewTranslation={run.viewTranslation}
          isRestart={run.isRestart}
        />
      }
    >
      {exerciseTypes.isHintsType && (
        <ExerciseHint
          hintType={exercise_type_code === 'learn' ? { value: 'first_letter' } : exercise.hint_type}
          word={asked.answer}
        />
      )}
      {isTyped && (
        <>
          <AnswerLanguageDropdown
            questionQueue={run.engine}
            currentItem={run.currentItem}
            languages={asked.languages}
            focusAnswer={() => focusAnswer(card)}
          />
          <ExerciseAnswerInput
            {...asked}
            {...field}
            handleCheckWord={() => send({ type: 'check' })}
            isBlocked={isBlocked(run)}
            options={describeOptions(run)}
            pickOption={pick}
          />
          {!exerciseTypes.isMultipleChoiceType && getSettings(run).punctuation_marks && (
            <SpecialCharacters
              {...field}
              currentItem={run.currentItem}
              specialCharacters={exercise.special_characters}
              specialCharactersSize={specialCharactersSize}
              setSpecialCharactersSize={setSpecialCharactersSize}
              disabled={isBlocked(run)}
            />
          )}
        </>
      )}
    </StageCard>
  );
}

/** Each new question moves the focus to its own field. An open dialog keeps it. */
function useFocus(card: RefObject<HTMLElement | null>, turn: number, hasField: boolean) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each question
  useEffect(() => {
    // Read once, before anything moves. The effect depends on `turn` alone, so a field that
    // appears or goes within the same question does not move the focus.
    const { activeElement } = document;
    if (activeElement?.closest('[role="dialog"]')) return;
    // A phone opens its keyboard only for somebody who has just tapped: a field that has the focus keeps it.
    if (!hasField || !activeElement?.matches('.answer-field input')) blurActiveElement();
    // Has to follow the blur, which would otherwise take the focus from the field again. Without a
    // field the focus stays cleared, so a button used for the last question does not also receive
    // the next Enter.
    if (hasField) focusFirstInput(card);
  }, [turn]);
}

/** Remembers the address on the device when the page is unloaded in the middle of a run. */
function useCurrentUrl() {
  // React runs no cleanup when the browser unloads the page, so after a reload the stored path is
  // still there. Leaving the question inside the app does run the cleanup, which empties the
  // entry; otherwise the path of a run that was left or finished would remain.
  useEffect(() => {
    const keep = () => setLocalStorageItem('current_url', history.location.pathname);
    window.addEventListener('beforeunload', keep);
    return () => {
      window.removeEventListener('beforeunload', keep);
      setLocalStorageItem('current_url', '');
    };
  }, []);
}
