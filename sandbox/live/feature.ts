import type { SandboxApp } from '../server/request.ts';

/** Live battles. */
export function mountLive(_app: SandboxApp) {}
