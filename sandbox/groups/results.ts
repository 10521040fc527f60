/*
 * Answers the requests about what a group practises: its items, its members' results, difficult
 * words and questions. The item, member and result routes get their data from runsIn, which turns
 * list results and question exercises into one kind of Run, keeps those of pupils on the group's
 * items, and sorts them newest first. The summaries and item rows are computed from that array on
 * each request, so nothing derived is stored. The routes for difficult words and questions go to
 * the stored answers themselves, because a Run has no single answers. Only the add and remove
 * routes change the group, and addItems is shared with the folder routes.
 */
import type { Context } from 'hono';
import type {
  DifficultWord,
  GroupItem,
  GroupItemRef,
  GroupQuestion,
  GroupQuestionAnswers,
  GroupResult,
  ItemSummary,
  MemberSummary,
} from '../../src/groups/records.ts';
import { exercisesOf } from '../content/exercises.ts';
import { type ItemType, itemOf, placeOf } from '../content/items.ts';
import {
  correctnessOf,
  countCorrect,
  dateOf,
  formatGrade,
  gradeOf,
  gradeText,
  isFinished,
  passPercentage,
  shareOf,
} from '../content/progress.ts';
import { questionIcons, questionText } from '../content/questions.ts';
import { answeredQuestion } from '../content/results.ts';
import { contentItem, exerciseTypes, listGradeOf, listItem, listResult, localeRecord } from '../lists/records.ts';
import { listsOf, resultsOf } from '../lists/store.ts';
import { refuse, removeFrom, type SandboxApp, type SandboxEnv, type Viewer, viewerOf } from '../server/request.ts';
import { isLeader, ledGroupOf, memberRecord, openGroupOf } from './records.ts';
import type { StoredGroup, StoredItem, StoredMember } from './store.ts';

/**
 * With "_id" added, each of these is the name of a query parameter. Their order matters to
 * askedItem: the first one that is present wins.
 */
const itemTypes = ['list', 'user_quiz', 'topic', 'chapter'] as const;
const dayMs = 86_400_000;
/**
 * A range that is not a key here, such as "all", sets no limit in runsIn.
 */
const days: Record<string, number> = { week: 7, month: 30, year: 365 };

