/*
 * Runs one sequence against the stored list of room tokens, in which each step relies on what the
 * earlier ones left there.
 */
import { expect, test } from 'vitest';
import { getLiveBattleRoomToken, removeLiveBattleRoomToken, saveLiveBattleRoomToken } from './liveBattleTokens.ts';
import { getLocalStorageItem, setLocalStorageItem } from './storage.ts';

test('each room has its token, whether its code is a number or a text', () => {
  expect(getLiveBattleRoomToken('123456')).toBeNull();
  saveLiveBattleRoomToken(123456, 'ann');
  saveLiveBattleRoomToken('654321', 'bo');
  expect([getLiveBattleRoomToken('123456'), getLiveBattleRoomToken(654321)]).toEqual(['ann', 'bo']);
  removeLiveBattleRoomToken('123456');
  expect([getLiveBattleRoomToken(123456), getLiveBattleRoomToken('654321')]).toEqual([null, 'bo']);
  removeLiveBattleRoomToken('654321');
  // Removing the last token drops the whole key instead of storing an empty list.
  expect(getLocalStorageItem('LIVE_BATTLE')).toBeNull();
  // JSON that parses but is no array counts as having no tokens.
  setLocalStorageItem('LIVE_BATTLE', '{"not":"a list"}');
  expect(getLiveBattleRoomToken('123456')).toBeNull();
});
