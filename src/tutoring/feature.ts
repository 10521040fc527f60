/*
 * Gathers the tutoring area's Redux slices and its workers into one object. Each worker entry
 * pairs a set of actions with a dynamic import, so a bundler can split the worker code from this
 * module while the actions and reducers come with it at once.
 */
import type { Feature } from '../core/feature.ts';
import { aiTutorAnalytics } from './actions.ts';
import * as attend from './attend/actions.ts';
import { lessonReducer } from './attend/reducer.ts';
import * as chat from './chat/actions.ts';
import { aiChatReducer } from './chat/reducer.ts';
import * as lessonDetails from './lessons/details/actions.ts';
import { lessonDetailsReducer, tutoringSharedReducer } from './lessons/details/reducer.ts';
import * as lessonOverview from './lessons/overview/actions.ts';
import { lessonOverviewReducer } from './lessons/overview/reducer.ts';
import * as lessonRequest from './lessons/request/actions.ts';
import { lessonRequestModalReducer } from './lessons/request/reducer.ts';
import * as songs from './songs/actions.ts';
import { studySongModalReducer, studySongReducer } from './songs/reducer.ts';

/**
 * The slice names are also state keys: selectLessonDetails reads state.lessonDetailsReducer, so
 * renaming an import here would break it. The satisfies check compares the shape with Feature yet
 * keeps the narrower type.
 */
export const tutoring = {
  slices: {
    lessonOverviewReducer,
    lessonDetailsReducer,
    tutoringSharedReducer,
    lessonRequestModalReducer,
    lessonReducer,
    aiChatReducer,
    studySongReducer,
    studySongModalReducer,
  },
  workers: [
    { actions: lessonOverview, load: () => import('./lessons/overview/workers.ts') },
    { actions: lessonDetails, load: () => import('./lessons/details/workers.ts') },
    { actions: lessonRequest, load: () => import('./lessons/request/workers.ts') },
    { actions: attend, load: () => import('./attend/workers.ts') },
    { actions: songs, load: () => import('./songs/workers.ts') },
    { actions: { ...chat, aiTutorAnalytics }, load: () => import('./chat/workers.ts') },
  ],
} satisfies Feature;
