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
  const { word_id } = currentItem;
  const isFlashCard = Boolean(exerciseTypes.isLearningType);
  const questionLanguage = getSpeechLanguage(props);
  const answerLanguage = getSpeechLanguage(props, true);
  const getId = (isAnswer: boolean) => getSpeakerId({ currentItem, viewTranslation: isAnswer });
  return (
    <div className="word-pair-wrapper">
      <div className="word-pair">
        {isFlashCard && <span className="label">{t('exercise.learning_title')}</span>}
        <h1 className="exercise-title notranslate term">
          <WordText text={question} lang={questionLanguage} />
          <PlayButton id={isFlashCard ? word_id : getId(false)} word={question} lang={questionLanguage} tabIndex={0} />
        </h1>
        {/* Its place is kept, so that the question stays where it is. */}
        <h2
          className={joinClasses('exercise-title notranslate definition', !isFlashCard && !viewTranslation && 'hidden')}
        >
          <WordText text={answer} lang={answerLanguage} />
          <PlayButton
            id={isFlashCard ? `answer${word_id}` : getId(true)}
            word={answer}
            lang={answerLanguage}
            tabIndex={0}
          />
        </h2>
      </div>
    </div>
  );
}
