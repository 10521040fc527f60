import { useLayoutEffect } from 'react';
import { useDispatch } from 'react-redux';
import { getResultTabResults, getResultTabSummary } from '../../resultTab/actions.ts';

/** Loads the result that the address names. */
export function useResult(exerciseId: string | undefined) {
  const dispatch = useDispatch();
  // Before the browser paints, since another result may still be held.
  useLayoutEffect(() => {
    if (!exerciseId) return;
    dispatch(getResultTabSummary(exerciseId));
    dispatch(getResultTabResults(exerciseId));
  }, [dispatch, exerciseId]);
}
