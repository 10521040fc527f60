/*
 * Declares what the quiz pages add to the app: reducers for the store, and workers that are each
 * paired with the actions they belong to. The reducers are imported directly and so exist from the
 * start, while each `load` fetches its workers only when it is called.
 */
import type { Feature } from '../core/feature.ts';
import * as community from './community/actions.ts';
import * as answering from './community/answering/actions.ts';
import { answerModalReducer } from './community/answering/reducer.ts';
import * as asking from './community/asking/actions.ts';
import { questionModalReducer } from './community/asking/reducer.ts';
import { qaReducer } from './community/reducer.ts';
import * as reporting from './community/reporting/actions.ts';
import { reportModalReducer } from './community/reporting/reducer.ts';
import * as details from './details/actions.ts';
import { manageQuizModalReducer, quizDetailsReducer } from './details/reducer.ts';
import * as editor from './editor/actions.ts';
import { quizEditorReducer } from './editor/reducer.ts';
import * as richText from './richText/dialogs/actions.ts';
import { richTextDialogs } from './richText/dialogs/reducers.ts';

/**
 * The slice names are also the keys in the state: `selectQuizEditor` reads
 * `state.quizEditorReducer`, so renaming one here breaks its selectors. `satisfies` checks the
 * shape and still keeps the exact keys in the type.
 */
export const quizzes = {
  slices: {
    manageQuizModalReducer,
    quizDetailsReducer,
    quizEditorReducer,
    ...richTextDialogs,
    qaReducer,
    questionModalReducer,
    answerModalReducer,
    reportModalReducer,
  },
  workers: [
    { actions: details, load: () => import('./details/workers.ts') },
    { actions: editor, load: () => import('./editor/workers.ts') },
    { actions: richText, load: () => import('./richText/dialogs/workers.ts') },
    { actions: community, load: () => import('./community/workers.ts') },
    { actions: asking, load: () => import('./community/asking/workers.ts') },
    { actions: answering, load: () => import('./community/answering/workers.ts') },
    { actions: reporting, load: () => import('./community/reporting/workers.ts') },
  ],
} satisfies Feature;
