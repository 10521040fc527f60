import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { clearListDetails, getListDetails } from './actions.ts';
import { selectListDetails } from './reducer.ts';

/** Loads the list of the address, and clears it when the page closes or shows another one. */
export function useLoadedList(id: string) {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(getListDetails(id));
    return () => void dispatch(clearListDetails());
  }, [dispatch, id]);
  return useSelector(selectListDetails);
}
