import { parseJsonSafely } from '../text/json.ts';
import { getLocalStorageItem } from './storage.ts';

interface RoomToken {
  code: string | number;
  token: string;
}

/** The token of a guest in a live battle; null for members, and for rooms that this device has not joined. */
export function getLiveBattleRoomToken(code?: string | number): string | null {
  if (!code) return null;
  const stored = parseJsonSafely<RoomToken[]>(getLocalStorageItem('LIVE_BATTLE'));
  return stored?.find((room) => String(room.code) === String(code))?.token ?? null;
}
