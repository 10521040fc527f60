import type { Feature } from '../core/feature.ts';
import * as details from './details/actions.ts';
import { manageQuizModalReducer, quizDetailsReducer } from './details/reducer.ts';
import * as editor from './editor/actions.ts';
import { quizEditorReducer } from './editor/reducer.ts';
import * as richText from './richText/dialogs/actions.ts';
import { richTextDialogs } from './richText/dialogs/reducers.ts';

export const quizzes = {
  slices: { manageQuizModalReducer, quizDetailsReducer, quizEditorReducer, ...richTextDialogs },
  workers: [
    { actions: details, load: () => import('./details/workers.ts') },
    { actions: editor, load: () => import('./editor/workers.ts') },
    { actions: richText, load: () => import('./richText/dialogs/workers.ts') },
  ],
} satisfies Feature;
