import { useSelector } from 'react-redux';
import { selectLocation } from '../addresses/history.ts';
import { isLoggedIn } from '../session/tokens.ts';
import { selectUser } from './selectors.ts';

/** Whether somebody is signed in. Signing in or out changes the address or the user's record, which renders again. */
export function useIsLoggedIn() {
  useSelector(selectLocation);
  useSelector(selectUser);
  return isLoggedIn();
}
