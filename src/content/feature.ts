import type { Feature } from '../core/feature.ts';
import { sentAnswersReducer } from './questions/answers/sentAnswers.ts';
import { exerciseNextReducer } from './questions/reducer.ts';
import { questionWatchers } from './questions/workers.ts';

export const content = {
  slices: { exerciseNextReducer, sentAnswersReducer },
  watchers: questionWatchers,
} satisfies Feature;
