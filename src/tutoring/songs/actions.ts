/*
 * Defines the messages between the song reducer, the song workers and whoever dispatches them. A
 * request to make, load or mark a song sets a waiting flag in the reducer and starts a worker,
 * which answers with the success or error action of the same group. The error actions carry no
 * payload, since the reducer only changes flags on them.
 */
import { createAction } from '@reduxjs/toolkit';
import type { SongRequest, StudySong } from './records.ts';

export const generateSongRequest = createAction('GENERATE_SONG_REQUEST', (data: SongRequest) => ({
  payload: { data },
}));
export const generateSongSuccess = createAction('GENERATE_SONG_SUCCESS', (data: StudySong) => ({ payload: { data } }));
export const generateSongError = createAction('GENERATE_SONG_ERROR');

export const getSongDetails = createAction('GET_SONG_DETAILS_REQUEST', (songId: string) => ({ payload: { songId } }));
export const getSongDetailsSuccess = createAction('GET_SONG_DETAILS_SUCCESS', (data: StudySong) => ({
  payload: { data },
}));
export const getSongDetailsError = createAction('GET_SONG_DETAILS_ERROR');

export const favoriteUnfavoriteSong = createAction(
  'FAVORITE_UNFAVORITE_SONG_REQUEST',
  (songId: string, isFavorite: boolean) => ({ payload: { songId, isFavorite } }),
);
/**
 * Names no song: the reducer marks whichever one it holds, so the worker sends this only while
 * `isHere()` holds.
 */
export const favoriteUnfavoriteSongSuccess = createAction(
  'FAVORITE_UNFAVORITE_SONG_SUCCESS',
  (isFavorite: boolean) => ({ payload: { isFavorite } }),
);
export const favoriteUnfavoriteSongError = createAction('FAVORITE_UNFAVORITE_SONG_ERROR');

export const clearAiSongState = createAction('CLEAR_AI_SONG_STATE');

/** The dialog that explains how a song is made. */
export const toggleStudySongModal = createAction('TOGGLE_STUDY_SONG_MODAL', (open: boolean) => ({ payload: { open } }));
