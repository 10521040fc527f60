/*
 * Runs the real reducers and workers in a store and decides by hand when each request is answered,
 * so that replies can arrive late, in the wrong order or as failures. Each test opens a store,
 * dispatches actions, which leave their fetches waiting in the shared `open` map, and then
 * releases them by address. The map and the stubbed globals outlive a store, so they are cleared
 * after each test.
 */
import { configureStore } from '@reduxjs/toolkit';
import { afterEach, expect, test, vi } from 'vitest';
import { createWorkerMiddleware } from '../../core/workerMiddleware.ts';
import { toggleLessonRequestModal } from '../actions.ts';
import { getLesson, setShowSuccessFeedback } from '../attend/actions.ts';
import { lessonReducer } from '../attend/reducer.ts';
import { lessonWatchers } from '../attend/workers.ts';
import { getLessonOverview } from './overview/actions.ts';
import { lessonOverviewReducer } from './overview/reducer.ts';
import { lessonOverviewWatchers } from './overview/workers.ts';
import { addLessonRequest, changeLessonRequest, clearInitialState, getAvailableLesson } from './request/actions.ts';
import { lessonRequestModalReducer, nameRequest } from './request/reducer.ts';
import { lessonRequestWatchers } from './request/workers.ts';

/** The requests without an answer, by what they ask. */
const open = new Map<string, (answer: Response) => void>();
/**
 * A timer fires only after the promise callbacks that are already queued, so the workers get as
 * far as they can before the test goes on.
 */
const settle = () => new Promise((done) => setTimeout(done));
/**
 * The first wait lets the worker reach its fetch, so that the request is in the map; the second
 * lets the reply pass through the worker into the store. A request that is not in the map is
 * passed over silently, so a mistyped address shows only in the expectations that follow.
 */
async function answer(request: string, body: object, status = 200) {
  await settle();
  open.get(request)?.(Response.json(body, { status }));
  await settle();
}
afterEach(() => {
  vi.unstubAllGlobals();
  open.clear();
});

function openStore() {
  vi.stubGlobal('document', { cookie: '' });
  vi.stubGlobal('fetch', (address: string) => {
    // The key is what follows `tutoring/`, query included: an address that ends in
    // `tutoring/lessons?chapter_id=1` is kept as `lessons?chapter_id=1`. Asking the same again
    // replaces the earlier entry.
    const request = address.split('tutoring/')[1] ?? '';
    return new Promise<Response>((resolve) => open.set(request, resolve));
  });
  const watchers = [...lessonOverviewWatchers, ...lessonRequestWatchers, ...lessonWatchers];
  return configureStore({
    reducer: { lessonOverviewReducer, lessonRequestModalReducer, lessonReducer },
    middleware: (defaults) => defaults({ serializableCheck: false }).concat(createWorkerMiddleware(watchers)),
  });
}
const lessons = (...ids: number[]) => ({ results: ids.map((id) => ({ id, title: `${id}` })), total_count: 9 });

test('further lessons come after those that are there, but not after those of other filters', async () => {
  const { dispatch, getState } = openStore();
  const shown = () => getState().lessonOverviewReducer.data.results.map(({ id }) => id);
  dispatch(getLessonOverview({ grade_number: 3 }));
  await answer('public/lessons?grade_number=3', lessons(1, 2));
  dispatch(getLessonOverview({ grade_number: 3, offset: 2 }));
  // A request with an offset sets `loadingMore` instead, so the lessons on the page are not
  // replaced by a skeleton.
  expect(getState().lessonOverviewReducer.loading).toBe(false);
  // Lesson 2 is on both pages: 1, 2 joined with 2, 3, 4 must give 1, 2, 3, 4, without a second 2.
  await answer('public/lessons?grade_number=3&offset=2', lessons(2, 3, 4));
  expect(shown()).toEqual([1, 2, 3, 4]);

  dispatch(getLessonOverview({ grade_number: 3, offset: 4 }));
  dispatch(getLessonOverview({ subject_name: 'Latin' }));
  await answer('public/lessons?subject_name=Latin', lessons(7));
  // This page belongs to the filters that were replaced by Latin. It arrives last, yet 5 and 6
  // must not be added to 7.
  await answer('public/lessons?grade_number=3&offset=4', lessons(5, 6));
  expect(shown()).toEqual([7]);
});

