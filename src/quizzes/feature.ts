import type { Feature } from '../core/feature.ts';
import { manageQuizModalReducer } from './details/reducer.ts';
import { quizDetailsWatchers } from './details/workers.ts';
import { richTextDialogs } from './richText/dialogs/reducers.ts';

export const quizzes = {
  slices: { manageQuizModalReducer, ...richTextDialogs },
  watchers: quizDetailsWatchers,
} satisfies Feature;
