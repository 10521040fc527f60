import { createNotification } from '../../../core/failures/toasts.ts';
import { responseOf } from '../../../core/requests/api.ts';
import { getLiveBattleRoomToken } from '../../../core/session/liveBattleTokens.ts';
import { latest } from '../../../core/workers.ts';
import { getSong, getSongSuccess, type Recording, removeSong } from './actions.ts';

/** How often a recording that is still being made is requested again. */
const maxRepeats = 10;
const pauseMs = 1000;

export const speechWatchers = [
  // `latest`: a slow answer must not interrupt the word that was requested after it.
  latest(
    getSong,
    async ({ id, word, lang, code }, { apiRequest, put }) => {
      const token = getLiveBattleRoomToken(code);
      const headers: Record<string, string> = token ? { 'X-Live-Battle-Room-Token': token } : {};
      const ask = () => apiRequest<Recording>('external_services/speak', 'GET', { lang, word }, { headers });
      let { data: song } = await ask();
      for (let further = 0; !song.url && further < maxRepeats; further++) {
        await new Promise((resolve) => setTimeout(resolve, pauseMs));
        song = (await ask()).data;
      }
      put(song.url ? getSongSuccess(id, song) : removeSong());
    },
    (failure, _payload, { put }) => {
      const title = responseOf(failure)?.data.error;
      if (title) put(createNotification({ title, error: true }));
      put(removeSong());
    },
  ),
];
