import { useSelector } from 'react-redux';
import { selectLocation } from '../addresses/history.ts';
import { isLoggedIn } from '../session/tokens.ts';
import { selectUser } from './selectors.ts';

/** Whether somebody is signed in. The cookie tells; signing in and out always change the address or the user's record. */
export function useIsLoggedIn() {
  useSelector(selectLocation);
  useSelector(selectUser);
  return isLoggedIn();
}
