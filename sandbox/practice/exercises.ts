/*
 * Runs word-list exercises on the server side: it starts, restarts and adjusts a run, takes in its
 * answers and checks typing slips. Creating or restarting goes through addRun, and later requests
 * for that run go through runOf, which also checks the owner. Each answer updates the stored queue
 * and the paused entry of the run's lists; the one that reports the end also turns the collected
 * answers into a result and records the practice for the streak. The runs and the skipped
 * explanations are state of the world that comes with the request.
 */
import type { Context } from 'hono';
import type { AnswerReport, WordListExercise } from '../../src/practice/records.ts';
import type { TypoTuple } from '../../src/practice/shared/checking/records.ts';
import { exerciseTypes } from '../lists/records.ts';
import { addResult, type GivenAnswer, listsOf, pausedExercisesOf } from '../lists/store.ts';
import { refuse, type SandboxApp, type SandboxEnv, userOf, viewerOf } from '../server/request.ts';
import { stateOf, type World } from '../server/world.ts';
import { recordPractice } from '../streaks/practice.ts';
import { createConfiguration, describeConfiguration, describeLists } from './records.ts';

interface StoredRun extends Pick<WordListExercise, 'id' | 'word_queue' | 'all_configuration' | 'exercise_type_code'> {
  userId: number;
  /**
   * The first id has a special role: its list decides the starting configuration.
   */
  listIds: number[];
  /** Pairs of words; an empty array means all words. */
  selectedWords: string[][];
  /**
   * Milliseconds from Date.now, set by addRun and passed on to the result together with the time
   * of finishing.
   */
  startedAt: number;
  /**
   * In order of arrival. A word that is asked again gets another entry, so the first attempt stays
   * apart from later ones.
   */
  answers: GivenAnswer[];
  /**
   * Filled when an answer reports that the exercise is finished.
   */
  resultIds: number[];
}

/**
 * Runs are only ever appended here, which the numbering in addRun depends on.
 */
const runsOf = stateOf((): StoredRun[] => []);
/** The modes whose explanation a user has seen often enough, as `<user id>/<mode>`. */
const skippedOf = stateOf(() => new Set<string>());

/** Exercises on word lists. The client decides the order of the questions; it is stored as it was sent. */
export function mountExercises(app: SandboxApp) {
  app.get('/api/v3/exercises/types', (c) => c.json(exerciseTypes(viewerOf(c))));
  app.post('/api/v3/exercises/skip_onboarding', async (c) => {
    const { exercise_type_code } = await c.req.json();
    const key = `${userOf(c).id}/${exercise_type_code}`;
    const skipped = skippedOf(c.get('world'));
    // Set.delete tells whether the key was there, so this one line is a switch: the first call
    // adds the key and hides the explanation, a second call removes it and shows the explanation
    // again.
    if (!skipped.delete(key)) skipped.add(key);
    return c.body(null, 204);
  });

  app.post('/api/v3/exercises', async (c) => {
    const { list_ids, selected_words, exercise_type_code } = await c.req.json();
    // Stored ids are compared with ===, so ids that arrive as strings must become numbers first.
    const listIds = list_ids.map(Number);
    // A missing first list stops the request, because its languages are needed for the
    // configuration. Other ids that match no list are let through here and left out later by
    // describeLists.
    const list = listsOf(c.get('world')).find(({ id }) => id === listIds[0]);
    if (!list) refuse(404, { error: 'There is no such list' });
    const run = addRun(c.get('world'), {
      userId: userOf(c).id,
      listIds,
      selectedWords: selected_words,
      exercise_type_code,
      all_configuration: createConfiguration(list.languages, exercise_type_code),
    });
    return c.json({ id: run.id });
  });
  app.get('/api/v3/exercises/:id', (c) => c.json(exercise(runOf(c), c)));
  app.post('/api/v3/exercises/:id/restart', async (c) => {
    const { configuration, word_queue } = await c.req.json();
    const former = runOf(c);
    // The copy keeps the user, the lists, the chosen words and the mode. addRun gives it a new id
    // and empty answers, so the former run and its results stay as they were.
    return c.json(exercise(addRun(c.get('world'), { ...former, all_configuration: configuration, word_queue }), c));
  });
  app.post('/api/v3/exercises/:id/save_configuration', async (c) => {
    const { configuration: all_configuration, word_queue } = await c.req.json();
    // Changes the stored run in place; id, answers and start time are kept.
    Object.assign(runOf(c), { all_configuration, word_queue });
    return c.body(null, 204);
  });
  app.patch('/api/v3/exercises/:id/save_subtype', async (c) => {
    runOf(c).all_configuration.subtype = (await c.req.json()).exercise_subtype_code;
    return c.body(null, 204);
  });
  app.post('/api/v3/exercises/:id/answer', async (c) => {
    const run = runOf(c);
    const answer = await c.req.json<AnswerReport>();
    // The queue comes complete from the client and has to be stored before keepPaused runs, since
    // the paused entry copies it.
    run.word_queue = answer.word_queue;
    run.answers.push({
      wordId: answer.word_id,
      isCorrect: answer.is_answer_correct,
      text: answer.provided_answer,
    });
    keepPaused(run, answer.is_exercise_finished, c);
    // Nothing below this line runs for an answer in the middle of an exercise, so results and
    // streaks come from finished runs.
    if (!answer.is_exercise_finished) return c.json({});
    const { userId, listIds, startedAt, answers, exercise_type_code: exerciseTypeCode } = run;
    const finished = { userId, listIds, startedAt, answers, exerciseTypeCode, finishedAt: Date.now() };
    const { id: result_id } = addResult(c.get('world'), finished);
    run.resultIds.push(result_id);
    return c.json({ result_id, show_app_rating: false, streak: recordPractice(c.get('world'), userOf(c)) });
  });

  /** What has been recorded, for tests. */
  app.get('/sandbox/exercises/:id', (c) =>
    c.json(runsOf(c.get('world')).find(({ id }) => id === Number(c.req.param('id')))),
  );

  app.post('/typo/check', async (c) => {
    const { string_tuples } = await c.req.json<{ string_tuples: TypoTuple[] }>();
    // Gives one record for each pair of typed text and correct text: a tuple with two correct
    // strings yields two records, in the same order.
    return c.json(
      string_tuples.flatMap(({ input_string, correct_strings }) =>
        correct_strings.map((correct_string) => ({
          input_string,
          correct_string,
          typo: isOneSlipAway(input_string, correct_string),
        })),
      ),
    );
  });
}

