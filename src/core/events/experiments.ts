import { handleError } from '../failures/errors.ts';
import { apiRequest } from '../requests/api.ts';
import { getLocalStorageItem, removeLocalStorageItem, setLocalStorageItem } from '../session/storage.ts';
import { dispatch } from '../storeAccess.ts';
import { EVENT_NAMES, sendEventRequest } from './events.ts';
import { EXPERIMENT_REGISTRY, experimentKey } from './experimentHeaders.ts';

interface ExperimentDefinition {
  name: string;
  /** One weight for each variation, in their order. */
  random_variation_weights: number[];
}

/**
 * Chooses this browser's variation of each experiment of a page. The page waits for it, because its own request sends
 * the variations along.
 */
export async function runPageExperiments(page: string, registry = EXPERIMENT_REGISTRY) {
  const due = registry.filter(({ name, source }) => source.includes(page) && !isDrawn(name));
  for (const { name } of due)
    try {
      const { data } = await apiRequest<{ experiment?: ExperimentDefinition }>(`public/experiments/${name}`);
      if (data?.experiment) assignExperimentVariation(data.experiment);
    } catch (failure) {
      clearExperimentVariation(name);
      dispatch(handleError(failure, 'ignore'));
    }
}

/** Chooses a variation by chance, once for each experiment and browser. */
export function assignExperimentVariation({ name, random_variation_weights }: ExperimentDefinition) {
  if (!name || isDrawn(name)) return;
  const variation = drawVariation(random_variation_weights, Math.random());
  dispatch(
    sendEventRequest({ event_name: EVENT_NAMES.EXPERIMENT_VARIATION_ASSIGNED, experiment_name: name, variation }),
  );
  setLocalStorageItem(experimentKey(name), variation);
}

export function clearExperimentVariation(name: string) {
  if (name) removeLocalStorageItem(experimentKey(name));
}

/** An index, chosen by weight: `fraction` is the random number, from 0 to below 1. */
export function drawVariation(weights: number[], fraction: number) {
  const total = weights.reduce((sum, weight) => sum + weight, 0);
  const drawn = Math.floor(fraction * total);
  let passed = 0;
  const index = weights.findIndex((weight) => (passed += weight) > drawn);
  return Math.max(index, 0);
}

const isDrawn = (name: string) => getLocalStorageItem(experimentKey(name)) !== null;
