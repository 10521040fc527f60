/*
 * Sends changed settings to the server, together with the practice order that goes with them. The
 * order from the action is signed first. If the exercise turns out to be behind, a run is loaded
 * and a new order is built from it. Whichever order results is sealed, posted and then noted as
 * the server's.
 */
import { afterParcels } from '../../core/outbox/outbox.ts';
import type { WorkerTools } from '../../core/workers.ts';
import { catchUp, type saveSettingsRequest, sendKeptAnswers } from '../actions.ts';
import {
  type ExerciseId,
  hasKeptAnswers,
  isBehind,
  isSilent,
  keepOrder,
  noteServerOrder,
  seal,
  sign,
  signShownOrder,
} from '../answers/orders.ts';
import { loadRun } from '../answers/wordAnswers.ts';
import { saveSettings } from '../engine/configurationChanges.ts';
import type { AllConfiguration } from '../records.ts';
import { createEngine } from '../run/runData.ts';

/** Settings bring a new order, which must not undo what was answered elsewhere. */
export async function saveToServers(
  { data: { allConfiguration, exerciseId, word_queue } }: ReturnType<typeof saveSettingsRequest>['payload'],
  tools: WorkerTools,
) {
  // Taken before any waiting, so that the seal carries the moment of saving even when the order is
  // rebuilt later.
  const savedAt = Date.now();
  const order = signShownOrder(exerciseId, word_queue, savedAt);
  if (hasKeptAnswers(exerciseId)) keepOrder(exerciseId, order);
  await afterParcels({ type: sendKeptAnswers.type, subject: exerciseId }, tools, async (limited) => {
    if (isSilent(exerciseId)) await loadRun(exerciseId, limited);
    const fitting = isBehind(exerciseId, order.history)
      ? await fitServerOrder(exerciseId, allConfiguration, limited)
      : order;
    const changes = { configuration: allConfiguration, word_queue: seal(exerciseId, fitting, savedAt) };
    await limited.apiRequest(`exercises/${exerciseId}/save_configuration`, 'POST', changes);
    // Reached only when the request has succeeded. It notes the sealed order that was sent, which
    // may differ from `order`.
    noteServerOrder(exerciseId, changes.word_queue);
  });
  if (isBehind(exerciseId)) tools.put(catchUp({ id: exerciseId }));
}

/** The settings are for what is left to ask after the answers from elsewhere. */
async function fitServerOrder(exerciseId: ExerciseId, configuration: AllConfiguration, tools: WorkerTools) {
  const run = await loadRun(exerciseId, tools);
  const { word_queue } = saveSettings(createEngine(run), configuration);
  // The history of the loaded run stands after the spread, so it replaces one that came with the
  // rebuilt order.
  return sign({ ...word_queue, history: run.word_queue?.history }, Date.now());
}
