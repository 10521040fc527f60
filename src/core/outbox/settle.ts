import type { WorkerTools } from '../workers.ts';
import type { Place } from './folders.ts';
import { hasParcels } from './parcels.ts';
import { parcelSettled, selectOutbox } from './reducer.ts';
import { untilUserIsNamed } from './waiting.ts';

/**
 * Sends what an earlier page has left of a document, and waits as long as it takes: whoever goes on writing from an
 * older state would undo the newer one.
 */
export async function settle(place: Place, tools: WorkerTools) {
  const { put, select, take } = tools;
  const { type, subject } = place;
  await untilUserIsNamed(tools);
  if (hasParcels(place)) put({ type, payload: { subject } });
  while (select(selectOutbox(place, subject)) === 'waiting') await take(parcelSettled);
}
