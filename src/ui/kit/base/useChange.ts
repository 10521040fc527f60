import { useState } from 'react';

/** Says that a change is under way; returns what is to be called when the change has failed. */
export type BeginChange = () => () => void;

/** For a control that waits for the server's answer, and goes with what it has removed. */
export function useChange() {
  const [isChanging, setIsChanging] = useState(false);
  const begin: BeginChange = () => {
    setIsChanging(true);
    return () => setIsChanging(false);
  };
  return { isChanging, begin };
}
