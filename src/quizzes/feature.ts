import type { Feature } from '../core/feature.ts';
import { manageQuizModalReducer } from './details/reducer.ts';
import { quizDetailsWatchers } from './details/workers.ts';

export const quizzes = { slices: { manageQuizModalReducer }, watchers: quizDetailsWatchers } satisfies Feature;
