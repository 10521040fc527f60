import type { WithUser } from '../../../core/user/reducer.ts';
import { selectUser } from '../../../core/user/selectors.ts';

/** The page of the user's public profile; undefined until the user's record has loaded. */
export function selectProfilePath(state: WithUser) {
  const { id, public_profile_name = '' } = selectUser(state);
  return id ? `/${encodeURIComponent(public_profile_name)}` : undefined;
}
