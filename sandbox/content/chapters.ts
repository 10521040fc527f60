/*
 * Shows chapters with their paragraphs, summaries, word lists and diagnostic tests. Tests are not
 * stored with a chapter: they are exercises made with paragraph ids, and the chapter is found back
 * through those paragraphs. From the viewer's exercises come the paused test, the latest finished
 * one and the topics to practise again. The choice of the latest relies on exercises being stored
 * oldest first.
 */
import type { Chapter, Paragraph, PausedTest, ToDoTopics } from '../../src/content/records.ts';
import { listItem } from '../lists/records.ts';
import { listsInChapter, listsOf } from '../lists/store.ts';
import { type SandboxApp, type Viewer, viewerOf } from '../server/request.ts';
import { hasRequested } from '../tutoring/lessonRequests.ts';
import { lessonBannerOf } from '../tutoring/lessons.ts';
import { chapters, paragraphs, type StoredChapter, type StoredParagraph } from './curriculum.ts';
import { exerciseOf, exercisesOf, type StoredExercise } from './exercises.ts';
import { itemOf, placeOf } from './items.ts';
import { countOnTopic, isFinished, passPercentage, topicRow } from './progress.ts';
import { questionsOfTopic } from './questions.ts';
import { bookCard, find, subjectRecord, timeFor, topicsIn } from './records.ts';
import { theory } from './theory.ts';

/** How much shorter the short form of a test is. */
const shortShare = 0.4;

/** Chapters with their paragraphs and tests. */
export function mountChapters(app: SandboxApp) {
  app.get('/api/v3/public/chapters/:id', (c) =>
    c.json({ chapter: chapterRecord(find(chapters, c.req.param('id')), viewerOf(c)) }),
  );
  app.get('/api/v3/public/chapters/:id/paragraphs', (c) => {
    const chapter = find(chapters, c.req.param('id'));
    const own = paragraphs.filter((paragraph) => paragraph.chapter === chapter);
    return c.json({ paragraphs: own.map((paragraph) => paragraphRecord(paragraph, viewerOf(c))) });
  });
  app.get('/api/v3/public/chapters/:id/summary', (c) => {
    const chapter = find(chapters, c.req.param('id'));
    // Several topics can share a part, and the set makes each part appear once, in the order of
    // the topics.
    const parts = [...new Set(topicsIn(chapter).map(({ part }) => part))];
    // A part without theory is skipped together with its heading.
    const content = parts.map((part) => (theory[part] ? `<h2>${part}</h2>${theory[part]}` : '')).join('');
    return c.json({ summary: { id: chapter.id, content, video_identifier: `${3000 + chapter.id}` } });
  });

  app.get('/api/v3/chapters/:id/exercises/paused_diagnostic_test', (c) => {
    // Takes the newest unfinished test, even if a later one was finished. pausedTestsOf looks only
    // at the latest test of each chapter.
    const paused = testsOn(find(chapters, c.req.param('id')), viewerOf(c)).findLast((test) => !isFinished(test));
    const paused_diagnostic_test: PausedTest | null = paused
      ? {
          exercise_id: paused.id,
          questions_done_count: paused.answers.length,
          questions_count: paused.questions.length,
        }
      : null;
    return c.json({ paused_diagnostic_test });
  });
  app.get('/api/v3/exercises/:id/to_do_topics', (c) =>
    c.json({ to_do_topics: toDoTopics(exerciseOf(c), viewerOf(c)) }),
  );
}

/**
 * The ids may be text, hence Number. The result follows the order of the curriculum, not that of
 * the ids. Exercises made without paragraph ids give an empty list, so testsOn does not count
 * them; it takes the chapter from the first paragraph, which assumes that a test stays within one
 * chapter.
 */
const testedParagraphs = ({ made }: StoredExercise) => {
  const chosen = made.paragraph_ids?.map(Number) ?? [];
  return paragraphs.filter(({ id }) => chosen.includes(id));
};

/** The viewer's tests on a chapter, oldest first. */
const testsOn = (chapter: StoredChapter, { world, userId }: Viewer) =>
  exercisesOf(world).filter(
    (exercise) => exercise.userId === userId && testedParagraphs(exercise)[0]?.chapter === chapter,
  );

