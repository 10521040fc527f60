import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { WordList } from '../records.ts';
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

/** The server shows the list to its owner only. One that has loaded may call its own state the same. */
export const isRefused = ({ id, status }: WordList) => id === undefined && status === 'private';

/** Only its owner sees a list that is not shared. */
export const isLocked = ({ is_own_list, shared }: WordList) => !is_own_list && !shared;
