/*
 * Shows the AI tutor's paragraphs and lets the learner rate them as helpful or not. The text, the
 * loading flag and the learner's answer come from the question exercise state, while the parent
 * says whether text is awaited and whether it was rated. A thumb press first tells the parent and
 * then dispatches an event with the rating, the question and the answers as plain text.
 */
import { useDispatch, useSelector } from 'react-redux';
import { EVENT_NAMES, sendEventRequest } from '../../../core/events/events.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { IconButton } from '../../../ui/buttons/IconButton.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { Label } from '../../../ui/kit/base/Label.tsx';
import { SkeletonList } from '../../../ui/kit/base/SkeletonList.tsx';
import { PageContent } from '../../../ui/richText/pageContent/PageContent.tsx';
import { getCorrectAnswerTexts, questionDisplayToText } from '../../shared/question/checks.ts';
import { selectQuestionExercise } from '../selectors.ts';
import type { ExplanationPanelProps } from './ExplanationPanel.tsx';

interface Props extends ExplanationPanelProps {
  isAwaited?: boolean;
  /**
   * Held by the parent, because this component is mounted only while there is text to show or to
   * wait for, and a flag kept here would be lost with it.
   */
  isRated: boolean;
  onRated: () => void;
}

/** What the AI tutor says about the learner's own answer, and whether that helped. */
export function AiExplanation({ isAwaited, isRated, onRated, ...props }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { aiExplanations, aiExplanationLoading, answerData, userAnswer } = useSelector(selectQuestionExercise);
  // Calling `onRated` makes the parent set `isRated`, which replaces the thumbs with thanks. The
  // event carries the first paragraph only, and lists are joined with semicolons, so the answers
  // `a` and `b` are sent as `a;b`.
  const rate = (feedback: 'positive' | 'negative') => {
    onRated();
    const { exerciseId: exercise_id, questionId: question_id, questionDisplay, correctAnswer } = props;
    dispatch(
      sendEventRequest({
        event_name: EVENT_NAMES.PERSONALISED_FEEDBACK_RATED,
        exercise_id,
        question_id,
        feedback,
        generated_feedback: aiExplanations[0],
        user_answer: Array.isArray(userAnswer) ? userAnswer.join(';') : userAnswer,
        correctAnswer: correctAnswer && getCorrectAnswerTexts(correctAnswer).join(';'),
        question: questionDisplay && questionDisplayToText({ question_display: questionDisplay }),
      }),
    );
  };
  // Paragraphs are drawn while loading still runs, but the rating waits for its end, so that an
  // unfinished text is not rated.
  return (
    <section className="ai-explanation">
      <h3>
        <Icon name="ai" />
        {t('exercise.ai_explanation.title', { context: answerData?.correct ? 'clarification' : 'feedback' })}
        <Label title={t('general.beta')} color="blue" />
      </h3>
      {isAwaited && <SkeletonList count={3} />}
      {aiExplanations.map((paragraph) => (
        <PageContent key={paragraph} content={paragraph} />
      ))}
      {!aiExplanationLoading && aiExplanations.length > 0 && (
        <div className="ai-feedback">
          <p>
            {isRated ? t('exercise.ai_explanation.thanks_for_feedback') : t('exercise.ai_explanation.ask_for_feedback')}
          </p>
          {!isRated && (
            <>
              <IconButton
                icon="thumb-up"
                tooltip={t('exercise.in_mind_bar.yes_btn')}
                onClick={() => rate('positive')}
              />
              <IconButton
                icon="thumb-down"
                tooltip={t('exercise.in_mind_bar.no_btn')}
                onClick={() => rate('negative')}
              />
            </>
          )}
        </div>
      )}
    </section>
  );
}