/** The chapters whose latest test the viewer has not finished, and how much of it is done. */
export function pausedTestsOf({ world, userId }: Viewer) {
  const own = exercisesOf(world).filter((exercise) => exercise.userId === userId && exercise.made.paragraph_ids);
  // A later entry with the same key overwrites an earlier one, so the last test per chapter
  // remains.
  const latest = new Map(own.map((test) => [placeOf(test.made).id, test]));
  // A finished test gives an empty array, which flatMap drops. With 3 of 12 questions answered,
  // doneShare is 0.25.
  return [...latest].flatMap(([chapterId, test]) =>
    isFinished(test)
      ? []
      : [{ chapter: find(chapters, chapterId), doneShare: test.answers.length / test.questions.length }],
  );
}

function paragraphRecord(paragraph: StoredParagraph, viewer: Viewer): Paragraph {
  const { id, title, number, topics } = paragraph;
  const rows = topics.map((topic) => topicRow(topic, viewer));
  // The full time covers all questions of all topics. With 600 seconds, the short form gets 600 *
  // 0.4 = 240.
  const full = timeFor(topics.flatMap(questionsOfTopic));
  // A topic counts as practised only at exactly 100 percent, and a paragraph without topics has no
  // tests.
  return {
    id,
    title,
    title_number: number,
    topics: rows,
    topics_count: rows.length,
    topics_practiced_count: rows.filter((row) => row.exercise_progress_percentage === 100).length,
    has_tests: topics.length > 0,
    time_estimates_in_seconds: { short: Math.round(full * shortShare), full },
  };
}

/** The topics that went wrong in a test. */
function toDoTopics(test: StoredExercise, viewer: Viewer): ToDoTopics {
  // A topic with exactly the pass percentage is not weak.
  const isWeak = (topicId: number) => countOnTopic(test, topicId).percentage < passPercentage;
  const tested = testedParagraphs(test);
  // Once a test is mastered nothing is left to do, whatever its answers were.
  const weak = test.isMastered ? [] : tested.flatMap(({ topics }) => topics.filter(({ id }) => isWeak(id)));
  // A higher id means a later exercise, so this asks whether the topic was practised after the
  // test.
  const practisedSince = ({ id }: { id: number }) =>
    exercisesOf(viewer.world).some((other) => other.made.topic_id === id && other.id > test.id);
  // All tested paragraphs are listed, and those with at least one weak topic are recommended. The
  // topics are the weak ones only.
  return {
    paragraphs: tested.map((paragraph) => ({
      ...paragraphRecord(paragraph, viewer),
      recommended: paragraph.topics.some((topic) => weak.includes(topic)),
    })),
    topics: weak.map((topic) => topicRow(topic, viewer)),
    topics_count: weak.length,
    topics_practiced_count: weak.filter(practisedSince).length,
  };
}

function chapterRecord(chapter: StoredChapter, viewer: Viewer): Chapter {
  const { id, title, number, book, isDraft } = chapter;
  const card = bookCard(book, viewer);
  const subject = subjectRecord(book.method.subject, viewer);
  const own = listsInChapter(viewer.world, chapter);
  // Word lists that users have shared, still active, in the language of the subject. They need not
  // belong to this chapter.
  const others = listsOf(viewer.world).filter(
    (list) =>
      list.ownerId && list.shared && list.status === 'active' && list.languages.some((code) => code === subject.locale),
  );
  const toItems = (lists: typeof own) => lists.map((list) => listItem(list, viewer));
  const isNext = book.type === 'next';
  // Only "next" books have summaries and tests, and they split their lists into those of the
  // chapter and those of users. Other books get core_lists instead, so a client has to look at
  // book_type or at which key is there.
  return {
    id,
    title,
    title_number: number,
    title_display: itemOf('chapter', id, viewer)?.title ?? '',
    book_id: book.id,
    book_name: book.name,
    book_type: book.type,
    book_cover_picture_url: card.cover_picture_url,
    book_grade_display: card.book_grade_display,
    book_edition_number: book.edition,
    subject,
    subject_name: subject.name,
    breadcrumbs: itemOf('chapter', id, viewer)?.crumbs ?? [],
    is_method_specific: false,
    has_summary: isNext,
    has_tests: isNext,
    ...(isNext ? { lists: { highlighted: toItems(own), other: toItems(others) } } : { core_lists: toItems(own) }),
    user_can_only_see_lists: isDraft,
    finished_diagnostic_exercise_id: testsOn(chapter, viewer).findLast(isFinished)?.id,
    user_requested_lesson: hasRequested(id, viewer),
    tutoring_banner: lessonBannerOf(id, viewer),
  };
}
