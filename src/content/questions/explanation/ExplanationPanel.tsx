/*
 * Shows a panel with the explanation of a question or the summary of a topic, and requests that
 * text when it opens. `useExplanation` dispatches the request, and the content components read the
 * result from the question exercise state, so the text does not travel through props. For a
 * question, the AI tutor's part follows once it has text or is awaited. Closing takes two steps: a
 * local flag changes the modal's class, and after a short delay the parent's `closePanel` is
 * called.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { EVENT_NAMES, type PageSource, sendEventRequest } from '../../../core/events/events.ts';
import type { WithShared } from '../../../core/shared/reducer.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { SkeletonList } from '../../../ui/kit/base/SkeletonList.tsx';
import { Modal } from '../../../ui/kit/overlays/modal/Modal.tsx';
import { VideoPlayer } from '../../../ui/media/video/VideoPlayer.tsx';
import { PageContent } from '../../../ui/richText/pageContent/PageContent.tsx';
import { getQuestionExplanation, getTopicExplanation } from '../actions.ts';
import type { ContentQuestion } from '../records.ts';
import { selectQuestionExercise } from '../selectors.ts';
import { AiExplanation } from './AiExplanation.tsx';
import './explanationPanel.css';

export interface ExplanationPanelProps {
  isOpen: boolean;
  closePanel: () => void;
  /** What it explains. */
  contentType?: 'question' | 'topic';
  /**
   * Without it no question explanation is requested. It also identifies which question was rated.
   */
  questionId?: number;
  exerciseId?: number;
  topicId?: number;
  streamId?: number | null;
  topicTitle?: string | null;
  /** Where it was opened. */
  source?: PageSource | '';
  userAnswers?: string[];
  isPreview?: boolean;
  /** The AI tutor explains the learner's own answer. */
  hasPersonalizedFeedback?: boolean;
  questionDisplay?: ContentQuestion['question_display'];
  correctAnswer?: ContentQuestion['answers'];
}

/**
 * For this long the modal stays open with the `close` class before the parent hears of the
 * closing.
 */
const closeMs = 250;

/** Explains a question or a topic, beside the page that it was opened from. */
export function ExplanationPanel(props: ExplanationPanelProps) {
  const { isOpen, closePanel, contentType, topicTitle, hasPersonalizedFeedback } = props;
  const { t } = useTranslation();
  const { aiExplanations, aiExplanationLoading, explanationLoading } = useSelector(selectQuestionExercise);
  // The question's own load counts as waiting too, so the AI skeleton can show before the AI
  // request has begun. The first paragraph ends the waiting, even if more text is loading.
  const isAiAwaited = hasPersonalizedFeedback && !aiExplanations.length && (aiExplanationLoading || explanationLoading);
  // Also after the panel was closed.
  const [ratedQuestionId, setRatedQuestionId] = useState<number>();
  useExplanation(props);
  const [isClosing, setIsClosing] = useState(false);
  // The flag is reset after `closePanel`, so the next opening starts without the `close` class.
  // The cleanup stops the timer when the panel unmounts. It also runs when `closePanel` changes,
  // which starts the delay over, so a parent that passes a new function on each render can put off
  // the closing.
  useEffect(() => {
    if (!isClosing) return;
    const close = setTimeout(() => {
      closePanel();
      setIsClosing(false);
    }, closeMs);
    return () => clearTimeout(close);
  }, [isClosing, closePanel]);
  // A topic without a title falls back to the general heading. An unset `contentType` is drawn as
  // a question.
  return (
    <Modal
      isOpen={isOpen}
      type="scrollable"
      className={isClosing ? 'exercise-next-modal close' : 'exercise-next-modal'}
      title={(contentType === 'topic' && topicTitle) || t('exercise.explanation_panel_title')}
      showCancel={false}
      showSubmit={false}
      onClose={() => setIsClosing(true)}
    >
      {explanationLoading && <SkeletonList count={2} />}
      {contentType === 'topic' ? (
        <TopicSummary {...props} />
      ) : (
        <>
          <AnswerExplanation {...props} />
          {(aiExplanations.length > 0 || isAiAwaited) && (
            <AiExplanation
              {...props}
              isAwaited={isAiAwaited}
              isRated={props.questionId === ratedQuestionId}
              onRated={() => setRatedQuestionId(props.questionId)}
            />
          )}
        </>
      )}
    </Modal>
  );
}

