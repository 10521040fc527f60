import { history } from '../../core/addresses/history.ts';
import type { WorkerTools } from '../../core/workers.ts';
import { getMadeLists } from '../dashboard/actions.ts';

/** Whoever has gone on while a copy was being made may be looking for it under "Created". */
export function renewMadeLists({ put }: WorkerTools) {
  const [tab, id] = /^\/[^/]+\/learn(?:\/subjects\/(\d+)\/[^/]+)?\/created\/?$/i.exec(history.location.pathname) ?? [];
  if (tab) put(getMadeLists(id ? { subject_id: Number(id) } : undefined));
}