/**
 * Finds the run named in the path for the user of the request. An unknown id ends in 404 and
 * somebody else's run in 403; the last line reads the run without a check, so it counts on refuse
 * not returning.
 */
function runOf(c: Context<SandboxEnv>): StoredRun {
  const user = userOf(c);
  const run = runsOf(c.get('world')).find(({ id }) => id === Number(c.req.param('id')));
  if (!run) refuse(404, { error: 'There is no such exercise' });
  return run.userId === user.id ? run : refuse(403, { error: 'The exercise belongs to somebody else' });
}

function addRun(world: World, run: Omit<StoredRun, 'id' | 'startedAt' | 'answers' | 'resultIds'>): StoredRun {
  const runs = runsOf(world);
  // The spread must come first: on a restart it brings along the id, start time, answers and
  // result ids of the former run, and the fields after it replace those. Ids follow the length, so
  // the third run gets 3, and removing runs from the array would make ids repeat.
  const added = { ...run, id: runs.length + 1, startedAt: Date.now(), answers: [], resultIds: [] };
  runs.push(added);
  return added;
}

/** An unfinished run is offered again on the page of each of its lists. */
function keepPaused(run: StoredRun, isFinished: boolean, c: Context<SandboxEnv>) {
  const paused = pausedExercisesOf(c.get('world'));
  const [exercise_type] = exerciseTypes(viewerOf(c), [run.exercise_type_code]);
  for (const listId of run.listIds) {
    // The key has no run id, so there is one paused entry for each user and list, and an answer in
    // a newer run on the same list replaces the entry of the older one.
    const key = `${run.userId}/${listId}`;
    // A mode for which exerciseTypes returns nothing cannot be described on the page of the list,
    // so it is treated like a finished run.
    if (isFinished || !exercise_type) paused.delete(key);
    else
      paused.set(key, {
        id: run.id,
        exercise_type,
        word_queue: run.word_queue,
        progress_percentage: run.word_queue?.progress_percentage,
      });
  }
}

function exercise(run: StoredRun, c: Context<SandboxEnv>): WordListExercise {
  const { id, word_queue, all_configuration, exercise_type_code: code, userId } = run;
  const viewer = viewerOf(c);
  return {
    id,
    word_queue,
    all_configuration,
    exercise_type_code: code,
    exercise_types: exerciseTypes(viewer),
    show_onboarding: !skippedOf(viewer.world).has(`${userId}/${code}`),
    allow_typochecker: true,
    logic_parameters: { block_size: 5, max_words_in_progress: 3, new_word_count: 2 },
    configuration: describeConfiguration(code, all_configuration, viewer),
    ...describeLists(run.listIds, run.selectedWords, viewer),
  };
}

/** One letter differs, is missing or is extra, or two neighbouring letters are swapped. */
function isOneSlipAway(typed: string, correct: string): boolean {
  // Spreading splits by code point, so a character outside the basic plane counts as one letter.
  const letters = [...typed];
  const expected = [...correct];
  const first = letters.findIndex((letter, index) => letter !== expected[index]);
  // Without a differing letter the typed text is the start of the correct one, or equal to it, and
  // the comparison begins where the shorter one ends. For "hous" and "house" that is 4, and
  // skipping one expected letter leaves two empty rests, which match.
  const start = first < 0 ? Math.min(letters.length, expected.length) : first;
  const rest = (text: string[], skipped: number) => text.slice(start + skipped).join('');
  // Needed beside the comparison of the rests: without it, two wrong letters next to each other
  // would pass as well. "huose" for "house" differs at 1, has u and o crossed, and both rests are
  // "se".
  const isSwapped = letters[start] === expected[start + 1] && letters[start + 1] === expected[start];
  return (
    correct.length > 2 &&
    typed !== correct &&
    (rest(letters, 1) === rest(expected, 1) ||
      rest(letters, 1) === rest(expected, 0) ||
      rest(letters, 0) === rest(expected, 1) ||
      (isSwapped && rest(letters, 2) === rest(expected, 2)))
  );
}
