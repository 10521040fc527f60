import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { clearListDetails, getListDetails } from './actions.ts';
import type { WithListDetails } from './reducer.ts';

/** The list of the address. It is forgotten when the page closes or shows another one. */
export function useLoadedList(id: string) {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(getListDetails(id));
    return () => void dispatch(clearListDetails());
  }, [dispatch, id]);
  return useSelector((state: WithListDetails) => state.listDetailsReducer);
}
