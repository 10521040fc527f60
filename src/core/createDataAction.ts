import { createAction } from '@reduxjs/toolkit';

/** An action whose payload is a record under `data`. */
export const createDataAction = <Data>(type: string) => createAction(type, (data: Data) => ({ payload: { data } }));
