import type { SandboxApp } from '../server/request.ts';

/** Groups, their members, and what they practise. */
export function mountGroups(_app: SandboxApp) {}
