import type { WithUser } from '../../core/user/reducer.ts';
import { selectUser } from '../../core/user/selectors.ts';
import type { WithSignIn } from '../signIn/reducer.ts';
import { selectSignIn } from '../signIn/selectors.ts';
import type { WithSignUp } from './reducer.ts';

export const selectSignUp = (state: WithSignUp) => state.signUpReducer;

/** Whether a teacher signs up. The record of a signed-in user knows better than the form did. */
export function selectSignsUpAsTeacher(state: WithSignUp & WithUser) {
  const { id, is_teacher } = selectUser(state);
  const { isTeacher, user_account } = selectSignUp(state);
  return Boolean(id ? is_teacher : isTeacher || user_account?.is_teacher);
}

/** The user whose steps these are, also before the user's record has been loaded. */
export const selectAccountId = (state: WithSignUp & WithUser & WithSignIn) =>
  selectSignUp(state).user_account?.user_id ?? selectUser(state).id ?? selectSignIn(state).userId;
