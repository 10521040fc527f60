/*
 * Shows one word of a word list battle, with options to pick from or a field to type in. `Word`
 * takes the answer state from `useWordAnswer` and spreads it, together with its own props, into
 * whichever of the two inputs fits the display type. A word to spell is first shown for a while,
 * and the field and the bar stay locked until a timer has hidden it.
 */
import { useEffect, useState } from 'react';
import { EXERCISE_TYPE_CODES } from '../../core/constants.ts';
import { escapeHtml } from '../../core/text/html.ts';
import { useMultipleChoiceKeys } from '../../practice/shared/bars/answerKeys.ts';
import { ExerciseHint } from '../../practice/shared/hintLine/ExerciseHint.tsx';
import { type LetterCase, SpecialCharacters } from '../../practice/shared/hintLine/SpecialCharacters.tsx';
import { OptionButtons } from '../../practice/shared/options/OptionButtons.tsx';
import { AnswerField } from '../../practice/shared/word/AnswerField.tsx';
import type { BattleWordQuestionProps } from '../page/screenProps.ts';
import { BattleBottomBar } from './BattleBottomBar.tsx';
import { BattleCard } from './BattleCard.tsx';
import { useWordAnswer } from './useWordAnswer.ts';
import { WordDisplay } from './WordDisplay.tsx';
import { getOptionText, markOption } from './wordAnswer.ts';

const { HINTS, MULTIPLE_CHOICE, SPELLING } = EXERCISE_TYPE_CODES;

/** A word of a battle over word lists. The next word is another question, also when it looks the same. */
export default function BattleWordQuestion(props: BattleWordQuestionProps) {
  // The key drops the typed text, the given answer and the hidden state of the word before.
  // `useHiddenWord` relies on this, as it never shows a word again by itself.
  return <Word key={props.questionData.word_id} {...props} />;
}

function Word(props: BattleWordQuestionProps) {
  const { questionData, allConfiguration, displayResults, isHostResult } = props;
  const { display_type, data, answer_locale } = questionData;
  const answer = data[answer_locale] ?? '';
  const canAnswer = !isHostResult && (!props.isHost || props.hostCanPlay);
  const play = useWordAnswer(props, canAnswer);
  // A setting that is missing, zero or not a number falls back to the default: "1500" gives 1500,
  // "0" gives 3000.
  const flashMs = Number(allConfiguration.flash_word_speed) || defaultFlashMs;
  // Called for each display type, since hooks may not be conditional; the timer starts only for a
  // word to spell.
  const isHidden = useHiddenWord(display_type === SPELLING, flashMs);
  // Nobody copies a word that is still there to be read.
  const isLocked = play.isLocked || (display_type === SPELLING && !isHidden);
  const hasOptions = display_type === MULTIPLE_CHOICE;
  // Players have it where they type. The whole room reads it below the word.
  const hint = display_type === HINTS && <ExerciseHint hintType={{ value: 'first_letter' }} word={answer} />;
  // The bar takes its answers as HTML, so a plain word is escaped first: "a < b" becomes "a &lt;
  // b". `isLocked` has to come after the spread of `play` on the field, or the hook's own lock,
  // which knows nothing of the flashed word, would replace it. Whoever cannot answer still sees
  // the options, but no field.
  return (
    <BattleCard
      canAnswer={canAnswer}
      isHostResult={isHostResult}
      question={
        <>
          <WordDisplay {...props} isHidden={isHidden} flashMs={flashMs} />
          {!canAnswer && hint}
        </>
      }
      bar={
        <BattleBottomBar
          given={play.given}
          displayResults={displayResults}
          answers={[escapeHtml(answer)]}
          hasOptions={hasOptions}
          isLocked={isLocked}
          handleCheck={play.handleCheckWord}
        />
      }
    >
      {canAnswer && hint}
      {hasOptions ? (
        <WordOptions {...props} {...play} canAnswer={canAnswer} />
      ) : (
        canAnswer && <TypedWord {...props} {...play} isLocked={isLocked} />
      )}
    </BattleCard>
  );
}

const defaultFlashMs = 3000;

/** A word to spell goes after its time. */
function useHiddenWord(isFlashed: boolean, flashMs: number) {
  const [isHidden, setIsHidden] = useState(false);
  // The cleanup stops the timer when the word goes away early. A changed `flashMs` starts the full
  // time again.
  useEffect(() => {
    if (!isFlashed) return;
    const hideLater = setTimeout(() => setIsHidden(true), flashMs);
    return () => clearTimeout(hideLater);
  }, [isFlashed, flashMs]);
  return isHidden;
}

/**
 * The props of the question plus all that `useWordAnswer` returns, so that both inputs can be
 * filled by spreading.
 */
type AnswerProps = BattleWordQuestionProps & ReturnType<typeof useWordAnswer>;

function WordOptions(props: AnswerProps & { canAnswer: boolean }) {
  const { answerVariantsForMC: options, questionData, given, displayResults, canAnswer, isLocked, pickOption } = props;
  // The keys are connected even while the options are blocked; `pickOption` itself ignores a pick
  // once an answer is locked.
  useMultipleChoiceKeys(options, pickOption);
  // Whoever cannot answer keeps plain marks when the results show, because `markOption` is then
  // told that the question is not over. A player who picked option 2 where word 1 was asked sees 1
  // as correct and 2 as incorrect.
  return (
    <OptionButtons
      options={options.map((option) => ({
        id: option.word_id,
        label: getOptionText(option),
        className: 'notranslate',
        ...markOption(option.word_id, questionData.word_id, given, displayResults && canAnswer),
      }))}
      isBlocked={isLocked}
      pick={(index) => options[index] && pickOption(options[index])}
    />
  );
}

const maxAnswerLength = 220;

/**
 * The field and the special characters are handed the same `answerWord` and `setAnswerWord`, so
 * there is one draft. The characters appear only if the setting for punctuation marks is on and
 * there are some to show.
 */
function TypedWord(props: AnswerProps) {
  const { questionData, languages, specialCharacters, isLocked } = props;
  const [size, setSize] = useState<LetterCase>('lowercase');
  return (
    <>
      <AnswerField
        {...props}
        isBlocked={isLocked}
        language={languages.find(({ locale }) => locale === questionData.answer_locale)}
        maxLength={maxAnswerLength}
      />
      {props.allConfiguration.punctuation_marks && specialCharacters && (
        <SpecialCharacters
          {...props}
          currentItem={questionData}
          specialCharacters={specialCharacters}
          specialCharactersSize={size}
          setSpecialCharactersSize={setSize}
          disabled={isLocked}
        />
      )}
    </>
  );
}
