/*
 * Joins the watchers of runs and of answers into one array.
 */
import { answerWatchers } from './answers/workers.ts';
import { runWatchers } from './run/workers.ts';

export const practiceWatchers = [...runWatchers, ...answerWatchers];
