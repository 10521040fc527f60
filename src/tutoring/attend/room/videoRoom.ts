import { loadScript } from '../../../core/requests/loadScript.ts';
import { IS_SANDBOX } from '../../../core/settings.ts';

/* The rooms of the service for video meetings, as far as they are used. Its element loads with the first room. */

/** What happens in a room; each event of the element carries its details. */
export interface RoomEvents {
  join: unknown;
  /** `removed`: somebody else has ended the user's visit. */
  leave: { removed?: boolean };
  connection_status_change: { status?: string };
  camera_toggle: { enabled?: boolean };
  ready: unknown;
  screenshare_toggle: { enabled?: boolean };
  knock: unknown;
  meeting_end: unknown;
}
export type RoomEvent = { [Type in keyof RoomEvents]: { type: Type; detail: RoomEvents[Type] } }[keyof RoomEvents];

const eventTypes: (keyof RoomEvents)[] = [
  'join',
  'leave',
  'connection_status_change',
  'camera_toggle',
  'ready',
  'screenshare_toggle',
  'knock',
  'meeting_end',
];

/** Puts a room into an element until `leaving`. */
export async function openRoom(
  place: HTMLElement,
  { address, displayName }: { address: string; displayName: string },
  report: (event: RoomEvent) => void,
  leaving: AbortSignal,
) {
  await (IS_SANDBOX ? loadScript('/sandbox/video-room.js') : import('@whereby.com/browser-sdk/embed'));
  if (leaving.aborted) return;
  const room = document.createElement('whereby-embed');
  room.className = 'video-tool';
  room.setAttribute('room', address);
  room.setAttribute('displayName', displayName);
  for (const type of eventTypes)
    room.addEventListener(type, (event) => report({ type, detail: (event as CustomEvent).detail ?? {} } as RoomEvent), {
      signal: leaving,
    });
  place.append(room);
  leaving.addEventListener('abort', () => room.remove());
}