/** What a group practises, and how its members do. */
export function mountGroupItems(app: SandboxApp) {
  app.get('/api/v3/groups/:id/practiceable_items', (c) => {
    const viewer = viewerOf(c);
    // Without user_id this is 0, which means that no single member is asked for. Any member's view
    // needs ledGroupOf, whereas the plain list of items needs just openGroupOf.
    const userId = Number(c.req.query('user_id') ?? 0);
    const group = userId ? ledGroupOf(c) : openGroupOf(c);
    const runs = runsIn(group, viewer, c.req.query('range')).filter((run) => !userId || run.userId === userId);
    // groupItem gives undefined for an item without a record, and flatMap then leaves it out. The
    // runs are already narrowed to the asked member, so the counts on each row are that member's.
    const practiceable_items = group.items.flatMap((item) => groupItem(item, runs, viewer) ?? []);
    // Spreading 0 adds nothing, so the summary is there only when a member was asked for.
    return c.json({ practiceable_items, ...(userId && { summary: memberSummary(runs, viewer) }) });
  });
  app.patch('/api/v3/groups/:id/add_practiceable_items', async (c) => {
    const group = openGroupOf(c);
    // Called for its check alone, since its result is dropped: a group that is not shared asks
    // more of whoever adds to it.
    if (!group.shared) ledGroupOf(c);
    const { practiceable_items } = await c.req.json<{ practiceable_items: GroupItemRef[] }>();
    addItems(group, practiceable_items);
    return c.body(null, 204);
  });
  app.post('/api/v3/groups/:id/remove_practiceable_item', async (c) => {
    const group = ledGroupOf(c);
    const { practiceable_item: removed } = await c.req.json<{ practiceable_item: GroupItemRef }>();
    // The stored item goes first, because isSame converts only the id of its second argument.
    group.items = removeFrom(group.items, (item) => isSame(item, removed));
    return c.body(null, 204);
  });

  app.get('/api/v3/groups/:id/users', (c) => {
    const group = openGroupOf(c);
    const viewer = viewerOf(c);
    const item = askedItem(c);
    const all = runsIn(group, viewer, c.req.query('range'));
    const runs = item ? all.filter((run) => isSame(run.item, item)) : all;
    // Beside one item only pupils are listed. Without an item everybody in the group is, and those
    // who are not pupils get a count of 0, since runsIn keeps no runs of theirs.
    const isShown = (member: StoredMember) => !item || isPupil(member);
    const users = group.members.filter(isShown).map((member) => {
      // Filtering keeps the order of runsIn, so own[0] is the member's latest run. Finished 90
      // seconds ago, it gives 90; without any run the field is undefined and drops out of the
      // JSON.
      const own = runs.filter(({ userId }) => userId === member.userId);
      return {
        ...memberRecord(member, viewer, isLeader(group, viewer.userId)),
        results_count: own.length,
        // Those of a chapter's test come along, since there are few.
        results: item?.type === 'chapter' ? own.map(({ result }) => result) : undefined,
        // In seconds from now: whoever was active last comes first.
        last_practised: own[0] && Math.round((Date.now() - own[0].at) / 1000),
      };
    });
    return c.json({ users, ...(item && { summary: itemSummary(item, runs, viewer) }) });
  });
  app.get('/api/v3/groups/:id/results', (c) => {
    const group = ledGroupOf(c);
    const viewer = viewerOf(c);
    // Without user_id the number is NaN, which equals no id, so the results come out empty. The
    // item may be left out: then the member's runs on all the group's items count.
    const [item, userId] = [askedItem(c), Number(c.req.query('user_id'))];
    const own = runsIn(group, viewer, c.req.query('range')).filter(
      (run) => run.userId === userId && (!item || isSame(run.item, item)),
    );
    // Results without an exercise type add nothing to the codes.
    const codes = own.flatMap(({ result }) => result.exercise_type_code ?? []);
    return c.json({ results: own.map(({ result }) => result), exercise_types: exerciseTypes(viewer, codes) });
  });
  app.get('/api/v3/groups/:id/difficult_words', (c) => {
    const group = ledGroupOf(c);
    const viewer = viewerOf(c);
    const list = listsOf(viewer.world).find(({ id }) => id === Number(c.req.query('list_id')));
    if (!list) return refuse(404, { error: 'There is no such list' });
    const pupils = pupilsOf(group);
    // One result can cover several lists, so answers to words of other lists come along. They drop
    // out below, where each word picks its own answers by wordId.
    const answers = resultsOf(viewer.world)
      .filter(({ userId, listIds }) => pupils.includes(userId) && listIds.includes(list.id))
      .flatMap((result) => result.answers);
    const words = list.words.map(({ id, words: pair }): DifficultWord => {
      const own = answers.filter(({ wordId }) => wordId === id);
      const correct_answers = own.filter(({ isCorrect }) => isCorrect).length;
      return { words: pair, correct_answers, incorrect_answers: own.length - correct_answers };
    });
    // Stays when wrong more often than right: 3 wrong and 2 right stays, 2 and 2 goes, and so does
    // a word without answers, at 0 and 0. The most mistakes come first.
    const difficult_words = words
      .filter(({ correct_answers, incorrect_answers }) => incorrect_answers > correct_answers)
      .sort((one, other) => other.incorrect_answers - one.incorrect_answers);
    return c.json({ difficult_words, subject: list.languages.map((language) => localeRecord(language, viewer)) });
  });

  app.get('/api/v3/groups/:id/questions', (c) => {
    const { questions, exercises } = questionsIn(c);
    return c.json({
      questions: questions.map((question): GroupQuestion => {
        // Answers from all the finished exercises are pooled, so a member who did the item twice
        // counts twice.
        const answers = exercises.flatMap((exercise) =>
          exercise.answers.filter(({ question_id }) => question_id === question.id),
        );
        // With 3 right of 4 the percentage comes from shareOf(3, 4). Without answers it is null,
        // which keeps "not answered yet" apart from 0 percent.
        const right = answers.filter(({ isCorrect }) => isCorrect).length;
        return {
          id: question.id,
          icon_name: questionIcons[question.type],
          title: question.title || questionText(question),
          correctness_percentage: answers.length ? shareOf(right, answers.length) : null,
        };
      }),
    });
  });
  app.get('/api/v3/groups/:id/questions/:questionId', (c) => {
    const { questions, exercises } = questionsIn(c);
    const question = questions.find(({ id }) => id === Number(c.req.param('questionId')));
    if (!question) return refuse(404, { error: 'There is no such question' });
    const record: GroupQuestionAnswers = {
      ...question,
      exercises: exercises.map(({ id, userId, lastAt, answers }) => {
        // An exercise whose account is not found still gets its row, with the creator's fields
        // undefined.
        const account = c.get('world').accounts.find((entry) => entry.id === userId);
        // The last answer counts if an exercise holds several to this question. If there is none,
        // the row remains and answered_correctly is left undefined.
        const answer = answers.findLast(({ question_id }) => question_id === question.id);
        const { skipped, given_answers } = answeredQuestion(question, answer);
        return {
          id,
          answered_at: dateOf(lastAt),
          creator: { name: account?.full_name, nickname: account?.username, profile_image: account?.profile_image },
          skipped,
          given_answers,
          answered_correctly: answer?.isCorrect,
        };
      }),
    };
    return c.json({ question: record });
  });
}

