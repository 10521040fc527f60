/*
 * Shows or speaks the word that is asked, with its picture if it has one. The display type decides
 * which side of the word is used: dictation and spelling take the answer itself, the other types
 * take the question. That word and its language then serve the text, the play button and the
 * speech that may start on mount.
 */
import { useEffect, useEffectEvent } from 'react';
import { useDispatch } from 'react-redux';
import { EXERCISE_TYPE_CODES } from '../../core/constants.ts';
import { WordImage } from '../../practice/shared/word/WordImage.tsx';
import { WordText } from '../../practice/shared/word/WordText.tsx';
import { Icon } from '../../ui/kit/base/Icon.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { getSong } from '../../ui/media/speech/actions.ts';
import { PlayButton } from '../../ui/media/speech/PlayButton.tsx';
import type { BattleWordQuestionProps } from '../page/screenProps.ts';
import { mapWordToBattleQuestion } from '../room/battleQuestions.ts';

interface Props extends BattleWordQuestionProps {
  /** A word to spell, whose time to be read is over. */
  isHidden: boolean;
  /** For how long a word to spell shows. */
  flashMs: number;
}

/**
 * `useWordAnswer` speaks the right answer under this same id, so change both together.
 */
const speakerId = 'exercise';

/** What is asked: a picture, a text, or a word that only the ear gets. */
export function WordDisplay(props: Props) {
  const { displayPlayButton, allConfiguration, battleRoomCode: code, isHidden, flashMs } = props;
  const dispatch = useDispatch();
  const { question, answer, displayType, wordImage, answerLocale, questionLocale } = mapWordToBattleQuestion(
    props.questionData,
  );
  const isDictated = displayType === EXERCISE_TYPE_CODES.DICTATE;
  const isFlashed = displayType === EXERCISE_TYPE_CODES.SPELLING;
  // The locale has to follow the same choice as the word, or the answer would be spoken in the
  // language of the question.
  const isAnswerAsked = isDictated || isFlashed;
  const word = (isAnswerAsked ? answer : question) ?? '';
  const locale = isAnswerAsked ? answerLocale : questionLocale;
  const lang = props.languages.find((language) => language.locale === locale)?.code;

  // As an effect event it reads the current props without making the effect depend on them.
  // Nothing is spoken unless this screen has the play button, the setting is on and both sides of
  // the word have text.
  const speak = useEffectEvent(() => {
    if (displayPlayButton && allConfiguration.auto_speak_question && question && answer)
      dispatch(getSong({ id: speakerId, word, lang, code }));
  });
  // Runs once per mount. The next word is spoken too, because its key in `BattleWordQuestion`
  // mounts this anew.
  useEffect(() => speak(), []);
  // A dictated word is never written out: there is a play button, or an ear icon where this screen
  // has none. For a word to spell, the animation lasts exactly `flashMs`, the same time after
  // which `useHiddenWord` hides it.
  return (
    <>
      {wordImage && <WordImage url={wordImage} />}
      <h2 className={joinClasses('exercise-title notranslate', isDictated && 'spoken')}>
        {isDictated ? (
          !displayPlayButton && <Icon name="hearing" />
        ) : (
          <span
            // A hidden word keeps its place: what stands below does not jump.
            className={joinClasses('battle-word', isFlashed && 'flashed', isHidden && 'hidden')}
            style={isFlashed ? { animationDuration: `${flashMs}ms` } : undefined}
          >
            <WordText text={word} lang={lang} />
          </span>
        )}
        {displayPlayButton && <PlayButton id={speakerId} word={word} lang={lang} tabIndex={0} />}
      </h2>
    </>
  );
}
