/*
 * Defines the vocabulary of tracking and two separate ways out for it. `sendEventRequest` only
 * builds an action, so nothing happens until it is dispatched to the store. `pushToDataLayer`
 * bypasses the store and writes straight to a list on the window, so it needs a browser. The two
 * share no state, and an event given to one does not reach the other.
 */
import { createAction } from '@reduxjs/toolkit';

/** What users see and do, as the server counts it. */
export const EVENT_NAMES = {
  CHAPTER_VIDEO_VIEWED: 'chapter_video_viewed',
  TOPIC_VIDEO_VIEWED: 'topic_video_viewed',
  TOPIC_VIDEO_CLOSED: 'topic_video_closed',
  ANSWER_VIDEO_VIEWED: 'answer_explanation_video_viewed',
  EXERCISE_THEORY_VIEWED: 'theory_viewed',
  SEE_FULL_SUMMARY_BUTTON_CLICKED: 'see_full_summary_button_clicked',
  TOPIC_VIDEO_SHARED: 'topic_video_shared',
  CHAPTER_VIDEO_SHARED: 'chapter_video_shared',
  SONG_SHARED: 'song_shared',
  RESULTS_SHARED: 'result_shared',
  GET_APP_NOTIFICATION_CLICKED: 'get_app_notification_clicked',
  PUSH_NOTIFICATION_READ: 'push_notification_read',
  LIVE_CLASS_BANNER_VIEWED: 'live_class_banner_seen',
  LIVE_CLASS_BANNER_CLICKED: 'live_class_banner_clicked',
  EXPERIMENT_VARIATION_ASSIGNED: 'experiment_variation_assigned',
  REGISTRATION_PAGE_VIEWED: 'registration_page_viewed',
  SHARED_TOPIC_VIDEO_VISITED: 'shared_topic_video_visited',
  SHARED_CHAPTER_VIDEO_VISITED: 'shared_chapter_video_visited',
  LIVE_CLASS_SIGNED_UP: 'live_class_signed_up',
  LIVE_CLASS_CALL_JOINED: 'live_class_call_joined',
  LIVE_CLASS_CALL_LEFT: 'live_class_call_left',
  LIVE_CLASS_FEEDBACK_GIVEN: 'live_class_feedback_given',
  PERSONALISED_FEEDBACK_RATED: 'personalised_feedback_rated',
  SONG_PLAYED: 'song_played',
  LESSON_OVERVIEW_PAGE_VIEWED: 'lesson_overview_page_viewed',
  LESSON_DETAIL_PAGE_VIEWED: 'lesson_detail_page_viewed',
  SIGNUP_BANNER_CLICKED: 'signup_banner_clicked',
  START_TOPIC_EXERCISE_CLICKED: 'start_topic_exercise_clicked',
  EXPAND_TOPIC_SUMMARY_CLICKED: 'expand_topic_summary_clicked',
  CHILD_TOPIC_CLICKED: 'child_topic_clicked',
} as const;

/** Events that carry the same word as name and as feature. */
export const FEATURES = {
  TUTOR_CHAT_BUTTON_CLICKED: 'tutor_chat_button_clicked',
  TUTOR_CHAT_STARTED: 'tutor_chat_started',
  TUTOR_CHAT_RATING: 'tutor_chat_rating',
  TUTOR_TOPIC_PROMPT_SHOWN: 'tutor_topic_prompt_shown',
  TUTOR_TOPIC_PROMPT_CLICKED: 'tutor_topic_prompt_clicked',
  TUTOR_TOPIC_PRACTICE_BUTTON_SHOWN: 'tutor_topic_practice_button_shown',
  TUTOR_TOPIC_PRACTICE_BUTTON_CLICKED: 'tutor_topic_practice_button_clicked',
  TUTOR_SUBJECT_SWITCHED: 'tutor_subject_switched',
  TUTOR_SWITCHED_TO_HUMAN: 'tutor_switched_to_human',
  QNA_SEARCH_QUERY: 'qna_search_query',
  START_TUTOR_CHAT: 'start_tutor_chat',
} as const;

