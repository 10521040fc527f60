import type { Feature } from '../core/feature.ts';
import { answerWatchers } from './run/answerWorkers.ts';
import { exerciseReducer } from './run/reducer.ts';
import { unsentAnswersReducer } from './run/unsentAnswers.ts';
import { runWatchers } from './run/workers.ts';

export const practice = {
  slices: { exerciseReducer, unsentAnswersReducer },
  watchers: [...runWatchers, ...answerWatchers],
} satisfies Feature;
