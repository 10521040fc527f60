import type { Birthday, PublicUser } from '../../core/records.ts';

/** A user as the profile page shows them. Every field may be absent. */
export interface PublicProfile extends PublicUser {
  first_name?: string;
  last_name?: string;
  highlighted_achievement?: { id: number; title: string; image_url?: string } | null;
  formatted_grade?: string;
  /** One of the service's tutors. */
  tutor?: boolean;
  /** The standing in the community, as one text. */
  qna_rank_and_points_display?: string;
  /** The viewer is this user. */
  is_own_profile?: boolean;
  can_see_achievements?: boolean;
  /** Only in the user's own profile. */
  birthday?: Birthday;
}
