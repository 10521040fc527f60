import { type ReactNode, type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { IS_MOBILE_DEVICE } from '../../../core/device/platform.ts';
import { stripHtmlTags } from '../../../core/text/html.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { blurActiveElement } from '../../../practice/shared/focus.ts';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { Label } from '../../../ui/kit/base/Label.tsx';
import { getSong } from '../../../ui/media/speech/actions.ts';
import { PlayButton } from '../../../ui/media/speech/PlayButton.tsx';
import { PageContent } from '../../../ui/richText/pageContent/PageContent.tsx';
import { StoredContent } from '../../../ui/richText/pageContent/StoredContent.tsx';
import { RichText } from '../../../ui/richText/RichText.tsx';
import type { ContentQuestion } from '../../questions/records.ts';
import { getAnswerKind, isSpokenQuestion } from './answerKind.ts';
import { BlankText, joinParts } from './BlankText.tsx';
import type { BlankStates } from './checks.ts';
import type { GivenAnswer } from './givenAnswer.ts';
import { MatchingTerms } from './MatchingTerms.tsx';
import { QuestionOptions } from './QuestionOptions.tsx';
import { TypedAnswer } from './TypedAnswer.tsx';
import './questionContent.css';

export interface QuestionContentProps {
  currentItem: ContentQuestion;
  answer: GivenAnswer;
  /** When these two functions stay the same, only the field that is typed in is drawn again. */
  setAnswer: (change: (former: GivenAnswer) => GivenAnswer) => void;
  /**
   * Called on Enter in a field, when the answer may still be incomplete, and with the option that completes it, when
   * `chosen` is newer than `answer`.
   */
  handleUserAnswer: (chosen?: GivenAnswer) => void;
  /** The answer has been checked: nothing can be changed any more, and what was right shows. */
  pressCheck?: boolean;
  /** The typed texts, judged. */
  blanks?: BlankStates;
  /** The place of the text whose typo is to be decided. */
  openTypo?: number;
  /** The server's hint. */
  answerTip?: string;
  speechLocale?: string;
  /** Texts that are dictated are spoken when the question shows, and by a button. */
  displayPlayButton?: boolean;
  /** The room code of a live battle. */
  battleCode?: string | number;
  /** The host of a live battle shows the question and does not answer it. */
  isHost?: boolean;
  withoutTitle?: boolean;
  /** Stands beside the topic. */
  topicAction?: ReactNode;
  /** Shows what was right without a check. Then options never check themselves. */
  displayInputResults?: boolean;
  preventPaste?: boolean;
  disabled?: boolean;
}

const defaultSpeechLocale = 'nl';
const speakerId = 'exercise';

/** A question, and what it is answered with. It judges nothing: its owner holds the answer. */
export const QuestionContent = (props: QuestionContentProps) => <Question key={props.currentItem.id} {...props} />;

function Question(props: QuestionContentProps) {
  const {
    currentItem,
    answerTip,
    displayPlayButton = true,
    withoutTitle,
    speechLocale: lang = defaultSpeechLocale,
  } = props;
  const { t } = useTranslation();
  const section = useRef<HTMLDivElement>(null);
  useFirstFocus(section, !props.disabled && !props.pressCheck);
  const isSpoken = isSpokenQuestion(currentItem);
  const text = isSpoken ? stripHtmlTags(String(currentItem.question_display)) : '';
  useSpokenText({ text: displayPlayButton ? text : '', lang, code: props.battleCode });
  const kind = getAnswerKind(currentItem);
  return (
    <div
      ref={section}
      className={joinClasses(
        'question-section',
        kind === 'blanks' ? 'blank-section' : 'open-section',
        (kind === 'options' || kind === 'text') && 'answer-below',
      )}
    >
      {(currentItem.topic_title || props.topicAction) && (
        <div className="topic-line">
          <h2 className="exercise-next-topic-title">{currentItem.topic_title}</h2>
          {props.topicAction}
        </div>
      )}
      <div className="question-text">
        {currentItem.title && !withoutTitle && (
          <RichText className="exercise-next-title" html={currentItem.title} hasFormulas />
        )}
        {kind === 'blanks' && <BlankText {...props} />}
        {kind !== 'blanks' && !isSpoken && <StoredContent html={joinParts(currentItem)} />}
        {isSpoken && displayPlayButton && (
          <PlayButton id={speakerId} word={text} lang={lang} colorBtn="grey" className="dictate-btn" tabIndex={0} />
        )}
        {answerTip && (
          <section className="answer-tip">
            <h3>
              {t('exercise.ai_explanation.tip')} <Label title={t('general.beta')} color="blue" />
            </h3>
            <PageContent content={answerTip} />
          </section>
        )}
      </div>
      {kind === 'text' && !props.isHost && <TypedAnswer {...props} />}
      {kind === 'options' && <QuestionOptions {...props} />}
      {kind === 'pairs' && <MatchingTerms {...props} />}
    </div>
  );
}

function useSpokenText({ text, lang, code }: { text: string; lang: string; code?: string | number }) {
  const dispatch = useDispatch();
  const speak = useEffectEvent(() => {
    if (text) dispatch(getSong({ id: speakerId, word: text, lang, code }));
  });
  useEffect(() => speak(), []);
}

/**
 * Typing can begin as soon as the field shows, also after a tip. Not on phones, whose keyboard would cover the question. A
 * locked field gives the focus up: otherwise some browsers would lose the next Enter in it.
 */
function useFirstFocus(section: RefObject<HTMLDivElement | null>, isOpen: boolean) {
  useLayoutEffect(() => {
    if (!isOpen && section.current?.contains(document.activeElement)) blurActiveElement();
    if (IS_MOBILE_DEVICE || !isOpen || !section.current) return;
    const focusFirst = () => {
      const field = section.current?.querySelector<HTMLElement>('input[type="text"]');
      if (!field) return;
      arrival.disconnect();
      const isInSight = field.getBoundingClientRect().bottom <= window.innerHeight;
      const isBusyElsewhere = document.activeElement?.closest('input, textarea, [role="dialog"]');
      if (isInSight && !isBusyElsewhere) field.focus();
    };
    // The fields of a text with blanks come with the text, a moment later; on a slow line, some moments.
    const arrival = new MutationObserver(focusFirst);
    arrival.observe(section.current, { childList: true, subtree: true });
    focusFirst();
    return () => arrival.disconnect();
  }, [section, isOpen]);
}
