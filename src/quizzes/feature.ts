import type { Feature } from '../core/feature.ts';
import * as details from './details/actions.ts';
import { manageQuizModalReducer } from './details/reducer.ts';
import * as richText from './richText/dialogs/actions.ts';
import { richTextDialogs } from './richText/dialogs/reducers.ts';

export const quizzes = {
  slices: { manageQuizModalReducer, ...richTextDialogs },
  workers: [
    { actions: details, load: () => import('./details/workers.ts') },
    { actions: richText, load: () => import('./richText/dialogs/workers.ts') },
  ],
} satisfies Feature;
