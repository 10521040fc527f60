export interface ExperimentEntry {
  name: string;
  /** The pages on which the experiment starts. */
  source: readonly string[];
}
/** The experiments that run at present. */
export const EXPERIMENT_REGISTRY: readonly ExperimentEntry[] = [];

export const experimentKey = (name: string) => `X-Experiment-${name}`;

/** The variations drawn for this browser, as headers. */
export function getExperimentHeaders(): Record<string, string> {
  const drawn = Object.keys(localStorage).filter(
    (key) => key.includes('X-Experiment') && EXPERIMENT_REGISTRY.some(({ name }) => key.includes(name)),
  );
  return Object.fromEntries(drawn.map((key) => [key, localStorage.getItem(key) ?? '']));
}
