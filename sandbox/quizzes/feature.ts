import type { SandboxApp } from '../server/request.ts';

/** Quizzes, and the questions and answers of the community. */
export function mountQuizzes(_app: SandboxApp) {}
