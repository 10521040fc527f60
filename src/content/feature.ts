/*
 * Gathers the state and the background work of the content pages into one object for the core.
 * Reducers and actions are imported directly, so they are there as soon as this module is. The
 * workers sit behind `import()` and load only when their `load` function is called. A direct
 * import of a workers module here would undo that split.
 */
import type { Feature } from '../core/feature.ts';
import * as books from './books/actions.ts';
import { bookDetailsReducer } from './books/reducer.ts';
import * as chapters from './chapters/actions.ts';
import { chapterDetailsReducer } from './chapters/reducer.ts';
import * as exams from './exams/actions.ts';
import { examDetailsReducer } from './exams/reducer.ts';
import * as methods from './methods/actions.ts';
import { methodReducer } from './methods/reducer.ts';
import * as questions from './questions/actions.ts';
import { exerciseNextReducer } from './questions/reducer.ts';
import * as results from './results/actions.ts';
import { testResultsReducer } from './results/reducer.ts';
import * as resultTab from './resultTab/actions.ts';
import { resultTabReducer } from './resultTab/reducer.ts';
import * as selectBook from './selectBook/actions.ts';
import { selectBookReducer } from './selectBook/reducer.ts';
import * as subjectOptions from './subjectOptions/actions.ts';
import * as subjects from './subjects/actions.ts';
import { subjectDetailsReducer } from './subjects/reducer.ts';
import * as topics from './topics/actions.ts';
import * as learningPath from './topics/learningPath/actions.ts';
import { learningPathReducer } from './topics/learningPath/reducer.ts';
import { topicDetailsReducer } from './topics/reducer.ts';

/**
 * The reducers' names serve as keys, and selectors read the state by them: `selectExam` expects
 * `examDetailsReducer`, and `selectMethod` expects `methodReducer`. A reducer that is renamed
 * needs the same change there. Each entry in `workers` pairs the actions of a part with the module
 * that handles them, so the two must belong together. `subjectOptions` has workers but no slice.
 * `satisfies` checks the shape and still keeps the exact keys for the types.
 */
export const content = {
  slices: {
    exerciseNextReducer,
    chapterDetailsReducer,
    topicDetailsReducer,
    learningPathReducer,
    testResultsReducer,
    resultTabReducer,
    examDetailsReducer,
    subjectDetailsReducer,
    methodReducer,
    bookDetailsReducer,
    selectBookReducer,
  },
  workers: [
    { actions: questions, load: () => import('./questions/workers.ts') },
    { actions: chapters, load: () => import('./chapters/workers.ts') },
    { actions: exams, load: () => import('./exams/workers.ts') },
    { actions: results, load: () => import('./results/workers.ts') },
    { actions: resultTab, load: () => import('./resultTab/workers.ts') },
    { actions: learningPath, load: () => import('./topics/learningPath/workers.ts') },
    { actions: subjects, load: () => import('./subjects/workers.ts') },
    { actions: methods, load: () => import('./methods/workers.ts') },
    { actions: books, load: () => import('./books/workers.ts') },
    { actions: selectBook, load: () => import('./selectBook/workers.ts') },
    { actions: subjectOptions, load: () => import('./subjectOptions/workers.ts') },
    { actions: topics, load: () => import('./topics/workers.ts') },
  ],
} satisfies Feature;
