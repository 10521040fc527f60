import type { Birthday, PublicUser } from '../../core/records.ts';

/** A user as the profile page shows them. Every field may be absent. */
export interface PublicProfile extends PublicUser {
  first_name?: string;
  last_name?: string;
  /** Told to the user alone. */
  birthday?: Birthday;
}
