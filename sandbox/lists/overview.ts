/*
 * Puts together the items of the home page, a subject's page and a public profile from lists,
 * quizzes, visits, learning paths and paused tests. The routes that take a `subject_id` read it as
 * a number in which 0 stands for no filter. For stored items the subject comes from `subjectIdOf`,
 * which has to derive it for lists that name none. Hiding an item rewrites the user's visits, the
 * same record from which the recent items are read.
 */
import type { OnboardingTask } from '../../src/accounts/onboarding/records.ts';
import type { PendingItem } from '../../src/lists/records.ts';
import { pausedTestsOf } from '../content/chapters.ts';
import { subjects } from '../content/curriculum.ts';
import { type ItemType, itemOf } from '../content/items.ts';
import { openPathsOf } from '../content/learningPaths.ts';
import { bookCard, booksOf, subjectRecord, topicsIn } from '../content/records.ts';
import { subjectBook } from '../content/subjects.ts';
import { isInside } from '../groups/records.ts';
import { groupsOf } from '../groups/store.ts';
import { quizzesOf } from '../quizzes/store.ts';
import { removeFrom, type SandboxApp, userOf, type Viewer, viewerOf, wordFor } from '../server/request.ts';
import { contentItem, listItem, placeInBook, recentItems } from './records.ts';
import { listsOf, type StoredList, visitsOf } from './store.ts';

/** The items of the home page and of a subject's page. */
export function mountOverview(app: SandboxApp) {
  app.get('/api/v3/recent_items', (c) => {
    userOf(c);
    const subjectId = Number(c.req.query('subject_id') ?? 0);
    // An item whose subject cannot be derived has `undefined` here, so it shows up without a
    // filter and drops out under any subject.
    const items = recentItems(viewerOf(c)).filter(
      ({ link }) => !subjectId || (link && subjectIdOf(link.type, link.id, viewerOf(c)) === subjectId),
    );
    // Pages hold ten items: offset 10 gives the items at positions 10 to 19. The total is counted
    // after the subject filter but before the cut, so the client can tell whether more pages
    // follow.
    const offset = Number(c.req.query('offset') ?? 0);
    return c.json({ recent_items: items.slice(offset, offset + 10), total_count: items.length });
  });
  app.get('/api/v3/practiceable_items/created', (c) => {
    const { id: userId } = userOf(c);
    const viewer = viewerOf(c);
    const subjectId = Number(c.req.query('subject_id') ?? 0);
    // Ownership is tested first, so the subject is only looked up for the user's own items, and
    // only when a filter was given.
    const isMeant = (type: 'list' | 'user_quiz', id: number, ownerId?: number) =>
      ownerId === userId && (!subjectId || subjectIdOf(type, id, viewer) === subjectId);
    const lists = listsOf(viewer.world).filter(({ id, ownerId }) => isMeant('list', id, ownerId));
    const quizzes = quizzesOf(viewer.world).filter(({ id, ownerId }) => isMeant('user_quiz', id, ownerId));
    return c.json({
      created_items: [
        ...lists.map((list) => listItem(list, viewer)),
        ...quizzes.map(({ id }) => contentItem('user_quiz', id, viewer)),
      ],
    });
  });
  app.get('/api/v3/public/users/:username/practiceable_items', (c) => {
    const viewer = viewerOf(c);
    const owner = viewer.world.accounts.find(({ username }) => username === c.req.param('username'));
    const isShown = (item: { shared: boolean; ownerId?: number }) => item.shared && item.ownerId === owner?.id;
    return c.json([
      ...listsOf(viewer.world)
        .filter((list) => isShown(list) && list.status === 'active')
        .map((list) => listItem(list, viewer)),
      ...quizzesOf(viewer.world)
        .filter(isShown)
        .map(({ id }) => contentItem('user_quiz', id, viewer)),
    ]);
  });
  app.get('/api/v3/items_overview', (c) => {
    const { is_teacher, hide_onboarding } = userOf(c);
    const viewer = viewerOf(c);
    const subjectId = Number(c.req.query('subject_id') ?? 0);
    // Onboarding tasks appear only when `hide_onboarding` is exactly `false`; a missing value
    // gives none. Without a subject the last spread gets 0, which adds no properties, so `books`
    // is absent rather than empty.
    return c.json({
      can_have_onboarding: false,
      empty_state: is_teacher ? 'school-teacher' : 'school-student',
      onboarding_tasks: hide_onboarding === false ? firstSteps(viewer) : [],
      to_practice: pendingItems(viewer, subjectId),
      ...(subjectId && { books: booksOf(viewer, subjectId).map((book) => subjectBook(book, viewer)) }),
    });
  });
  app.delete('/api/v3/items_overview', async (c) => {
    const hidden = await c.req.json();
    const { id: userId } = userOf(c);
    const visits = visitsOf(c.get('world'));
    // Type and id are compared together, because a list and a quiz can have the same number. The
    // comparison is strict, so the id has to arrive as a number in the JSON body.
    const others = removeFrom(visits.get(userId) ?? [], ({ type, id }) => type === hidden.type && id === hidden.id);
    visits.set(userId, others);
    return c.body(null, 204);
  });
}

