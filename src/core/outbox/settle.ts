import { type WorkerTools, within } from '../workers.ts';
import type { Place } from './folders.ts';
import { hasParcels } from './parcels.ts';
import { parcelSettled, selectOutbox } from './reducer.ts';
import { untilUserIsNamed } from './waiting.ts';

/** By then the servers do not fail by chance. */
const longestWaitMs = 20_000;

/**
 * Sends what an earlier page has left of a document, and waits for it: whoever goes on writing from an older state could
 * undo the newer one. What the servers keep failing with must not close the document for good.
 */
export async function settle(place: Place, tools: WorkerTools) {
  const { put, select, take } = tools;
  const { type, subject } = place;
  await untilUserIsNamed(tools);
  if (hasParcels(place)) put({ type, payload: { subject } });
  const wait = async () => {
    while (select(selectOutbox(place, subject)) === 'waiting') await take(parcelSettled);
  };
  await within(longestWaitMs, wait(), undefined);
}
