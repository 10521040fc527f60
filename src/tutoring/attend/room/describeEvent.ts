import { LIVE_CLASS_EVENTS, type ScheduledLessonLog } from '../records.ts';
import type { RoomEvent } from './videoRoom.ts';

const events = LIVE_CLASS_EVENTS;

/** An event of the room as the servers keep it. The end of the meeting is not kept, and a leave waits for its reason. */
export function describeEvent(event: RoomEvent): Pick<ScheduledLessonLog, 'log_type' | 'message'> | undefined {
  const plain = (log_type: ScheduledLessonLog['log_type'], message?: string) => ({
    log_type,
    message: message || log_type,
  });
  switch (event.type) {
    case 'join':
      return plain(events.LIVE_CLASS_CALL_JOINED);
    case 'ready':
      return plain(events.LIVE_CLASS_READY);
    case 'knock':
      return plain(events.LIVE_CLASS_KNOCK);
    case 'connection_status_change':
      return plain(events.LIVE_CLASS_CONNECTION_STATUS_CHANGE, event.detail.status);
    case 'camera_toggle':
      return plain(events.LIVE_CLASS_CAMERA_TOGGLE, `camera_enabled: ${event.detail.enabled === true}`);
    case 'screenshare_toggle':
      return plain(events.LIVE_CLASS_SCREENSHARE_TOGGLE, `screenshare_enabled: ${event.detail.enabled === true}`);
    case 'leave':
    case 'meeting_end':
      return undefined;
  }
}
