/*
 * Draws one question of a finished exercise as a card: label, topic and title first, then the
 * question, then its answers. An answered question shows its results at once, while a skipped one
 * goes through CoveredAnswers, which holds them back until a button is pressed. Both ways end in
 * the same Answers, which picks the view by question type. Whether the covered answers are open is
 * the only state here.
 */
import { memo, useId, useState } from 'react';
import { QUESTION_TYPES } from '../../../core/constants.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { Label } from '../../../ui/kit/base/Label.tsx';
import { RichText } from '../../../ui/richText/RichText.tsx';
import type { AnsweredQuestion } from '../../resultTab/records.ts';
import { AnswerResults } from './AnswerResults.tsx';
import { InMindAnswers } from './InMindAnswers.tsx';
import { MatchingResults } from './MatchingResults.tsx';
import { ResultQuestionContent } from './ResultQuestionContent.tsx';
import './answerCard.css';

interface Props {
  data: AnsweredQuestion;
  /** Opens the explanation of a question. */
  handleQuestionPanel?: (questionId: number) => void;
  /** The topic is not told. */
  isQuizResult?: boolean;
  /** Nobody's answers: no option counts as chosen. */
  isHost?: boolean;
  /** Shows in place of "Skipped", whether the question was skipped or not. */
  skippedLabel?: string;
  hideTitle?: boolean;
  /**
   * Handed to ResultQuestionContent in both branches, where it disables the play button of a
   * dictation.
   */
  isPublic?: boolean;
}

/** A question of a finished exercise: what was asked, what was answered, and what is right. */
export const ExerciseResultAnswerCard = memo(function ExerciseResultAnswerCard(props: Props) {
  const { data, skippedLabel, isPublic } = props;
  const { t } = useTranslation();
  const { skipped } = data;
  // With withResult false, the blanks of a skipped text show placeholders, so that the text above
  // the button doesn't give away what the button still covers.
  return (
    <article className="answer-card">
      {(skipped || skippedLabel) && <Label title={skippedLabel || t('general.skipped')} color="grey" />}
      {!props.isQuizResult && data.topic_title && <p className="topic-title">{data.topic_title}</p>}
      {!props.hideTitle && data.title && <RichText as="h2" html={data.title} hasFormulas />}
      {skipped ? (
        <>
          <ResultQuestionContent data={data} withResult={false} isPublic={isPublic} />
          <CoveredAnswers {...props} />
        </>
      ) : (
        <>
          <ResultQuestionContent data={data} isPublic={isPublic} />
          <Answers {...props} />
        </>
      )}
    </article>
  );
});

/** Whoever skipped a question may want to try it once more before looking. */
function CoveredAnswers(props: Props) {
  const { data } = props;
  const { t } = useTranslation();
  // Starts closed. Toggling it swaps a class, an icon and a title; the answers themselves are
  // rendered from the start, merely collapsed.
  const [isShown, setIsShown] = useState(false);
  // Ties the button's aria-controls to the panel and stays unique when several cards stand on one
  // page.
  const id = useId();
  // In these two types the answers belong inside the text, so the panel draws the text a second
  // time, now with results, since withResult falls back to true. The skipped flag lets it drop
  // wording that already stands above.
  const hasBlanks = data.type === QUESTION_TYPES.THE_BLANKS || data.type === QUESTION_TYPES.OPEN_MULTIPLE;
  return (
    <div className="covered-answers">
      <Button
        type="link"
        btnType="button"
        color="purple"
        className="show-answer"
        iconName={isShown ? 'expand-less' : 'expand-more'}
        title={isShown ? t('test_results.hide_answer_btn') : t('test_results.show_answer_btn')}
        aria-expanded={isShown}
        aria-controls={id}
        tabIndex={0}
        onClick={() => setIsShown(!isShown)}
      />
      <div id={id} className={joinClasses('answer-wrap', !isShown && 'collapsed')}>
        <div className="answer-wrap-content">
          {hasBlanks && <ResultQuestionContent data={data} skipped isPublic={props.isPublic} />}
          <Answers {...props} />
        </div>
      </div>
    </div>
  );
}

/**
 * Two types have views of their own, and every other type falls through to AnswerResults, the only
 * view that gets isHost. The explanation button needs both an explanation and a handler, so
 * leaving out handleQuestionPanel is the way to hide it.
 */
function Answers({ data, isHost, handleQuestionPanel }: Props) {
  const { t } = useTranslation();
  return (
    <>
      {data.type === QUESTION_TYPES.IN_YOUR_MIND ? (
        <InMindAnswers data={data} />
      ) : data.type === QUESTION_TYPES.MATCHING ? (
        <MatchingResults answerData={data} />
      ) : (
        <AnswerResults answerData={data} isHost={isHost} />
      )}
      {data.contains_explanation && handleQuestionPanel && (
        <Button
          btnType="button"
          color="grey"
          className="explain"
          title={t('test_results.answer.explanation_btn')}
          tabIndex={0}
          onClick={() => handleQuestionPanel(data.id)}
        />
      )}
    </>
  );
}
