import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { PlayButton } from '../../../ui/media/speech/PlayButton.tsx';
import { getSpeechLanguage } from '../../listLanguages.ts';
import { WordText } from '../../shared/word/WordText.tsx';
import type { AskedWord } from '../parts.ts';

/** A flash card: question and answer, to be learned together. */
export function WordPair(asked: AskedWord) {
  const { t } = useTranslation();
  const { question, answer, currentItem } = asked;
  const questionLanguage = getSpeechLanguage(asked);
  const answerLanguage = getSpeechLanguage(asked, true);
  return (
    <div className="word-pair-wrapper">
      <div className="word-pair">
        <span className="label">{t('exercise.learning_title')}</span>
        <h1 className="exercise-title notranslate term">
          <WordText text={question} lang={questionLanguage} />
          <PlayButton id={currentItem.word_id} word={question} lang={questionLanguage} tabIndex={0} />
        </h1>
        <h2 className="exercise-title notranslate definition">
          <WordText text={answer} lang={answerLanguage} />
          <PlayButton id={`answer${currentItem.word_id}`} word={answer} lang={answerLanguage} tabIndex={0} />
        </h2>
      </div>
    </div>
  );
}