/** Fetches the explanation with each opening. When the server has explained its check, that text is there already. */
function useExplanation(props: ExplanationPanelProps) {
  const { isOpen, contentType, questionId, topicId } = props;
  const dispatch = useDispatch();
  const { answerData } = useSelector(selectQuestionExercise);
  // Stays false for a topic, so an explanation left over from an answer check does not hold back
  // the topic's summary.
  const isThere = contentType === 'question' && Boolean(answerData?.explanation);
  // As an effect event this reads the latest props when it is called. The source, the answers and
  // the stream can therefore change without causing another request; only the values listed in the
  // effect below do that.
  const fetchExplanation = useEffectEvent(() => {
    const { source, exerciseId, userAnswers, isPreview, streamId } = props;
    // An unset `contentType` or a missing id dispatches nothing.
    if (contentType === 'question' && questionId)
      dispatch(getQuestionExplanation({ questionId, source, exerciseId, userAnswers, isPreview }));
    if (contentType === 'topic' && topicId) dispatch(getTopicExplanation(topicId, streamId));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another question or topic is another explanation
  useEffect(() => {
    // A closed panel requests nothing when the question changes. Opening it again turns `isOpen`
    // true once more and so repeats the request, unless the text is there.
    if (isOpen && !isThere) fetchExplanation();
  }, [isOpen, isThere, contentType, questionId, topicId]);
}

/** Events name the panel, or else the page that it belongs to. */
function useSource({ source }: ExplanationPanelProps) {
  const panelSource = useSelector((state: WithShared) => state.sharedReducer.panelSource);
  // `source` may be an empty string, which `??` would let through; with `||` the event gets
  // `undefined` instead.
  return panelSource || source || undefined;
}

/**
 * The text and the video id come from the store; the props serve to name the exercise and the
 * question in the video event.
 */
function AnswerExplanation(props: ExplanationPanelProps) {
  const dispatch = useDispatch();
  const source = useSource(props);
  const { answer_explanation, answer_explanation_video } = useSelector(selectQuestionExercise).explanation;
  const event = { exercise_id: props.exerciseId, object_id: props.questionId, source };
  return (
    <>
      {answer_explanation_video && (
        <VideoPlayer
          drawer
          id={answer_explanation_video}
          sendEventRequest={() => dispatch(sendEventRequest({ event_name: EVENT_NAMES.ANSWER_VIDEO_VIEWED, ...event }))}
        />
      )}
      <PageContent content={answer_explanation} />
    </>
  );
}

function TopicSummary(props: ExplanationPanelProps) {
  const dispatch = useDispatch();
  const source = useSource(props);
  const { content, video_identifier, book_id } = useSelector(selectQuestionExercise).topicExplanation;
  // Shared by the events for opening and closing the video, so both name the same topic, book and
  // source. `book_id` comes with the loaded summary, not from the props.
  const event = { object_id: props.topicId, book_id, source };
  return (
    <>
      {video_identifier && (
        <VideoPlayer
          drawer
          id={video_identifier}
          sendEventRequest={() => dispatch(sendEventRequest({ event_name: EVENT_NAMES.TOPIC_VIDEO_VIEWED, ...event }))}
          sendCloseVideoEvent={(time_spent_in_seconds) =>
            dispatch(sendEventRequest({ event_name: EVENT_NAMES.TOPIC_VIDEO_CLOSED, ...event, time_spent_in_seconds }))
          }
        />
      )}
      <PageContent content={content} />
    </>
  );
}
