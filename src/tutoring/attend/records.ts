/** A class as the page has it on which it is held. */
export interface ScheduledLesson {
  scheduled_lesson_id: number;
  tutoring_lesson_id?: number;
  lesson_id?: number;
  chapter_id?: number;
  /** The first one serves when there is no `chapter_id`. */
  chapterIds?: number[];
  title?: string;
  lesson_title?: string;
  description?: string;
  /** ISO 8601, like the end. */
  start_time?: string;
  end_time?: string;
  lesson_date?: string;
  lesson_time?: string;
  /** In words. */
  duration?: string;
  /** When it was asked; 0 or less once the class has begun. */
  minutes_until_start?: number;
  too_early?: boolean;
  lesson_ended?: boolean;
  /** Without it nobody can enter. */
  room_url?: string;
  /** The user is the tutor. */
  tutor?: boolean;
  /** The name of the chapter's subject; added by the client. */
  subject?: string;
}

/** What happens in the room, as the servers keep it. */
export const LIVE_CLASS_EVENTS = {
  LIVE_CLASS_CALL_JOINED: 'live_class_call_joined',
  LIVE_CLASS_CALL_LEFT: 'live_class_call_left',
  LIVE_CLASS_CONNECTION_STATUS_CHANGE: 'live_class_connection_status_change',
  LIVE_CLASS_READY: 'live_class_ready',
  LIVE_CLASS_CAMERA_TOGGLE: 'live_class_camera_toggle',
  LIVE_CLASS_SCREENSHARE_TOGGLE: 'live_class_screenshare_toggle',
  LIVE_CLASS_KNOCK: 'live_class_knock',
} as const;
export type LiveClassEvent = (typeof LIVE_CLASS_EVENTS)[keyof typeof LIVE_CLASS_EVENTS];

export interface ScheduledLessonLog {
  log_type: LiveClassEvent;
  message: string;
  scheduled_lesson_id: number;
  user_id?: number;
  /** In seconds, when somebody leaves. */
  time_in_call?: number;
}

export interface ScheduledLessonFeedback {
  /** "1" to "5" */
  rating: string;
  message?: string;
  scheduled_lesson_id: number;
  pelmora_user_id?: number;
}
