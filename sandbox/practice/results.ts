/*
 * Serves the page of a finished exercise and the options for sharing it. A request first finds the
 * stored result, then checks who is asking, and only then does exerciseResult join the result with
 * its lists, words and answers. Two people play a part in that record: the pupil who practised,
 * whose figures are shown, and the viewer, in whose language the texts are written.
 */
import type { Context } from 'hono';
import type { ExerciseResult } from '../../src/practice/results/records.ts';
import {
  exerciseTypes,
  groupAnswers,
  listResult,
  localeRecord,
  performanceOf,
  sectionOrder,
  wordList,
  wordRecords,
} from '../lists/records.ts';
import { listsOf, resultsOf, type StoredList, type StoredResult } from '../lists/store.ts';
import { refuse, type SandboxApp, type SandboxEnv, userOf, type Viewer, viewerOf } from '../server/request.ts';
import { hasKeyOf, shareResult } from '../server/sharing.ts';

/** Results of exercises, for their pupil, for teachers, and for everybody with a shared link. */
export function mountResults(app: SandboxApp) {
  app.get('/api/v3/public/results/:id', (c) => {
    const result = resultOf(c);
    const viewer = viewerOf(c);
    // One of three grounds is enough: being the pupil, being a teacher, or bringing the key of
    // this result. A visitor without an account has no user id to match and depends on the key.
    const isOpen = result.userId === viewer.userId || c.get('user')?.is_teacher || hasKeyOf(c, pathOf(result));
    if (!isOpen) refuse(403, { error: 'The result belongs to somebody else' });
    return c.json(exerciseResult(result, viewer));
  });
  app.get('/api/v3/results/:id/results_sharing_options', (c) => {
    const result = resultOf(c);
    // Stricter than reading: a teacher can open the result but cannot get its sharing options.
    if (result.userId !== userOf(c).id) refuse(403, { error: 'The result belongs to somebody else' });
    return c.json(shareResult(c, pathOf(result)));
  });
}

/**
 * Names the result both when it is shared and when a key is checked. The two must use the same
 * text, or shared links stop opening.
 */
const pathOf = ({ id }: StoredResult) => `exercise-results/${id}`;

function resultOf(c: Context<SandboxEnv>): StoredResult {
  const result = resultsOf(c.get('world')).find(({ id }) => id === Number(c.req.param('id')));
  return result ?? refuse(404, { error: 'There is no such result' });
}

function exerciseResult(result: StoredResult, viewer: Viewer): ExerciseResult {
  // Word records are made as if the pupil were looking, so a teacher sees the pupil's performance
  // and not their own. World and language stay those of the viewer.
  const pupil = { ...viewer, userId: result.userId };
  // Lists that can no longer be found are skipped. With none left, first and locales are undefined
  // and the words are empty, which the optional chaining below allows for.
  const lists = result.listIds.flatMap((listId) => listsOf(viewer.world).find(({ id }) => id === listId) ?? []);
  const localesOf = ({ languages }: StoredList) => languages.map((language) => localeRecord(language, viewer));
  const words = lists.flatMap((list) => {
    // The page has one set of locales, taken from the first list. Words of a list with another
    // pair of languages carry their own: after a first list in nl and en, words from nl and fr get
    // locales and words from another nl and en list do not.
    const isLikeFirst = String(list.languages) === String(lists[0]?.languages);
    return wordRecords(list, pupil).map((word) => (isLikeFirst ? word : { ...word, locales: localesOf(list) }));
  });
  const answers = groupAnswers([result]);
  const [first] = lists;
  const locales = first && localesOf(first);
  // Takes out the three fields that must not reach the page by way of the spread; the code is
  // still needed to look up the exercise type.
  const {
    id: _id,
    exercise_type_code,
    target_grade_reached: _reached,
    ...figures
  } = listResult(result, words.length, viewer);
  return {
    ...figures,
    exercise_type: exerciseTypes(viewer, [exercise_type_code])[0],
    lists: lists.map(({ id }) => ({ id })),
    locales,
    ordered_sections: sectionOrder(viewer),
    student: {
      first_name: viewer.world.accounts.find(({ id }) => id === result.userId)?.first_name,
      is_own_profile: result.userId === viewer.userId,
    },
    can_generate_song: locales?.some(({ locale }) => locale !== 'nl'),
    breadcrumbs: lists.flatMap((list) => [
      ...(wordList(list, viewer).breadcrumbs ?? []),
      { type: 'list', id: list.id, name: list.title },
    ]),
    prioritized_language: locales?.find(({ locale }) => locale !== 'nl'),
    words_with_performance: words.map((word) => ({
      ...word,
      first_attempt_answer: answers.get(Number(word.id))?.[0]?.text,
      count_per_word_in_result: performanceOf(answers.get(Number(word.id)) ?? [], viewer),
    })),
  };
}
