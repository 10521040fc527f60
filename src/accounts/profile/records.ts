import type { Birthday, PublicUser } from '../../core/records.ts';

/** A user as the profile page shows them. Every field may be absent. */
export interface PublicProfile extends PublicUser {
  first_name?: string;
  last_name?: string;
  highlighted_achievement?: { id: number; title: string; image_url?: string } | null;
  /** Only in the user's own profile. */
  birthday?: Birthday;
}
