import type { Feature } from '../core/feature.ts';
import { unsentAnswersReducer } from './answers/unsentAnswers.ts';
import { answerWatchers } from './answers/workers.ts';
import { resultDetailsReducer } from './results/reducer.ts';
import { resultTabReducer } from './results/resultTab/reducer.ts';
import { resultTabWatchers } from './results/resultTab/workers.ts';
import { resultDetailsWatchers } from './results/workers.ts';
import { exerciseReducer } from './run/reducer.ts';
import { runWatchers } from './run/workers.ts';

export const practice = {
  slices: { exerciseReducer, unsentAnswersReducer, resultDetailsReducer, resultTabReducer },
  watchers: [...runWatchers, ...answerWatchers, ...resultDetailsWatchers, ...resultTabWatchers],
} satisfies Feature;
