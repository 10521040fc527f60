/*
 * Plays whole exercises against a server that fails at random, with the real reducers, workers and
 * run hooks, and checks that the server ends up with exactly one answer for each question.
 * `startServer` replaces fetch and returns the list of what was stored, which is also what a
 * loaded exercise is built from. A page that draws nothing hands its player to the test, which
 * sends random events until the results are opened. Seeds fix the random numbers, but real timers
 * still decide who draws the next one.
 */
import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { Provider } from 'react-redux';
import { afterEach, expect, test, vi } from 'vitest';
import { navigateReplace } from '../../../core/addresses/navigation.ts';
import { QUESTION_TYPES } from '../../../core/constants.ts';
import { outboxReducer } from '../../../core/outbox/reducer.ts';
import { outboxWatchers } from '../../../core/outbox/startWorkers.ts';
import { seedRandom } from '../../../core/random.ts';
import { setKnownUserId } from '../../../core/session/knownUser.ts';
import { createWorkerMiddleware } from '../../../core/workerMiddleware.ts';
import { draw } from '../../../ui/kit/base/draw.tsx';
import { resumeExerciseRequest } from '../actions.ts';
import { listKeptQuestions } from '../answers/questionAnswers.ts';
import type { ContentQuestion, ExerciseAnswerBody } from '../records.ts';
import { exerciseNextReducer } from '../reducer.ts';
import { useExerciseClock } from '../run/useExerciseClock.ts';
import { useQuestionRun } from '../run/useQuestionRun.ts';
import { questionWatchers } from '../workers.ts';
import { useEndWithStreak } from './useEndWithStreak.ts';

// Only `navigateReplace` is replaced; the rest of the module stays real. Its first call is the
// sign that an exercise has ended.
vi.mock('../../../core/addresses/navigation.ts', async (load) => ({
  ...(await load<object>()),
  navigateReplace: vi.fn(),
}));
afterEach(() => vi.restoreAllMocks());

const RUNS = 30;
const QUESTION_COUNT = 6;
/** Far beyond any run that ends. */
const MAX_STEPS = 1000;

/** A server that loses answers and stumbles over them, and replies whenever it likes. */
function startServer(random: () => number) {
  const stored: ExerciseAnswerBody[] = [];
  const isLikely = (share: number) => random() < share;
  const later = () => new Promise((resolve) => setTimeout(resolve, random() * 4));
  // The address is not looked at: a POST is taken as an answer, anything else as loading the
  // exercise.
  vi.spyOn(globalThis, 'fetch').mockImplementation(async (_address, request) => {
    await later();
    if (request?.method !== 'POST') {
      if (isLikely(0.2)) throw new TypeError('No line');
      return Response.json({ exercise: { id: 5, questions: makeQuestions(stored) } });
    }
    const { exercise_answer: answer } = JSON.parse(String(request.body)) as { exercise_answer: ExerciseAnswerBody };
    // This failure and the next come before storing, so the answer has to be sent again. Of 100
    // requests about 15 are lost here, 13 get a 500 and 72 are stored; of those 72, about 11 lose
    // their reply.
    if (isLikely(0.15)) throw new TypeError('The answer gets lost');
    if (isLikely(0.15)) return Response.json({}, { status: 500 });
    // Stored before the reply can fail. The sender then sees an error for an answer that the
    // server already has, and sending it again blindly would record it twice.
    stored.push(answer);
    await later();
    if (isLikely(0.15)) throw new TypeError('The reply gets lost');
    return Response.json({ exercise_answer: { id: stored.length } });
  });
  return stored;
}

/**
 * Each call builds the questions afresh from the answers stored by then, so a page that loads
 * again learns of an answer whose reply was lost.
 */
const makeQuestions = (stored: ExerciseAnswerBody[]) =>
  Array.from(
    { length: QUESTION_COUNT },
    (_, index): ContentQuestion => ({
      id: index + 1,
      type: QUESTION_TYPES.OPEN_ENDED,
      question_display: 'Which?',
      answers: [{ id: 1, answer_display: 'this', is_correct: true }],
      exercise_answers: stored
        .filter(({ question_id }) => question_id === index + 1)
        .map(({ answer_text, is_skipped }) => ({ is_correct: answer_text === 'this', is_skipped })),
    }),
  );

type Player = ReturnType<typeof useQuestionRun>;

/** The page without what can be seen of it. */
function Page({ hold }: { hold: (player: Player) => void }) {
  // `hold` is called in every render, so the test always sends its events through the newest
  // player.
  const player = useQuestionRun({ clock: useExerciseClock(), isPreview: false, allowsSkip: true });
  useEndWithStreak({ id: '5', kind: 'regular' }, player.run);
  hold(player);
  return null;
}

test('whatever happens to answers, each is recorded once, and the results open', {
  timeout: 120_000,
}, async () => {
  // The pauses of the outbox.
  const { setTimeout: wait } = globalThis;
  // Pauses of 50 ms or more shrink to 1 ms, while shorter ones, such as the server's own of under
  // 4 ms, keep their length. The real timer was taken out beforehand; calling the global one here
  // would call this mock again.
  vi.spyOn(globalThis, 'setTimeout').mockImplementation(((act: () => void, ms = 0) =>
    wait(act, ms >= 50 ? 1 : ms)) as typeof setTimeout);
  setKnownUserId(1);
  for (let seed = 1; seed <= RUNS; seed++) {
    const random = seedRandom(seed);
    const stored = startServer(random);
    // A call left over from the seed before would end the loop below before its first step.
    vi.mocked(navigateReplace).mockClear();
    const store = configureStore({
      reducer: combineReducers({ exerciseNextReducer, outboxReducer }),
      middleware: (defaults) =>
        defaults({ serializableCheck: false }).concat(createWorkerMiddleware([...questionWatchers, ...outboxWatchers])),
    });
    let player: Player | undefined;
    const { redraw } = draw(
      <Provider store={store}>
        <Page hold={(drawn) => (player = drawn)} />
      </Provider>,
    );
    for (let step = 0; !vi.mocked(navigateReplace).mock.calls.length; step++) {
      expect(step, `seed ${seed} ends`).toBeLessThan(MAX_STEPS);
      // The page does not load the exercise itself. One load in five fails, so this asks again
      // whenever nothing is loaded or loading.
      if (!store.getState().exerciseNextReducer.id && !store.getState().exerciseNextReducer.loading)
        store.dispatch(resumeExerciseRequest({ id: 5 }));
      const userSingleAnswer = random() < 0.5 ? 'this' : 'that one';
      player?.send({ type: 'answer', change: (answer) => ({ ...answer, userSingleAnswer }) });
      // Sent without regard to the phase, so events also come at moments when they do not fit. A
      // draw of 0.7 gives index 3, 'next'; checks and nexts are twice as likely as skips.
      player?.send({ type: (['check', 'check', 'next', 'next', 'skip'] as const)[Math.floor(random() * 5)] ?? 'next' });
      await new Promise((resolve) => wait(resolve, random() * 3));
    }
    // The servers may have failed with one so often that the results did not wait for it.
    await expect.poll(() => listKeptQuestions(5), { message: `seed ${seed}` }).toEqual([]);
    // Answers may arrive in any order, hence the sorting. A lost answer would make the list
    // shorter and a repeated one longer, so comparing it with 1 to 6 catches both.
    const answered = stored.map(({ question_id }) => question_id).sort();
    expect(answered, `seed ${seed}`).toEqual(Array.from({ length: QUESTION_COUNT }, (_, index) => index + 1));
    redraw(null);
  }
});