test('only the lesson of the chapter that was chosen last is offered', async () => {
  const { dispatch, getState } = openStore();
  const offered = () => getState().lessonRequestModalReducer.lessonByChapter;
  dispatch(getAvailableLesson({ chapter_id: 1 }));
  await answer('lessons?chapter_id=1', lessons(1));
  expect(offered()).toMatchObject({ id: 1 });
  dispatch(getAvailableLesson({ chapter_id: 2 }));
  // Undefined means that no answer is there yet, while false, as below, means that the chapter has
  // no lesson. The former offer must go as soon as another chapter is chosen.
  expect(offered()).toBeUndefined();
  dispatch(getAvailableLesson({ chapter_id: 3 }));
  await answer('lessons?chapter_id=3', lessons());
  await answer('lessons?chapter_id=2', lessons(2));
  expect(offered()).toBe(false);
});

test('a request whose dialog has closed is kept until it arrives, and another dialog knows nothing of it', async () => {
  const { dispatch, getState } = openStore();
  const callback = vi.fn();
  const lesson_request = {
    chapter_id: 1,
    tutoring_lesson_id: null,
    test_date: null,
    requested_available_lesson_slots: [],
  };
  const form = { description: 'Mitosis', slots: [] };
  const dialog = () => getState().lessonRequestModalReducer;
  const shown = () => [dialog().stage, dialog().form];
  const openFor = (id: number) => {
    dispatch(toggleLessonRequestModal({ open: false }));
    dispatch(clearInitialState());
    dispatch(toggleLessonRequestModal({ open: true, lessonData: { data: { id, title: '' } } }));
  };
  // The name is taken from the dialog at the moment of sending, so the request stays tied to its
  // lesson when another dialog opens.
  const send = () => dispatch(addLessonRequest({ data: { lesson_request }, callback, name: nameRequest(dialog()) }));

  openFor(1);
  dispatch(changeLessonRequest(form));
  send();
  openFor(2);
  expect(shown()).toEqual(['editing', undefined]);
  // The failure arrives while the dialog of lesson 2 is open. The form must come back only when
  // lesson 1 is opened again.
  await answer('lesson_requests', {}, 500);
  openFor(1);
  expect(shown()).toEqual(['editing', form]);

  send();
  openFor(2);
  // This time the request succeeds: the callback runs although its dialog has closed, lesson 2
  // stays in editing, and the kept form of lesson 1 is gone.
  await answer('lesson_requests', {});
  expect(callback).toHaveBeenCalledOnce();
  expect(dialog().stage).toBe('editing');
  openFor(1);
  expect(shown()).toEqual(['editing', undefined]);
});

test('another class knows nothing of the former one', async () => {
  const { dispatch, getState } = openStore();
  dispatch(getLesson('1'));
  // The error comes in the body of a reply with status 200, not as a failed request.
  await answer('scheduled_lessons/1', { error: { title: 'Removed', description: 'Ask the tutor' } });
  dispatch(setShowSuccessFeedback(true));
  expect(getState().lessonReducer.error).toMatchObject({ title: 'Removed' });
  dispatch(getLesson('2'));
  await answer('scheduled_lessons/2', { scheduled_lesson: { scheduled_lesson_id: 2 } });
  // Comparing the whole state shows that both the error and the feedback flag of class 1 have been
  // reset.
  expect(getState().lessonReducer).toEqual({
    lesson: { scheduled_lesson_id: 2 },
    loading: false,
    error: null,
    showSuccessFeedback: false,
  });
});
