/*
 * Draws the question, with a picture above it if there is one, and has it spoken through
 * `useSpokenQuestion`. Flash cards and the in-your-mind mode lead to `WordPair`, the other modes
 * to `Title`, which gives one word with its speaker button. Both are keyed by `turn`, so a new
 * question mounts them afresh even when the same word comes twice in a row.
 */
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { PlayButton } from '../../../ui/media/speech/PlayButton.tsx';
import { getSpeechLanguage } from '../../listLanguages.ts';
import { WordImage } from '../../shared/word/WordImage.tsx';
import { WordText } from '../../shared/word/WordText.tsx';
import type { ExerciseQuestionProps } from '../parts.ts';
import { useSpokenQuestion } from './useSpokenQuestion.ts';
import { WordPair } from './WordPair.tsx';
import './exerciseQuestion.css';

/** What is asked: a picture, a text, a spoken word or, on a flash card, the pair to learn. */
export function ExerciseQuestion(props: ExerciseQuestionProps) {
  const { wordImage, exerciseTypes, turn } = props;
  useSpokenQuestion(props);
  return (
    <>
      {wordImage && <WordImage key={wordImage} url={wordImage} />}
      {exerciseTypes.isLearningType || exerciseTypes.isInYourMindType ? (
        <WordPair key={turn} {...props} />
      ) : (
        <Title key={turn} {...props} />
      )}
    </>
  );
}

function Title(props: ExerciseQuestionProps) {
  const { exerciseTypes, question, answer, showWord, speakerId } = props;
  const { isDictateType, isSpellingType } = exerciseTypes;
  // In dictation and spelling the learner writes down the very word that is given, so the text and
  // its speech language both come from the answer side. With the question "dog" and the answer
  // "Hund" these modes give "Hund", the others "dog".
  const isAnswer = isDictateType || isSpellingType;
  const word = isAnswer ? answer : question;
  const lang = getSpeechLanguage(props, isAnswer);
  const look = joinClasses(isDictateType && 'spoken', isSpellingType && 'flashed');
  return (
    <h1 className={`exercise-title notranslate ${look}`}>
      {!isDictateType && (
        <WordText
          // A hidden word keeps its place: what stands below does not jump.
          className={joinClasses(isSpellingType && 'animation-hide', !showWord && 'hidden')}
          text={word}
          lang={lang}
        />
      )}
      <PlayButton id={speakerId} word={word} lang={lang} tabIndex={0} />
    </h1>
  );
}