/** The page on which something happened. */
export const PAGE_SOURCES = {
  TOPIC: 'topic',
  CHAPTER: 'chapter',
  TOPIC_DETAIL: 'topic_detail',
  TOPIC_QUESTION: 'topic_question',
  TOPIC_EXERCISE: 'topic_exercise',
  TOPIC_RESULT: 'topic_result',
  RESULT_DETAIL: 'result_detail',
  QUESTION_DETAIL: 'question_detail',
  DIAGNOSTIC_TEST: 'diagnostic_test',
  DIAGNOSTIC_TEST_RESULT: 'diagnostic_test_result',
  QUIZ_TEST: 'quiz_test',
  QUIZ_RESULT: 'quiz_result',
  QUIZ_DETAILS: 'quiz_details',
  TEST_TODO: 'test_todo',
  CHAPTER_DETAILS: 'chapter_details',
  CHAPTER_RESULTS: 'chapter_results',
  EXAM_EXERCISE: 'full_exam_exercise',
  EXAM_RESULT: 'full_exam_result',
  SET_EXERCISE: 'exam_practice_set_exercise',
  SET_RESULT: 'exam_practice_set_result',
  RECENT_LIST: 'recent',
  ANSWER_PANEL: 'answer_panel',
  TOPIC_PANEL: 'topic_panel',
} as const;
/**
 * The union of the words themselves, such as 'full_exam_result', so a source added above is
 * accepted without touching this type.
 */
export type PageSource = (typeof PAGE_SOURCES)[keyof typeof PAGE_SOURCES];

/** Explanations that a user sees once. */
export const ONBOARDING_MODAL_TYPES = {
  ONBOARDING_USER: 'onboarding_user',
  ONBOARDING_QNA: 'onboarding_qna',
  ONBOARDING_LIVE: 'onboarding_live_battle',
  EXERCISE_RESULT_DETAILS: 'exercise_completed',
  FILL_IN_THE_BLANKS_QUESTION: 'onboarding_fill_in_the_blanks',
  IN_YOUR_MIND_QUESTION: 'onboarding_in_your_mind',
} as const;

/**
 * Only the name is required. The keys are in snake case because the record itself is the payload's
 * `data`, with no renaming on the way through the action creator.
 */
export interface AnalyticsEvent {
  /**
   * Any string passes, so the compiler does not hold it to EVENT_NAMES; words from FEATURES fit as
   * well.
   */
  event_name: string;
  /**
   * Also a plain string: PageSource is not enforced here.
   */
  source?: string;
  feature?: string;
  object_id?: number | string;
  /** Only ever true: a visitor on a public page. */
  public_user?: true;
  meta_data?: Record<string, unknown>;
  /**
   * Lets an event carry keys of its own at the top level, such as `experiment_name` and
   * `variation`. The price is that a misspelled optional key, say `sorce`, compiles as an extra
   * one.
   */
  [key: string]: unknown;
}

/** Sent and forgotten: no screen waits for it, and a failure shows nothing. `callback` runs once it was accepted. */
export const sendEventRequest = createAction('SEND_EVENT_REQUEST', (data: AnalyticsEvent, callback?: () => void) => ({
  payload: { data, callback },
}));

/** Marketing events for the tag manager, which reads this list of the page. */
export function pushToDataLayer(entry: Record<string, unknown>) {
  // The window's own type does not know this list, so the cast describes it for this function
  // alone.
  const page = window as { dataLayer?: Record<string, unknown>[] };
  // Created only when absent: a list that the tag manager or an earlier call has put there must
  // survive, with its entries.
  page.dataLayer ??= [];
  // The entry is added to the existing array, because the tag manager watches that very array and
  // would miss a replacement.
  page.dataLayer.push(entry);
}
