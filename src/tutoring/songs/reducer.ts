/*
 * Keeps the one song that is being made or shown, and apart from it whether the song dialog is
 * open. Requests to make or load raise `loading`, and their success or error lowers it. While a
 * song is being made, `data` holds the list and words it is made of; success replaces them with
 * the song, so readers must tell the two shapes apart.
 */
import { createReducer } from '@reduxjs/toolkit';
import {
  clearAiSongState,
  favoriteUnfavoriteSong,
  favoriteUnfavoriteSongError,
  favoriteUnfavoriteSongSuccess,
  generateSongError,
  generateSongRequest,
  generateSongSuccess,
  getSongDetails,
  getSongDetailsError,
  getSongDetailsSuccess,
  toggleStudySongModal,
} from './actions.ts';
import type { SongRequest, StudySong } from './records.ts';

export interface WithSong {
  studySongReducer: {
    loading: boolean;
    /** What a song is being made of, then the song. */
    data: SongRequest | StudySong | null;
    error: boolean;
    /**
     * Separate from `loading`, so that marking a song does not make the song itself count as
     * loading.
     */
    favoriteSongLoading: boolean;
  };
}
/**
 * `loading` starts as true, so the state before the first request already reads as waiting, not as
 * empty.
 */
const initialState: WithSong['studySongReducer'] = {
  loading: true,
  data: null,
  error: false,
  favoriteSongLoading: false,
};

export const studySongReducer = createReducer(initialState, (on) => {
  on.addCase(generateSongRequest, (state, { payload }) => ({
    ...state,
    loading: true,
    error: false,
    data: payload.data,
  }));
  on.addCase(generateSongSuccess, (state, { payload }) => ({ ...state, loading: false, data: payload.data }));
  on.addCase(generateSongError, (state) => ({ ...state, loading: false, error: true }));
  // Leaves `data` alone: when loading fails, the worker ignores the failure if something is held
  // here.
  on.addCase(getSongDetails, (state) => ({ ...state, loading: true }));
  on.addCase(getSongDetailsSuccess, (state, { payload }) => ({ ...state, loading: false, data: payload.data }));
  on.addCase(getSongDetailsError, (state) => ({ ...state, loading: false, error: true }));
  on.addCase(favoriteUnfavoriteSong, (state) => ({ ...state, favoriteSongLoading: true }));
  // With nothing held, `data` stays null instead of becoming an object with only the flag.
  on.addCase(favoriteUnfavoriteSongSuccess, (state, { payload }) => ({
    ...state,
    favoriteSongLoading: false,
    data: state.data && { ...state.data, is_favorite: payload.isFavorite },
  }));
  // Nothing to roll back: the request did not touch `is_favorite`.
  on.addCase(favoriteUnfavoriteSongError, (state) => ({ ...state, favoriteSongLoading: false }));
  on.addCase(clearAiSongState, () => initialState);
});

export const selectSong = (state: WithSong) => state.studySongReducer;

export interface WithSongModal {
  studySongModalReducer: { open: boolean };
}

export const studySongModalReducer = createReducer({ open: false }, (on) => {
  on.addCase(toggleStudySongModal, (_state, { payload }) => ({ open: payload.open }));
});
