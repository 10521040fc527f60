/*
 * Plain versions of the question, answer, hint and special character parts, driven only by their
 * props. They keep no state: what the learner does goes back through the callbacks, and the next
 * props show the outcome.
 */
import { Input } from '../../ui/kit/inputs/Input.tsx';
import { PlayButton } from '../../ui/speech/PlayButton.tsx';
import type {
  ExerciseAnswerInputProps,
  ExerciseHintProps,
  ExerciseQuestionProps,
  SpecialCharactersProps,
} from './parts.ts';

export function ExerciseQuestion(props: ExerciseQuestionProps) {
  const { exerciseTypes, question, answer, showWord, viewTranslation, languages, currentItem } = props;
  // In the spelling mode, and once the translation is revealed, the heading and the speaker button
  // both take the answer instead of the question.
  const showsAnswer = exerciseTypes.isSpellingType || viewTranslation;
  const lang = languages.find(({ locale }) => locale === currentItem.question_locale)?.code;
  return (
    <>
      <h1 className="exercise-title notranslate">
        {!exerciseTypes.isDictateType && showWord && <span className="text">{showsAnswer ? answer : question}</span>}
        {exerciseTypes.isLearningType && <span className="text"> = {answer}</span>}
        <PlayButton id={props.speakerId} word={showsAnswer ? answer : question} lang={lang} />
      </h1>
      {exerciseTypes.isInYourMindType && (
        <button type="button" onClick={() => props.setViewTranslation(!viewTranslation)}>
          View translation
        </button>
      )}
    </>
  );
}

export function ExerciseAnswerInput(props: ExerciseAnswerInputProps) {
  const { options, pickOption, isBlocked, answerWord, setAnswerWord, handleCheckWord } = props;
  // Options mean a choice of buttons; an empty list falls through to the text field.
  if (options.length)
    return options.map((option) => (
      <button key={option.word_id} type="button" disabled={isBlocked} onClick={() => pickOption(option)}>
        {option.label}
      </button>
    ));
  return (
    <Input
      type="simple"
      value={answerWord}
      onChange={setAnswerWord}
      onKeyDown={() => handleCheckWord()}
      isSetDisabled={isBlocked}
      noBlurWithoutValue
      focus
      withoutTypingHelp
      inputLength={1000}
    />
  );
}

/**
 * Gives away the first character only; an empty word leaves the paragraph empty.
 */
export const ExerciseHint = ({ word }: ExerciseHintProps) => <p className="exercise-hint">{word[0]}</p>;

export const SpecialCharacters = (_: SpecialCharactersProps) => null;
