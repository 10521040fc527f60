import { getLocalStorageItem } from '../session/storage.ts';

interface ExperimentEntry {
  name: string;
  /** The pages on which the experiment starts. */
  source: readonly string[];
}
/** The experiments that run at present. */
export const EXPERIMENT_REGISTRY: readonly ExperimentEntry[] = [];

export const experimentKey = (name: string) => `X-Experiment-${name}`;

/** The variations chosen for this browser, as headers. */
export const getExperimentHeaders = () =>
  Object.fromEntries(
    EXPERIMENT_REGISTRY.map(({ name }) => [experimentKey(name), getLocalStorageItem(experimentKey(name))]),
  );
