import type { UnknownAction } from '@reduxjs/toolkit';
import { navigate, navigateReplace } from '../core/addresses/navigation.ts';
import { handleError } from '../core/failures/errors.ts';
import { createNotification } from '../core/failures/toasts.ts';
import { responseOf } from '../core/requests/api.ts';
import { getLiveBattleRoomToken, removeLiveBattleRoomToken } from '../core/session/liveBattleTokens.ts';
import { t } from '../core/translation/translation.ts';
import { every, fetches, latest, shows, type Trigger, until, type WorkerTools } from '../core/workers.ts';
import {
  changeBattleSettings,
  changeBattleSettingsError,
  changeBattleSettingsSuccess,
  checkOutBattle,
  checkOutBattleError,
  checkOutBattleSuccess,
  clearLiveBattleState,
  closeBattle,
  closeBattleError,
  closeBattleSuccess,
  createLiveBattle,
  createLiveBattleError,
  createLiveBattleSuccess,
  getAnswerResults,
  getAnswerResultsError,
  getAnswerResultsSuccess,
  getBattleRoomData,
  getBattleRoomDataError,
  getBattleRoomDataSuccess,
  getQuestionAnswers,
  getQuestionAnswersError,
  getQuestionAnswersSuccess,
  goToNextScreen,
  goToNextScreenError,
  goToNextScreenSuccess,
  skipBattleQuestion,
  startBattle,
  startBattleError,
  startBattleSuccess,
  toggleRoomSettingsModal,
} from './actions.ts';
import type { LiveBattleAnswerResult, LiveBattleQuestionDetails, LiveBattleRoom } from './records.ts';
import { selectBattleRoom, selectLiveBattle } from './room/selectors.ts';
import { limitTry, tryMs } from './shared/limitTry.ts';

interface RoomReply {
  live_battle_room: LiveBattleRoom;
}

/** Tells the server which player asks. The host and those who have not joined have no token. */
function withToken(code: string | number) {
  const token = getLiveBattleRoomToken(code);
  return { headers: token ? { 'X-Live-Battle-Room-Token': token } : undefined };
}

const lastTryMs = 4 * tryMs;
/** The clock of a question waits for the record. A slow line has more time with each try. */
async function fetchRoom(code: string | number, apiRequest: WorkerTools['apiRequest']) {
  const path = `live_battle_rooms/${encodeURIComponent(code)}`;
  for (let limitMs = tryMs; ; limitMs *= 2) {
    const { signal } = limitTry(limitMs);
    try {
      return (await apiRequest<RoomReply>(path, 'GET', {}, { ...withToken(code), signal })).data.live_battle_room;
    } catch (failure) {
      if (!signal.aborted || limitMs === lastTryMs) throw failure;
    }
  }
}

/** Longer than for other requests: who presses again while the servers still work on it makes the class miss a screen. */
const longestReplyMs = 2 * tryMs;
/** By then a silent line has been noticed and replaced. */
const longestSilenceMs = 12_000;

/**
 * The host's press counts until the next screen shows, which ends the run: it comes over the room's line, not with the reply.
 * Nothing is sent again by itself, since only the reply may have been lost.
 */
const opensNextScreen = (
  trigger: Trigger<{ code: string | number }>,
  step: string,
  succeed: (reply: unknown) => UnknownAction,
  fail: () => UnknownAction,
) =>
  until(
    goToNextScreenSuccess,
    every(
      trigger,
      async ({ code }, { apiRequest, put }) => {
        const path = `live_battle_rooms/${code}/${step}`;
        const { data } = await apiRequest(path, 'POST', {}, limitTry(longestReplyMs));
        await new Promise((resolve) => setTimeout(resolve, longestSilenceMs));
        put(succeed(data));
      },
      shows('notification', fail),
    ),
  );

