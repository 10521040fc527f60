import { createNotification } from '../../core/failures/toasts.ts';
import { getAuthToken } from '../../core/session/tokens.ts';
import { RELLIX_API_URL } from '../../core/settings.ts';
import { t } from '../../core/translation/translation.ts';
import { every, fetchesLatest, latest, shows, until } from '../../core/workers.ts';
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
} from './actions.ts';
import type { StudySong } from './records.ts';
import { selectSong } from './reducer.ts';

interface SongReply {
  rell_ix_song?: StudySong;
  no_index?: boolean;
}

/** The service may need minutes to make one. */
const songMs = 300_000;

/** A reply without the words of the song is a failure: nothing could be shown of it. */
function requireWords(song: StudySong | undefined) {
  if (!song?.word_images) throw new Error('The reply holds no song');
  return song;
}

export const songWatchers = [
  // Whoever has left does not find the song on the page of another one.
  until(
    clearAiSongState,
    latest(
      generateSongRequest,
      async ({ data }, { apiRequest, put }) => {
        const token = getAuthToken();
        const headers = token ? { 'X-Auth-Token': token } : undefined;
        const { data: song } = await apiRequest<StudySong>(
          RELLIX_API_URL,
          'POST',
          { ...data },
          { kind: 'raw', headers, signal: AbortSignal.timeout(songMs) },
        );
        put(generateSongSuccess(requireWords(song)));
      },
      shows('notification', generateSongError),
    ),
  ),

  until(
    clearAiSongState,
    fetchesLatest(
      getSongDetails,
      ({ songId }) => [`public/rell_ix/${songId}`],
      ({ rell_ix_song, no_index }: SongReply) => getSongDetailsSuccess({ ...requireWords(rell_ix_song), no_index }),
      // One that has just been made plays all the same.
      (failure, payload, tools) =>
        shows(tools.select(selectSong).data ? 'ignore' : 'page-blocking', getSongDetailsError)(failure, payload, tools),
    ),
  ),

  every(
    favoriteUnfavoriteSong,
    async ({ songId, isFavorite }, { apiRequest, put, isHere }) => {
      if (isFavorite) await apiRequest(`rell_ix/${songId}/favorite_song`, 'POST');
      else await apiRequest(`rell_ix/${songId}/unfavorite_song`, 'DELETE');
      // Another song may show by now.
      if (isHere()) put(favoriteUnfavoriteSongSuccess(isFavorite));
      if (isFavorite) put(createNotification({ title: t('study_song.favorite_song_notification') }));
    },
    shows('notification', favoriteUnfavoriteSongError),
  ),
];
