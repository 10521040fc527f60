import type { RoomEvent } from './videoRoom.ts';

/** Whoever is removed by the end of the meeting hears of both within this time, in either order. */
const reasonAfterMs = 500;

interface Listeners {
  joined: () => void;
  /** `removed`: while the meeting went on. */
  left: (visit: { removed: boolean; time_in_call: number }) => void;
}

/** Follows the events of one visit to a room: `join` ──▶ `leave` ──500 ms──▶ left. */
export function followVisit({ joined, left }: Listeners) {
  let joinedAt: number | undefined;
  let hasMeetingEnded = false;
  return (event: RoomEvent) => {
    if (event.type === 'join') {
      joinedAt = Date.now();
      joined();
    }
    if (event.type === 'meeting_end') hasMeetingEnded = true;
    if (event.type !== 'leave') return;
    const isRemoved = event.detail.removed === true;
    const time_in_call = joinedAt === undefined ? 0 : Math.floor((Date.now() - joinedAt) / 1000);
    setTimeout(() => left({ removed: isRemoved && !hasMeetingEnded, time_in_call }), reasonAfterMs);
  };
}