export const roomWatchers = [
  latest(
    createLiveBattle,
    async ({ data: live_battle_room }, { apiRequest, put, isHere }) => {
      const { data } = await apiRequest<RoomReply>('live_battle_rooms', 'POST', { live_battle_room });
      // Whoever has gone on may be in another room by now.
      if (!isHere()) return put(createLiveBattleError());
      // Before the page opens, which would else fetch the room once more.
      put(createLiveBattleSuccess(data.live_battle_room));
      navigate(`/live/${data.live_battle_room.code}`);
    },
    (failure, _payload, { put, isHere }) => {
      put(createLiveBattleError());
      put(handleError(failure, isHere() ? 'page-blocking' : 'notification'));
    },
  ),

  every(
    checkOutBattle,
    async ({ roomUserId, code }, { apiRequest, put, select }) => {
      const room = select(selectBattleRoom);
      const own = room?.live_battle_room_user?.id;
      const roomCode = code ?? room?.code ?? '';
      const isLeaving = roomUserId === undefined || roomUserId === own;
      const id = roomUserId ?? own;
      if (id === undefined) return;
      const path = `live_battle_room_users/${id}`;
      const { data } = await apiRequest(path, 'DELETE', {}, isLeaving ? withToken(roomCode) : {});
      if (isLeaving) removeLiveBattleRoomToken(roomCode);
      put(checkOutBattleSuccess(data));
    },
    shows('notification', checkOutBattleError),
  ),

  // The host has left the page by now: the error view would stand in place of another one.
  fetches(
    closeBattle,
    ({ code }) => [`live_battle_rooms/${code}/close`, 'POST'],
    closeBattleSuccess,
    shows('notification', closeBattleError),
  ),

  opensNextScreen(startBattle, 'start', startBattleSuccess, startBattleError),
  opensNextScreen(goToNextScreen, 'go_to_next_screen', () => goToNextScreenSuccess(), goToNextScreenError),
  every(
    skipBattleQuestion,
    async ({ code }, { apiRequest }) => {
      await apiRequest(`live_battle_rooms/${code}/skip_current_question_or_word`, 'POST', {}, limitTry());
    },
    shows('notification'),
  ),

  // What is asked for the live page ends with it, and neither fills the next room nor blocks the next page.
  ...[
    // Whoever has corrected a code is not thrown out of the room by the late refusal of the wrong one.
    latest(
      getBattleRoomData,
      async ({ code, withRedirect }, { apiRequest, put, select }) => {
        const { question } = select(selectLiveBattle);
        const room = await fetchRoom(code, apiRequest);
        // Another question has begun: the time and the verdict that came belong to the former one.
        const isOutdated = question !== select(selectLiveBattle).question;
        put(getBattleRoomDataSuccess(isOutdated ? await fetchRoom(code, apiRequest) : room));
        if (!withRedirect) return;
        put(getBattleRoomDataError(null));
        navigateReplace(`/live/${code}`);
      },
      (failure, { code }, { put, select }) => {
        const { status, data } = responseOf(failure) ?? {};
        if (status === 404 || status === 409) {
          put(getBattleRoomDataError({ code: status, roomCode: String(code), message: data?.error }));
          navigateReplace('/live');
        } else if (String(select(selectBattleRoom)?.code) === String(code)) {
          // One hiccup must not put the error view in place of a game that goes on.
          put(handleError(failure, 'ignore'));
          put(getBattleRoomDataError(null));
        } else put(handleError(failure));
      },
    ),

    every(
      changeBattleSettings,
      async ({ code, data: settings, onlyLock }, { apiRequest, put }) => {
        const body = { live_battle_room: settings };
        const { data } = await apiRequest<RoomReply>(`live_battle_rooms/${code}`, 'PATCH', body);
        const text = settings.locked ? 'lock_room_notification' : 'unlock_room_notification';
        if (onlyLock) put(createNotification({ title: t(`live_battle.settings.${text}`) }));
        else put(toggleRoomSettingsModal({ open: false }));
        put(changeBattleSettingsSuccess(data.live_battle_room));
      },
      shows('notification', changeBattleSettingsError),
    ),

    fetches(
      getAnswerResults,
      ({ liveBattleRoomId: code }) => [`live_battle_rooms/${code}/questions`, 'GET', {}, withToken(code)],
      ({ questions }: { questions: LiveBattleAnswerResult[] }) => getAnswerResultsSuccess({ answerResults: questions }),
      shows('page-blocking', getAnswerResultsError),
    ),
    fetches(
      getQuestionAnswers,
      ({ liveBattleRoomId: code, questionId }) => [`live_battle_rooms/${code}/questions/${questionId}`],
      ({ question }: { question: LiveBattleQuestionDetails }, { questionId }) =>
        getQuestionAnswersSuccess({ questionAnswers: question, questionId }),
      (failure, { questionId }, { put }) => {
        put(handleError(failure, 'notification'));
        put(getQuestionAnswersError({ questionId }));
      },
    ),
  ].map((watcher) => until(clearLiveBattleState, watcher)),
];
