import type { Store } from '@reduxjs/toolkit';
import { navigateReplace } from '../../core/addresses/navigation.ts';
import { type ChannelSocket, openSocket } from '../../core/channel/socket.ts';
import { DEVICE_INFO, IS_MOBILE_DEVICE } from '../../core/device/platform.ts';
import { createNotification } from '../../core/failures/toasts.ts';
import {
  getLiveBattleRoomToken,
  removeLiveBattleRoomToken,
  saveLiveBattleRoomToken,
} from '../../core/session/liveBattleTokens.ts';
import { getAuthToken } from '../../core/session/tokens.ts';
import { t } from '../../core/translation/translation.ts';
import { getBattleRoomData, getBattleRoomDataError, goToNextScreenSuccess, setBattleQuestion } from '../actions.ts';
import type { LiveBattleIncoming } from '../records.ts';
import { selectBattleRoom, selectLiveBattle, type WithLiveBattle } from '../room/selectors.ts';
import { atEntrance, type ChannelEffect, type ChannelEvent, type ChannelState } from './channelState.ts';
import { stepChannel } from './stepChannel.ts';

const retryMs = 1000;
/** Three of the servers' pings. */
const silenceMs = 9000;
/** For so long a line may be gone before the viewer is told. */
const graceMs = 5000;

/** Connects the live page with its room: hears what happens, and carries out what `stepChannel` makes of it. */
export function createChannel(
  { dispatch, getState }: Pick<Store<WithLiveBattle>, 'dispatch' | 'getState'>,
  show: (state: ChannelState) => void,
) {
  let state: ChannelState = { ...atEntrance, isOffline: !navigator.onLine };
  let socket: ChannelSocket | undefined;
  let overdue: ReturnType<typeof setTimeout>;

  function hear(event: ChannelEvent) {
    const step = stepChannel(state, event, selectBattleRoom(getState()));
    if (step.state === state && !step.effects.length) return;
    const isNextScreen = step.state.currentScreen !== state.currentScreen;
    // Before anything shows: the next question must not begin with the time of the former one.
    state = step.state;
    step.effects.forEach(perform);
    // The host can go on from here.
    if (isNextScreen) dispatch(goToNextScreenSuccess());
    show(state);
  }

  function perform(effect: ChannelEffect) {
    switch (effect.type) {
      case 'connect':
        return connect();
      case 'subscribe':
        // Nobody is told when the servers close a line. On the next one the player joins, too.
        return socket?.isOpen() ? subscribe(effect.nickname) : connect();
      case 'endLine':
        socket?.close();
        socket = undefined;
        return;
      case 'waitForContact':
        clearTimeout(overdue);
        overdue = setTimeout(hear, graceMs, { type: 'overdue' });
        return;
      case 'wakeUp':
        // This system drops the lines of sleeping pages, and not every page wakes up whole.
        if (IS_MOBILE_DEVICE && DEVICE_INFO.type === 'ios') location.reload();
        else if (!socket?.isOpen()) socket?.connectNow();
        return;
      case 'fetchRoom':
        return void dispatch(getBattleRoomData(state.code));
      case 'setQuestion':
        return void dispatch(setBattleQuestion({ id: effect.id, isOpen: effect.isOpen }));
      case 'introduce':
        return introduce(effect.token);
      case 'forgetToken':
        return removeLiveBattleRoomToken(state.code);
      case 'notify': {
        const title = t(`live_battle.notifications.${effect.about}`);
        const error = effect.about === 'host_lost_connection';
        // What was said about the host before no longer holds.
        return void dispatch(createNotification({ title, error, clearPreviously: true }));
      }
      case 'refuse':
        dispatch(getBattleRoomDataError({ ...effect.reason, roomCode: state.code }));
        return navigateReplace('/live');
    }
  }

  function connect() {
    if (socket) return socket.connectNow();
    socket = openSocket({
      retryMs,
      silenceMs,
      onOpen: () => hear({ type: 'open' }),
      onFrame: (frame) => hear({ type: 'frame', frame }),
      onLost: () => hear({ type: 'lost' }),
    });
  }

  function subscribe(nickname: string | undefined) {
    const room = selectBattleRoom(getState());
    socket?.subscribe({
      channel: room?.host ? 'LiveBattle::HostChannel' : 'LiveBattle::ParticipantChannel',
      live_battle_room_code: room?.code,
      nickname: room?.host ? undefined : (nickname ?? room?.live_battle_room_user?.nickname),
      x_auth_token: getAuthToken() || undefined,
      x_live_battle_room_token: getLiveBattleRoomToken(state.code) ?? undefined,
    });
  }

  function introduce(token: string) {
    const isKnown = getLiveBattleRoomToken(state.code) !== null;
    if (!isKnown) saveLiveBattleRoomToken(state.code, token);
    if (!isKnown || !selectLiveBattle(getState()).loadingSendCode) dispatch(getBattleRoomData(state.code));
  }

  /** Hears what the window tells, until the returned function is called. */
  function listen() {
    const leaving = new AbortController();
    const events = { offline: 'offline', online: 'online', blur: 'away', focus: 'back' } as const;
    for (const [name, type] of Object.entries(events))
      window.addEventListener(name, () => hear({ type }), { signal: leaving.signal });
    return () => {
      leaving.abort();
      clearTimeout(overdue);
      hear({ type: 'address', code: '', isOverview: false });
    };
  }

  function setIncomingData(data: Partial<LiveBattleIncoming>) {
    state = { ...state, incoming: { ...state.incoming, ...data } };
    show(state);
  }
  return { hear, listen, setIncomingData };
}
