/*
 * Turns requests for explanations into server calls and puts the results or errors into the store.
 * The calls about a question are tied to `handleNextExerciseTypes` through `until`; the topic
 * summary stands outside that group, since it does not depend on the current question. From the
 * reply to the AI call only a request id is taken and stored, so the explanation text itself does
 * not arrive through this worker.
 */
import { encodeText } from '../../../core/text/encodeText.ts';
import { fetches, fetchesLatest, shows, until } from '../../../core/workers.ts';
import {
  getAdditionalExplanationError,
  getAdditionalExplanationRequest,
  getAdditionalExplanationSuccess,
  getAiExplanation,
  getAiExplanationError,
  getQuestionExplanation,
  getQuestionExplanationError,
  getQuestionExplanationSuccess,
  getTopicExplanation,
  getTopicExplanationError,
  getTopicExplanationSuccess,
  handleNextExerciseTypes,
  setRequestId,
} from '../actions.ts';
import type { QuestionExplanation, TopicSummary } from '../records.ts';

/**
 * Values that say nothing are turned into `undefined`: an empty answer list, a preview flag that
 * is false, a stream id that is null. The answers `a` and `b` are joined to `a, b`, then encoded,
 * then passed to `btoa`. `encodeText` has to stay in front, because `btoa` throws on characters
 * above code 255.
 */
export const explanationWatchers = [
  // A text that comes late belongs to a question that has gone.
  ...[
    fetchesLatest(
      getQuestionExplanation,
      ({ questionId, source, exerciseId, userAnswers, isPreview }) => [
        `public/questions/${questionId}/explanation`,
        'GET',
        {
          source,
          exercise_id: exerciseId,
          question_id: questionId,
          user_answer: userAnswers?.length ? btoa(encodeText(userAnswers.join(', '))) : undefined,
          preview: isPreview || undefined,
        },
      ],
      ({ explanation }: { explanation?: QuestionExplanation }) => getQuestionExplanationSuccess(explanation),
      shows('notification', getQuestionExplanationError),
    ),
    fetches(
      getAdditionalExplanationRequest,
      ({ questionId, previousExplanations }) => [
        `questions/${questionId}/explanation/additional`,
        'POST',
        { previous_explanations: previousExplanations },
      ],
      ({ new_explanation }: { new_explanation: string }) => getAdditionalExplanationSuccess(new_explanation),
      shows('notification', getAdditionalExplanationError),
    ),
    fetchesLatest(
      getAiExplanation,
      ({ exerciseId, questionId, userAnswer }) => [
        `exercises/${exerciseId}/ai_explanation`,
        'POST',
        { user_answer: userAnswer, question_id: questionId },
      ],
      ({ request_id }: { request_id: string }) => setRequestId(request_id),
      shows('notification', getAiExplanationError),
    ),
  ].map((watcher) => until(handleNextExerciseTypes, watcher)),

  fetchesLatest(
    getTopicExplanation,
    ({ topicId, streamId }) => [`public/topics/${topicId}/summary`, 'GET', { stream_id: streamId || undefined }],
    ({ summary }: { summary?: TopicSummary }) => getTopicExplanationSuccess(summary),
    shows('notification', getTopicExplanationError),
  ),
];
