import type { SandboxApp } from '../server/request.ts';
import { mountCommunity } from './community.ts';
import { mountQuizEditor } from './editor.ts';
import { mountUserQuizzes } from './quizzes.ts';

/** Quizzes, and the questions and answers of the community. */
export function mountQuizzes(app: SandboxApp) {
  mountUserQuizzes(app);
  mountQuizEditor(app);
  mountCommunity(app);
}
