/*
 * Keeps the state of the one recording that can be spoken at a time: who asked, what arrived and
 * whether it plays. A request sets `songId` and `loading`, the answer brings `song`, and the
 * button's own player then reports through `setIsAudioPlaying`.
 */
import { createReducer } from '@reduxjs/toolkit';
import {
  getSong,
  getSongSuccess,
  pauseSong,
  type Recording,
  removeSong,
  type SpeakerId,
  setIsAudioPlaying,
  setSongId,
} from './actions.ts';

/** The one spoken word of the application. */
export interface WithSpeech {
  playButtonReducer: {
    loading: boolean;
    /** Asks the playing button to pause. */
    paused: boolean;
    isAudioPlaying: boolean;
    /** Only the button of this id plays. */
    songId?: SpeakerId;
    song?: Recording;
    requestData?: { word: string; lang?: string };
    shouldHighlight?: boolean;
  };
}
const initialState: WithSpeech['playButtonReducer'] = { loading: false, paused: false, isAudioPlaying: false };

export const playButtonReducer = createReducer(initialState, (on) => {
  // The former `song` stays until the answer comes; `loading` keeps the button from starting it.
  on.addCase(getSong, (state, { payload: { id, word, lang, shouldHighlight } }) => ({
    ...state,
    requestData: { word, lang },
    shouldHighlight,
    loading: true,
    songId: id,
  }));
  on.addCase(getSongSuccess, (state, { payload }) => ({
    ...state,
    songId: payload.id,
    song: payload.song,
    loading: false,
  }));
  // Forgets the word too, so the next press asks again. `isAudioPlaying` stays, because the
  // player's clean-up switches it off.
  on.addCase(removeSong, ({ isAudioPlaying, shouldHighlight }) => ({
    ...initialState,
    isAudioPlaying,
    shouldHighlight,
  }));
  on.addCase(pauseSong, (state, { payload }) => ({ ...state, ...payload }));
  on.addCase(setIsAudioPlaying, (state, { payload }) => ({ ...state, ...payload }));
  on.addCase(setSongId, (state, { payload }) => ({ ...state, songId: payload.id }));
});

export const selectSpeech = (state: WithSpeech) => state.playButtonReducer;
