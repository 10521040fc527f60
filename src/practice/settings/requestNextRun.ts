import { restartExercise, saveSettingsRequest } from '../actions.ts';
import type { NextRun } from '../engine/configurationChanges.ts';

/** The action that sends new settings to the server, with the order that fits them. */
export const requestNextRun = ({ request, configuration, word_queue }: NextRun, exerciseId: number | string | null) =>
  request === 'restart'
    ? restartExercise({ configuration, word_queue })
    : saveSettingsRequest({ allConfiguration: configuration, exerciseId: exerciseId ?? '', word_queue });
