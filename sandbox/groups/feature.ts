import type { SandboxApp } from '../server/request.ts';
import { mountGroupsOverview } from './groups.ts';
import { mountMembers } from './members.ts';
import { mountGroupItems } from './results.ts';

/** Groups, their members, and what they practise. */
export function mountGroups(app: SandboxApp) {
  mountGroupsOverview(app);
  mountMembers(app);
  mountGroupItems(app);
}
