import type { SandboxApp } from '../server/request.ts';
import { mountSongs } from './songs.ts';

/** Lessons, the tutor chat and study songs. */
export function mountTutoring(app: SandboxApp) {
  mountSongs(app);
}
