import { createAction, createReducer } from '@reduxjs/toolkit';
import { nameOf, type Place } from './folders.ts';

/**
 * What this tab has to send, by subject. Counted here and not read from the device: there, another tab may be sending it,
 * and nobody would tell this one.
 */
export interface WithOutbox {
  outboxReducer: Record<string, Sending>;
}
interface Sending {
  underWay: number;
  /** The servers do not want what was given last. */
  isRefused: boolean;
  /** A page has waited for it in vain, and the next ones do not. */
  isStuck: boolean;
}

export const parcelGiven = createAction<Place>('PARCEL_GIVEN');
/** Without `isRefused` it has left with another one. */
export const parcelSettled = createAction<Place & { isRefused?: boolean }>('PARCEL_SETTLED');
/** The servers keep failing with some of them, which are tried again later. */
export const parcelsSetAside = createAction('PARCELS_SET_ASIDE');
export const waitedInVain = createAction('WAITED_FOR_PARCELS_IN_VAIN');

const nothing: Sending = { underWay: 0, isRefused: false, isStuck: false };

export const outboxReducer = createReducer<WithOutbox['outboxReducer']>({}, (on) => {
  on.addCase(parcelGiven, (state, { payload }) => {
    const { underWay, isRefused } = state[nameOf(payload)] ?? nothing;
    state[nameOf(payload)] = { underWay: underWay + 1, isRefused, isStuck: false };
  });
  on.addCase(parcelSettled, (state, { payload }) => {
    const { underWay, isRefused } = state[nameOf(payload)] ?? nothing;
    const outcome = payload.isRefused ?? isRefused;
    state[nameOf(payload)] = { underWay: underWay - 1, isRefused: outcome, isStuck: false };
  });
  on.addCase(waitedInVain, (state) => {
    for (const sending of Object.values(state)) sending.isStuck = true;
  });
});

/** Whether the servers have what was written here about a subject. Set aside counts as sent: nobody is to wait for it. */
export const selectOutbox =
  ({ type }: { type: string }, subject: Place['subject'] | null | undefined) =>
  ({ outboxReducer }: WithOutbox): 'waiting' | 'sent' | 'refused' => {
    const { underWay, isRefused } = outboxReducer[`${type}/${subject}`] ?? nothing;
    return underWay ? 'waiting' : isRefused ? 'refused' : 'sent';
  };

/** Whether nothing of this kind is left to be sent. */
export const selectIsAllSent =
  ({ type }: { type: string }) =>
  ({ outboxReducer }: WithOutbox) =>
    Object.entries(outboxReducer).every(([name, { underWay }]) => !underWay || !name.startsWith(`${type}/`));
