import type { SandboxApp } from '../server/request.ts';

/** Subjects, books with their chapters, topics and exams. */
export function mountContent(_app: SandboxApp) {}
