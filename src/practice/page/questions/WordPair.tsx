/*
 * Draws both sides of a word one above the other, each with a speaker button in its own language.
 * `drawWord` builds a side, and outside flash cards `viewTranslation` decides whether the second
 * one can be seen.
 */
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { PlayButton } from '../../../ui/media/speech/PlayButton.tsx';
import { getSpeechLanguage } from '../../listLanguages.ts';
import { getSpeakerId } from '../../run/runState.ts';
import { WordText } from '../../shared/word/WordText.tsx';
import type { ExerciseQuestionProps } from '../parts.ts';

/** Question and answer: on a flash card to be learned together, in the in-your-mind mode to be compared. */
export function WordPair(props: ExerciseQuestionProps) {
  const { t } = useTranslation();
  const { question, answer, currentItem, exerciseTypes, viewTranslation } = props;
  const isFlashCard = Boolean(exerciseTypes.isLearningType);
  // `isAnswer` picks the speech language and also takes the place of `viewTranslation` in the
  // speaker id. The id thus follows the side that is drawn and not what is revealed at the moment,
  // so the question's button is not given another id when the translation appears.
  const drawWord = (word: string, isAnswer: boolean) => {
    const lang = getSpeechLanguage(props, isAnswer);
    return (
      <>
        <WordText text={word} lang={lang} />
        <PlayButton
          id={getSpeakerId({ currentItem, viewTranslation: isAnswer })}
          word={word}
          lang={lang}
          tabIndex={0}
        />
      </>
    );
  };
  return (
    <div className="word-pair-wrapper">
      <div className="word-pair">
        {isFlashCard && <span className="label">{t('exercise.learning_title')}</span>}
        <h1 className="exercise-title notranslate term">{drawWord(question, false)}</h1>
        {/* Its place is kept, so that the question stays where it is. */}
        <h2
          className={joinClasses('exercise-title notranslate definition', !isFlashCard && !viewTranslation && 'hidden')}
        >
          {drawWord(answer, true)}
        </h2>
      </div>
    </div>
  );
}