/** Those who were only invited, or have only asked to join, show nobody what they practise. */
const isPupil = ({ status }: StoredMember) => status === 'is_group_member_but_not_owner';
/**
 * Managers fall outside this as well, since their status differs. The runs, difficult words and
 * questions all go by these ids.
 */
const pupilsOf = ({ members }: StoredGroup) => members.filter(isPupil).map(({ userId }) => userId);

/**
 * Ids in a request can be strings, so the second id is made a number. The first is compared as it
 * is and has to be a number already, which is why stored items are passed first.
 */
const isSame = (one: GroupItemRef, other: GroupItemRef) => one.type === other.type && one.id === Number(other.id);

/** Adds what is not there yet. */
export function addItems(group: StoredGroup, items: GroupItemRef[]) {
  const added = items.filter((item) => !group.items.some((other) => isSame(other, item)));
  // Copies only type and id, so other fields of the request do not reach the store. The new items
  // go to the front and keep their order among themselves.
  group.items.unshift(...added.map(({ type, id }) => ({ type, id: Number(id), addedAt: Date.now() })));
}

/** The item that `list_id`, `topic_id` or the like names. */
function askedItem(c: Context<SandboxEnv>): GroupItemRef | undefined {
  // An empty parameter counts as absent. With list_id=3 the answer is type "list" and id 3; with
  // none of the four it is undefined, which callers read as "no item asked".
  const type = itemTypes.find((kind) => c.req.query(`${kind}_id`));
  return type && { type, id: Number(c.req.query(`${type}_id`)) };
}

/**
 * One finished practice of one item by one member, in the same shape for lists and questions so
 * that both can be filtered, sorted and averaged together.
 */
interface Run {
  userId: number;
  item: GroupItemRef;
  result: GroupResult;
  /** Of 100. */
  score: number;
  /** As the result shows it: lists and questions are graded in different ways. */
  grade: number;
  /**
   * Can have a fraction for lists, where it comes from milliseconds; the summaries round it.
   */
  seconds: number;
  /**
   * When it was finished, in milliseconds since the epoch. The range and the order both go by it.
   */
  at: number;
}

/** Everything that members have finished of the group's items, newest first. */
function runsIn(group: StoredGroup, viewer: Viewer, range = 'all'): Run[] {
  const { world } = viewer;
  const pupils = pupilsOf(group);
  const isListed = (item: GroupItemRef) => group.items.some((other) => isSame(other, item));
  // A result over two lists becomes two runs, one for each list, with the same duration and grade.
  // Those on lists outside the group are filtered out at the end.
  const onLists = resultsOf(world).flatMap((result) =>
    result.listIds.map((id): Run => {
      const words = listsOf(world).find((list) => list.id === id)?.words.length ?? 0;
      const record = listResult(result, words, viewer);
      const seconds = (result.finishedAt - result.startedAt) / 1000;
      // Goes by first attempts only: a word that was right at the second try does not raise the
      // score.
      const score = shareOf(record.first_attempts_correctness.correct, record.words_practiced);
      return {
        userId: result.userId,
        item: { type: 'list', id },
        result: record,
        score,
        grade: listGradeOf(result),
        seconds,
        at: result.finishedAt,
      };
    }),
  );
  // An exercise that was broken off is no result yet, so it is left out before any grading.
  const onQuestions = exercisesOf(world)
    .filter(isFinished)
    .map((exercise): Run => {
      const { id, userId, made, questions, lastAt, seconds } = exercise;
      const score = correctnessOf(exercise);
      // Written in the fields of a list result, so that the client can show both. The start is
      // counted back from the last moment: with lastAt at 100,000 and 40 seconds of practice it is
      // 60,000.
      const result = {
        id,
        created_at: dateOf(lastAt - seconds * 1000),
        started_at: dateOf(lastAt - seconds * 1000),
        finished_at: dateOf(lastAt),
        questions_total_count: questions.length,
        correct_answers_count: countCorrect(exercise),
        incorrect_answers_count: questions.length - countCorrect(exercise),
        correct_answers_percentage: score,
        grade: gradeText(score, viewer),
        target_grade_reached: score >= passPercentage,
      };
      return { userId, item: placeOf(made), result, score, grade: gradeOf(score), seconds, at: lastAt };
    });
  // "week" goes back 7 times 86,400,000 ms from this moment, not to the start of a calendar week.
  // An unknown range gives minus infinity, which every run passes.
  const from = Date.now() - (days[range] ?? Number.POSITIVE_INFINITY) * dayMs;
  // Sorting comes after joining, as the two sources would otherwise stand one behind the other.
  // Callers rely on this order when they take the first run as the latest.
  return [...onLists, ...onQuestions]
    .filter((run) => pupils.includes(run.userId) && isListed(run.item) && run.at >= from)
    .sort((one, other) => other.at - one.at);
}

