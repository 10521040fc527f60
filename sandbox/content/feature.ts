import type { SandboxApp } from '../server/request.ts';
import { mountBooks } from './books.ts';
import { mountChapters } from './chapters.ts';
import { mountExams } from './exams.ts';
import { mountExercises } from './exercises.ts';
import { mountLearningPaths } from './learningPaths.ts';
import { mountResults } from './results.ts';
import { mountSubjects } from './subjects.ts';
import { mountTopics } from './topics.ts';

/** Subjects, books with their chapters, topics and exams, and the exercises with their questions. */
export function mountContent(app: SandboxApp) {
  mountSubjects(app);
  mountBooks(app);
  mountChapters(app);
  mountTopics(app);
  mountLearningPaths(app);
  mountExams(app);
  mountExercises(app);
  mountResults(app);
}
