import { canPractiseWith, hasConfigChanged } from '../engine/configurationChanges.ts';
import { hasProgress, type PracticeEngine } from '../engine/practiceEngine.ts';
import type { AllConfiguration } from '../records.ts';

const learnSteps = ['learn_flash_cards', 'learn_multiple_choice', 'learn_hints', 'learn_test'] as const;

/** What can be done with settings that are being edited. */
export function judgeSettings(engine: PracticeEngine, edited: AllConfiguration) {
  const saved = engine.config.getAllConfiguration();
  const differs = (key: keyof AllConfiguration) => Boolean(edited[key]) !== Boolean(saved[key]);
  const hasTooFewSteps = !canPractiseWith(engine, edited);
  return {
    hasTooFewSteps,
    /** They contain a change, and can be practised with. */
    canApply: hasConfigChanged(edited, saved) && !hasTooFewSteps,
    /** The run has to start again with them. */
    needRestart: (hasProgress(engine) && differs('mixed')) || learnSteps.some(differs),
  };
}
