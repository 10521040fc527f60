/*
 * Plays users who share one device, and checks whose unsent work is still there after sessions
 * end, a month passes or a new release starts. Work is written through the parcel functions, and
 * the storage keys are then read directly, so that leftovers which no user would be shown are
 * noticed as well.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { setKnownUserId } from '../session/knownUser.ts';
import { announceSignIn, forgetUser } from '../session/session.ts';
import { getLocalStorageItem, listLocalStorageKeys, setLocalStorageItem } from '../session/storage.ts';
import { listSubjects, removeOldParcels } from './folders.ts';
import { takeOverFormerAnswers } from './formerAnswers.ts';
import { addParcel, listParcels, readNote, removeParcel, writeNote } from './parcels.ts';

const essay = { type: 'SEND_ESSAYS', subject: 7 };
const ann = 1;
const bo = 2;
const signIn = (id: number) => {
  announceSignIn();
  setKnownUserId(id);
};
beforeEach(() => {
  vi.stubGlobal('document', { cookie: '' });
  vi.stubGlobal('location', { protocol: 'https:' });
});

test.each<[what: string, leave: () => void, next: number, found: number]>([
  ['the server has ended the session', () => forgetUser(true), ann, 1],
  ['the same, and somebody else signs in', () => forgetUser(true), bo, 0],
  ['they have signed out', () => forgetUser(), ann, 0],
  [
    'they have signed out in another tab, and this one hears it from the server',
    () => {
      // The mark of the other tab outweighs the `true` below: the parcel goes, as after signing
      // out here.
      setLocalStorageItem('signedOut', true);
      forgetUser(true);
    },
    ann,
    0,
  ],
])('what somebody has written is there again only for them: %s', (_what, leave, next, found) => {
  signIn(ann);
  addParcel(essay, 'Once upon a time');
  leave();
  signIn(next);
  expect(listSubjects().length).toBe(found);
  // Brings the first user back to sign out for good, since a parcel kept from somebody else must
  // still go with its owner.
  signIn(ann);
  forgetUser();
  expect(listLocalStorageKeys('outbox/')).toEqual([]);
});

test('a note goes with the last parcel, and both after a month without their user', () => {
  signIn(ann);
  const parcels = [addParcel(essay, 'one'), addParcel(essay, 'two')];
  writeNote(essay, { id: 5 });
  for (const parcel of parcels) {
    // Read before each removal: with one of two parcels gone, the note must still be there.
    expect(readNote(essay)).toEqual({ id: 5 });
    removeParcel(essay, parcel);
  }
  expect(readNote(essay)).toBeUndefined();

  addParcel(essay, 'three');
  writeNote(essay, { id: 5 });
  // One day on either side of the limit of 30 days.
  const [before, after] = [29, 31].map((days) => Date.now() + days * 86_400_000);
  // Even after 31 days the parcel stays, because its own user is signed in and can still send it.
  removeOldParcels(after);
  expect(listParcels(essay)).toHaveLength(1);
  signIn(bo);
  removeOldParcels(before);
  // The parcel and its note.
  expect(listLocalStorageKeys('outbox/')).toHaveLength(2);
  // The parcel goes by its age. The note has no time in its key, and goes because its folder is
  // then empty.
  removeOldParcels(after);
  expect(listLocalStorageKeys('outbox/')).toEqual([]);
});

test('answers that the release before has left are taken over', () => {
  signIn(ann);
  const answer = { word_id: 3 };
  setLocalStorageItem('unsentAnswers/1/40/1700', JSON.stringify({ answered_at: 1700, answer, sentAt: 5 }));
  setLocalStorageItem('unsentAnswers/1/40/order', '{"answer_count":2}');
  // Only a mark, so it must not turn up as a subject of its own.
  setLocalStorageItem('unsentAnswers/1/questions/8/301', 1700);
  takeOverFormerAnswers(listLocalStorageKeys('unsentAnswers/'));
  expect(listSubjects()).toEqual([{ type: 'SEND_KEPT_ANSWERS', subject: '40' }]);
  // The subject is a number here and the text "40" above. Both give the same key.
  const place = { type: 'SEND_KEPT_ANSWERS', subject: 40 };
  expect(listParcels(place)).toMatchObject([{ givenAt: 1700, content: answer, sentAt: 5 }]);
  expect([readNote(place), getLocalStorageItem('unsentAnswers/1/40/order')]).toEqual([{ answer_count: 2 }, null]);
});
