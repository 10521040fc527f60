import { parseJsonSafely } from '../text/json.ts';
import { getLocalStorageItem, removeLocalStorageItem, setLocalStorageItem } from './storage.ts';

type Code = string | number;
interface RoomToken {
  code: Code;
  token: string;
}
const storageKey = 'LIVE_BATTLE';

/** The token of a guest in a live battle; null for members, and for rooms that this device has not joined. */
export function getLiveBattleRoomToken(code?: Code): string | null {
  if (!code) return null;
  return readTokens().find((room) => String(room.code) === String(code))?.token ?? null;
}

export const saveLiveBattleRoomToken = (code: Code, token: string) =>
  setLocalStorageItem(storageKey, JSON.stringify([...readTokens(), { code, token }]));

export function removeLiveBattleRoomToken(code: Code) {
  const others = readTokens().filter((room) => String(room.code) !== String(code));
  if (others.length) setLocalStorageItem(storageKey, JSON.stringify(others));
  else removeLocalStorageItem(storageKey);
}

function readTokens(): RoomToken[] {
  const stored = parseJsonSafely<RoomToken[]>(getLocalStorageItem(storageKey));
  return Array.isArray(stored) ? stored : [];
}