/**
 * Joins the item's own record with figures from the runs it is given. Those must be newest first,
 * since the first match supplies the last practised moment.
 */
function groupItem(item: StoredItem, all: Run[], viewer: Viewer): GroupItem | undefined {
  const list = item.type === 'list' && listsOf(viewer.world).find(({ id }) => id === item.id);
  const row = list ? listItem(list, viewer) : contentItem(item.type as ItemType, item.id, viewer);
  if (!row) return;
  const runs = all.filter((run) => isSame(run.item, item));
  return {
    ...row,
    title_display: row.title,
    added_on_timestamp: item.addedAt,
    added_on_category: new Intl.DateTimeFormat(viewer.locale, { month: 'long', year: 'numeric' }).format(item.addedAt),
    last_practiced_timestamp: runs[0]?.at,
    practiced_users_count: new Set(runs.map(({ userId }) => userId)).size,
    results_count: runs.length,
  };
}

/**
 * An empty array is divided by 1 instead of 0, so that its average is 0 and not NaN.
 */
const average = (values: number[]) => values.reduce((sum, value) => sum + value, 0) / (values.length || 1);

/**
 * Lists show their average grade, other types the average score as a percentage: scores of 70 and
 * 75 average 72.5 and show as "73%". Expects the runs of one item only.
 */
function itemSummary({ type }: GroupItemRef, runs: Run[], viewer: Viewer): ItemSummary {
  const grade = average(runs.map((run) => run.grade));
  const score = average(runs.map((run) => run.score));
  return {
    total_users: new Set(runs.map(({ userId }) => userId)).size,
    total_results: runs.length,
    average_grade: grade,
    localized_average_grade: type === 'list' ? formatGrade(grade, viewer) : `${Math.round(score)}%`,
    average_duration: Math.round(average(runs.map(({ seconds }) => seconds))),
  };
}

/**
 * A member's runs can mix lists and questions, so grades are what is averaged here, and the
 * duration is a total. Items are counted by a text key, because each run can carry its own item
 * object: two runs on list 1 and one on topic 15 make 2 items.
 */
function memberSummary(runs: Run[], viewer: Viewer): MemberSummary {
  const grade = average(runs.map((run) => run.grade));
  return {
    total_items: new Set(runs.map(({ item }) => `${item.type}/${item.id}`)).size,
    total_results: runs.length,
    average_grade: grade,
    localized_average_grade: formatGrade(grade, viewer),
    total_duration: Math.round(runs.reduce((sum, { seconds }) => sum + seconds, 0)),
  };
}

/** The questions of the asked item, and the members' finished exercises on it. */
function questionsIn(c: Context<SandboxEnv>) {
  const group = ledGroupOf(c);
  const viewer = viewerOf(c);
  const item = askedItem(c);
  const pupils = pupilsOf(group);
  // Without an asked item nothing matches, so both the exercises and the questions come back
  // empty.
  const isMeant = (place: GroupItemRef) => item !== undefined && isSame(place, item);
  const exercises = exercisesOf(viewer.world).filter(
    (exercise) => pupils.includes(exercise.userId) && isFinished(exercise) && isMeant(placeOf(exercise.made)),
  );
  // An item that itemOf does not find, or that has no questions, gives an empty array, so the
  // callers need no check of their own.
  return { questions: (item && itemOf(item.type as ItemType, item.id, viewer)?.questions) ?? [], exercises };
}
