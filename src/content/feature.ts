import type { Feature } from '../core/feature.ts';
import * as questions from './questions/actions.ts';
import { sentAnswersReducer } from './questions/answers/sentAnswers.ts';
import { exerciseNextReducer } from './questions/reducer.ts';

export const content = {
  slices: { exerciseNextReducer, sentAnswersReducer },
  workers: [{ actions: questions, load: () => import('./questions/workers.ts') }],
} satisfies Feature;