/** What a new user has not tried yet. */
function firstSteps(viewer: Viewer): OnboardingTask[] {
  const say = (english: string, dutch: string) => wordFor(viewer, english, dutch);
  // Asks for no more than an optional `ownerId`, so the same test serves lists and quizzes.
  const isOwn = ({ ownerId }: { ownerId?: number }) => ownerId === viewer.userId;
  // Whether a task is completed is worked out anew from the world on every call, so no progress is
  // stored. Deleting one's only list and quiz, for example, opens the second task again. Completed
  // tasks stay in the reply, and the closing one always counts as completed.
  return [
    {
      task_type: 'add_subject',
      name: say('Choose your subjects', 'Kies je vakken'),
      description: say('Then your books and tests are on this page.', 'Dan staan je boeken en toetsen op deze pagina.'),
      image: 'book',
      completed: booksOf(viewer).length > 0,
      cta_text: say('To the subjects', 'Naar de vakken'),
      cta_url: '/subjects',
    },
    {
      task_type: 'create_content',
      name: say('Make a set or quiz', 'Maak een set of quiz'),
      description: say(
        'Type your words once and practise them in seven ways.',
        'Typ je woorden, en oefen op zeven manieren.',
      ),
      image: 'typing',
      completed: listsOf(viewer.world).some(isOwn) || quizzesOf(viewer.world).some(isOwn),
      cta_text: say('Create', 'Maken'),
    },
    {
      task_type: 'join_group',
      name: say('Join the group of your class', 'Word lid van de groep van je klas'),
      description: say('There you find what your teacher has shared.', 'Daar vind je wat je docent heeft gedeeld.'),
      image: 'group',
      completed: groupsOf(viewer.world).some((group) => isInside(group, viewer.userId)),
      cta_text: say('To the groups', 'Naar de groepen'),
      cta: 'groups_or_group',
    },
    {
      task_type: 'finished',
      name: say('You know your way', 'Je weet de weg'),
      description: say('Everything else you will find by yourself.', 'De rest vind je vanzelf.'),
      image: 'extra_options',
      completed: true,
      cta_text: say('Close', 'Sluiten'),
      cta: 'hide_onboarding',
    },
  ];
}

function subjectIdOf(type: ItemType | 'list', id: number, viewer: Viewer): number | undefined {
  // For other types than a list the item itself holds the subject. An item that no longer exists
  // gives `undefined`.
  if (type !== 'list') return itemOf(type, id, viewer)?.subject.id;
  const list = listsOf(viewer.world).find((entry) => entry.id === id);
  // The most explicit source wins: the list's own subject, then that of the book it belongs to,
  // then the one that fits its languages. A loose list in French and Dutch without a subject thus
  // falls under the subject whose locale is `fr`.
  return list && (list.subjectId ?? placeInBook(list).book?.method.subject.id ?? languageOf(list)?.id);
}
/**
 * Dutch is passed over because it is usually the side from which one translates; a list in Dutch
 * alone therefore gets no subject this way. With two foreign languages the order of `subjects`
 * decides, not that of the list.
 */
const languageOf = ({ languages }: StoredList) =>
  subjects.find(({ locale }) => locale && locale !== 'nl' && languages.some((language) => language === locale));

/** Learning paths and tests that were begun. */
function pendingItems(viewer: Viewer, subjectId: number): PendingItem[] {
  // Keeps the full subject for now, since the filter at the end needs its id.
  const paths = openPathsOf(viewer).map(({ target, path }) => ({
    subject: target.subject,
    type: 'learning_path' as const,
    title: target.title,
    topic_id: target.id,
    total_topics_count: path.learning_path_topics.length,
    finished_topics_count: path.learning_path_topics.filter(({ finished }) => finished).length,
    time_estimate_in_minutes: path.time_estimate_in_minutes,
    remaining_time_estimate_in_minutes: path.remaining_time_estimate_in_minutes,
  }));
  // A paused test stores only the share that was done, so the number of finished topics is derived
  // from it. Rounding down keeps a half-done topic out of the count: 5 topics at a share of 0.5
  // give 2.
  const tests = pausedTestsOf(viewer).map(({ chapter, doneShare }) => {
    const { id, name, book_grade_display, edition_number } = bookCard(chapter.book, viewer);
    const total = topicsIn(chapter).length;
    return {
      subject: chapter.book.method.subject,
      id: chapter.id,
      type: 'chapter' as const,
      title: chapter.title ?? chapter.number,
      book: { id, name, book_grade_display, edition_number },
      total_topics_count: total,
      finished_topics_count: Math.floor(total * doneShare),
    };
  });
  // Filtering has to come before the mapping, which replaces the subject by an object with nothing
  // but its icon. Learning paths stay ahead of tests.
  return [...paths, ...tests]
    .filter(({ subject }) => !subjectId || subject.id === subjectId)
    .map((item) => ({ ...item, subject: { icon_url: subjectRecord(item.subject, viewer).icon_url } }));
}
