import type { SandboxApp } from '../server/request.ts';

/** Lessons, the tutor chat and study songs. */
export function mountTutoring(_app: SandboxApp) {}
