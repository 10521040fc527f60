/*
 * Puts the routes of all tutoring parts on the app that it is given. The parts are mounted one
 * after the other, and their results are not used.
 */
import type { SandboxApp } from '../server/request.ts';
import { mountChat } from './chat.ts';
import { mountLessonRequests } from './lessonRequests.ts';
import { mountLessonRooms } from './lessonRoom.ts';
import { mountLessons } from './lessons.ts';
import { mountSongs } from './songs.ts';
import { mountSupportChat } from './supportChat.ts';

/** Lessons, the tutor chat and study songs. */
export function mountTutoring(app: SandboxApp) {
  mountLessons(app);
  mountLessonRequests(app);
  mountLessonRooms(app);
  mountChat(app);
  mountSupportChat(app);
  mountSongs(app);
}
