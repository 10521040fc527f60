import type { WithUser } from '../../core/user/reducer.ts';
import { selectUser } from '../../core/user/selectors.ts';
import type { WithSignIn } from '../signIn/reducer.ts';
import { selectSignIn } from '../signIn/selectors.ts';
import type { WithSignUp } from './reducer.ts';

export const selectSignUp = (state: WithSignUp) => state.signUpReducer;

/** Whether the new user is a teacher. Once the user's record has loaded it counts, not the form. */
export function selectSignsUpAsTeacher(state: WithSignUp & WithUser) {
  const { id, is_teacher } = selectUser(state);
  const { isTeacher, user_account } = selectSignUp(state);
  return Boolean(id ? is_teacher : isTeacher || user_account?.is_teacher);
}

/** The id of the new user, also before the user's record has loaded. */
export const selectAccountId = (state: WithSignUp & WithUser & WithSignIn) =>
  selectSignUp(state).user_account?.user_id ?? selectUser(state).id ?? selectSignIn(state).userId;
