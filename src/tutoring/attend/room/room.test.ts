/*
 * Checks how the events of a visit become a reason and a duration, and which message is logged for
 * an event. The fake timers move Date.now along with setTimeout, so the seconds in the call and
 * the 500 ms wait are both stepped by hand.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { describeEvent } from './describeEvent.ts';
import { followVisit } from './followVisit.ts';
import type { RoomEvent } from './videoRoom.ts';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const leave = (removed?: boolean): RoomEvent => ({ type: 'leave', detail: { removed } });
const join: RoomEvent = { type: 'join', detail: {} };
const meetingEnd: RoomEvent = { type: 'meeting_end', detail: {} };

// A number moves the clock by so many milliseconds, and an event goes to `follow`. 61,900 ms give
// 61 seconds, since they are rounded down; a second join starts the count anew, so 2 and not 11.
test.each<[what: string, steps: (RoomEvent | number)[], removed: boolean, seconds: number]>([
  ['removed while the meeting goes on', [join, 61_900, leave(true)], true, 61],
  ['removed, since the meeting has ended', [join, 3000, meetingEnd, leave(true)], false, 3],
  ['removed a moment before the news that it has ended', [join, 3000, leave(true), 300, meetingEnd], false, 3],
  ['leaves, joins anew, leaves', [join, 9000, join, 2000, leave()], false, 2],
  ['never came in', [leave(false)], false, 0],
])('%s', (_what, steps, removed, time_in_call) => {
  const left = vi.fn();
  const follow = followVisit({ joined: () => {}, left });
  for (const step of steps) typeof step === 'number' ? vi.advanceTimersByTime(step) : follow(step);
  // In the third row 300 of the 500 ms have passed here, so even there nothing may have been told.
  expect(left).not.toHaveBeenCalled();
  vi.advanceTimersByTime(500);
  expect(left).toHaveBeenCalledExactlyOnceWith({ removed, time_in_call });
});

// An empty status falls back to the log type.
test.each<[RoomEvent, string | undefined]>([
  [join, 'live_class_call_joined'],
  [{ type: 'connection_status_change', detail: { status: 'reconnecting' } }, 'reconnecting'],
  [{ type: 'connection_status_change', detail: { status: '' } }, 'live_class_connection_status_change'],
  [{ type: 'camera_toggle', detail: {} }, 'camera_enabled: false'],
  [{ type: 'screenshare_toggle', detail: { enabled: true } }, 'screenshare_enabled: true'],
  [meetingEnd, undefined],
])('%o is kept as "%s"', (event, message) => {
  expect(describeEvent(event)?.message).toBe(message);
});
