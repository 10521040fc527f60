import { useEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import { selectIsAllSaved, type WithSaving } from '../../core/saving/reducer.ts';
import { wouldLose } from '../../core/saving/useSaveOnLeaving.ts';
import { isLoggedIn } from '../../core/session/tokens.ts';

/** Lets the browser ask whether to leave while something is still to be sent whose editor has closed. Renders nothing. */
export function UnsentWork() {
  const store = useStore<WithSaving>();
  const isAllSaved = useSelector(selectIsAllSaved);
  useEffect(() => {
    // Some browsers load a page anew on the way back to it when it listens to this.
    if (isAllSaved) return;
    const leave = (event: BeforeUnloadEvent) => {
      if (isLoggedIn() && Object.values(store.getState().savingReducer).some(wouldLose)) event.preventDefault();
    };
    addEventListener('beforeunload', leave);
    return () => removeEventListener('beforeunload', leave);
  }, [store, isAllSaved]);
  return null;
}
