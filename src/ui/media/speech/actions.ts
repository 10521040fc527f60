import { createAction } from '@reduxjs/toolkit';

export interface Recording {
  url?: string;
}
/** Any text or number that names one speaker button. */
export type SpeakerId = string | number;

/** Asks for a spoken word. The button of this id plays it, and shows so unless `shouldHighlight` is false. */
export const getSong = createAction(
  'GET_SONG_REQUEST',
  (request: {
    id: SpeakerId;
    word: string;
    lang?: string;
    shouldHighlight?: boolean;
    /** The live battle that the device is in. */
    code?: string | number;
  }) => ({ payload: { shouldHighlight: true, ...request } }),
);
export const getSongSuccess = createAction('GET_SONG_SUCCESS', (id: SpeakerId, song: Recording) => ({
  payload: { id, song: { ...song } },
}));
export const removeSong = createAction('REMOVE_SONG');
export const pauseSong = createAction('PAUSE_SONG', (paused: boolean) => ({ payload: { paused } }));
export const setIsAudioPlaying = createAction('IS_AUDIO_PLAYING', (isAudioPlaying: boolean) => ({
  payload: { isAudioPlaying },
}));
export const setSongId = createAction('SET_SONG_ID', (id?: SpeakerId) => ({ payload: { id } }));
