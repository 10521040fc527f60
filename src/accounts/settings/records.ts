/** What the server keeps about the signed-in user beyond `UserData`. Every field may be absent. */
export interface UserDetails {
  country_id?: number | null;
  education_type_id?: number | null;
  school_track_id?: number | null;
  grade_id?: number | null;
  school_id?: number | null;
  school_name?: string | null;
  is_teacher?: boolean;
  new_user?: boolean;
  has_too_many_unapproved_questions?: boolean;
}

/** Whether the user hears of one kind of event on one channel. */
export interface NotificationPreference {
  channel: 'platform' | 'email' | 'push_notification';
  enabled: boolean;
  action: {
    term: string;
    description: string;
    category: 'group' | 'qna' | 'streaks_and_freezes' | 'result' | 'other';
  };
}
