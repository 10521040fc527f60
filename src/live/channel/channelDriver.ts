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
import { clearFormerQuestion, getBattleRoomData, getBattleRoomDataError } from '../actions.ts';
import type { LiveBattleIncoming, LiveBattleRoom } from '../records.ts';
import { selectBattleRoom, selectLiveBattle, type WithLiveBattle } from '../room/selectors.ts';
import { atEntrance, type ChannelEffect, type ChannelState, isOver, receiveFrame } from './channelState.ts';

const retryMs = 1000;
/** Three of the servers' pings. */
const silenceMs = 9000;
/** From then on the viewer is told that the line is lost. Until then a game goes on as if nothing had happened. */
const noticedFailures = 5;

export const isMember = (room: LiveBattleRoom | null) => Boolean(room?.host || room?.live_battle_room_user);

/** Connects the live page with its room, and carries out what the server's frames ask for. */
export function createChannel(
  { dispatch, getState }: Pick<Store<WithLiveBattle>, 'dispatch' | 'getState'>,
  show: (state: ChannelState) => void,
) {
  let state = atEntrance;
  /** Of the page's address. */
  let code = '';
  let socket: ChannelSocket | undefined;
  /** As the player has just typed it. */
  let nickname: string | undefined;
  let isLetIn = false;
  let isAway = false;
  /** The record that was followed last. A newer one has come with the address, and need not be fetched. */
  let followed: LiveBattleRoom | null = null;

  const getRoom = () => selectBattleRoom(getState());
  const fetchRoom = () => void dispatch(getBattleRoomData(code));
  const isOffline = () => !navigator.onLine;
  const isGameOn = () => code !== '' && !isOver(state);

  function change(next: Partial<ChannelState>) {
    state = { ...state, ...next };
    show(state);
  }

  /** Called with the code of the page's address; without one the viewer is asked for it. */
  function enter(newCode: string) {
    endLine();
    code = newCode;
    nickname = undefined;
    isLetIn = false;
    change({ ...atEntrance, loading: code !== '', isLost: code !== '' && isOffline() });
    const room = getRoom();
    const isFresh = room !== followed && room?.exercise !== undefined && String(room.code) === code;
    if (code && !isFresh && !isOffline()) fetchRoom();
  }

  /** Called with every change of the room's record. */
  function follow(room: LiveBattleRoom | null) {
    followed = room;
    if (!room || String(room.code) !== code || !isGameOn() || isOffline()) return;
    if (isMember(room)) {
      if (!socket) connect();
      else if (!isLetIn && socket.isOpen()) subscribe();
    } else if (!isLetIn && nickname === undefined) {
      // The server no longer knows the player of this token.
      removeLiveBattleRoomToken(code);
      if (!socket) connect();
      change({ currentScreen: 'waiting_room', loading: false, isLost: false });
    }
  }

  function connect() {
    socket = openSocket({
      retryMs,
      silenceMs,
      onOpen: () => (isMember(getRoom()) || nickname !== undefined) && subscribe(),
      onFrame: (frame) => {
        const step = receiveFrame(state, frame, getRoom());
        if (step.state === state && !step.effects.length) return;
        // Before anything shows: the next question must not begin with the time of the former one.
        state = step.state;
        step.effects.forEach(perform);
        show(state);
      },
      onLost: (failures) =>
        isMember(getRoom()) && failures >= noticedFailures && change({ loading: true, isLost: true }),
    });
  }

  function subscribe() {
    const room = getRoom();
    socket?.subscribe({
      channel: room?.host ? 'LiveBattle::HostChannel' : 'LiveBattle::ParticipantChannel',
      live_battle_room_code: room?.code,
      nickname: room?.host ? undefined : (nickname ?? room?.live_battle_room_user?.nickname),
      x_auth_token: getAuthToken() || undefined,
      x_live_battle_room_token: getLiveBattleRoomToken(code) ?? undefined,
    });
    state = { ...state, arrival: isLetIn ? 'again' : 'first' };
    isLetIn = true;
  }

  /** Joins the room as a player. On a lost line the name waits for the next one. */
  function join(name: string) {
    nickname = name;
    if (socket?.isOpen()) subscribe();
    else if (socket) socket.connectNow();
    else connect();
  }

  function endLine() {
    socket?.close();
    socket = undefined;
  }

  function perform(effect: ChannelEffect) {
    switch (effect.type) {
      case 'fetchRoom':
        return fetchRoom();
      case 'forgetQuestion':
        return void dispatch(clearFormerQuestion());
      case 'introduce': {
        const isKnown = getLiveBattleRoomToken(code) !== null;
        if (!isKnown) saveLiveBattleRoomToken(code, effect.token);
        if (!isKnown || !selectLiveBattle(getState()).loadingSendCode) fetchRoom();
        return;
      }
      case 'forgetToken':
        return removeLiveBattleRoomToken(code);
      case 'endLine':
        return endLine();
      case 'notify': {
        const title = t(`live_battle.notifications.${effect.about}`);
        return void dispatch(createNotification({ title, error: effect.about === 'host_lost_connection' }));
      }
      case 'refuse':
        dispatch(getBattleRoomDataError({ ...effect.reason, roomCode: code }));
        return navigateReplace('/live');
    }
  }

  function goOffline() {
    endLine();
    if (isGameOn()) change({ loading: true, isLost: true });
  }
  function goOnline() {
    if (!isGameOn()) return;
    const room = getRoom();
    // A member's record is fetched with the first frame.
    if (!isMember(room)) fetchRoom();
    follow(room);
  }
  /** The viewer comes back to the window, or to the phone. */
  function wake() {
    const hasBeenAway = isAway;
    isAway = false;
    if (!hasBeenAway || !isGameOn() || isOffline()) return;
    // This system drops the lines of sleeping pages, and not every page wakes up whole.
    if (IS_MOBILE_DEVICE && DEVICE_INFO.type === 'ios') location.reload();
    else if (!state.loading && !socket?.isOpen()) socket?.connectNow();
  }

  /** Connects, until the returned function is called. */
  function listen() {
    const leaving = new AbortController();
    const listeners = { offline: goOffline, online: goOnline, focus: wake, blur: () => void (isAway = true) };
    for (const [type, listener] of Object.entries(listeners))
      window.addEventListener(type, listener, { signal: leaving.signal });
    return () => {
      leaving.abort();
      endLine();
    };
  }

  const setIncomingData = (data: Partial<LiveBattleIncoming>) => change({ incoming: { ...state.incoming, ...data } });
  return { enter, follow, join, listen, setIncomingData };
}
