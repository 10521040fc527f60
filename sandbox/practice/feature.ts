import type { SandboxApp } from '../server/request.ts';
import { mountExercises } from './exercises.ts';
import { mountResults } from './results.ts';
import { mountSpeech } from './speech.ts';

/** Exercises on word lists, their results, and how words are spoken. */
export function mountPractice(app: SandboxApp) {
  mountExercises(app);
  mountResults(app);
  mountSpeech(app);
}
