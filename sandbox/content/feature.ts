import type { SandboxApp } from '../server/request.ts';
import { mountExercises } from './exercises.ts';

/** Subjects, books with their chapters, topics and exams. */
export function mountContent(app: SandboxApp) {
  mountExercises(app);
}
