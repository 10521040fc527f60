/*
 * Serves quizzes as a whole: showing, making, changing, removing and copying them. A request finds
 * its quiz through quizOf, or through ownQuizOf when it is going to change it, and the answer is
 * mostly built by quizRecord. New quizzes and copies both go through addQuiz, which gives out the
 * numbers that the question editor relies on.
 */
import type { Context } from 'hono';
import type { QuizSettings, UserQuiz } from '../../src/quizzes/records.ts';
import { publicUser } from '../accounts/people.ts';
import { subjects, topics } from '../content/curriculum.ts';
import { isFinished, progressOn, topicRow } from '../content/progress.ts';
import { find, subjectCrumb, subjectRecord } from '../content/records.ts';
import { suggestedSubjects } from '../content/subjects.ts';
import { refuse, type SandboxApp, type SandboxEnv, userOf, type Viewer, viewerOf } from '../server/request.ts';
import { nextQuizId, quizzesOf, type StoredQuiz } from './store.ts';

/** Quizzes and their settings. Their questions are written elsewhere. */
export function mountUserQuizzes(app: SandboxApp) {
  app.get('/api/v3/public/user_quizzes/:id', (c) => c.json({ user_quiz: quizRecord(quizOf(c), viewerOf(c)) }));
  app.post('/api/v3/user_quizzes', async (c) => {
    const { user_quiz: settings } = await c.req.json<{ user_quiz: QuizSettings }>();
    // The quiz starts with defaults, and the settings sent are laid over them just as in a later
    // change. It is therefore shared unless the request says otherwise.
    const quiz = addQuiz(c, {
      title: settings.title ?? '',
      description: '',
      subject: find(subjects, settings.subject_id),
      topicIds: [],
      shared: true,
      questions: [],
    });
    Object.assign(quiz, readSettings(settings));
    return c.json({ user_quiz: quizRecord(quiz, viewerOf(c)), suggested_subjects: suggestedSubjects(viewerOf(c)) });
  });
  app.patch('/api/v3/user_quizzes/:id', async (c) => {
    // Ownership is checked before anything is written. The quiz is the stored object itself, so
    // assigning to it is the save.
    const quiz = ownQuizOf(c);
    Object.assign(quiz, readSettings((await c.req.json<{ user_quiz: QuizSettings }>()).user_quiz));
    return c.json({ user_quiz: quizRecord(quiz, viewerOf(c)) });
  });
  app.delete('/api/v3/user_quizzes/:id', (c) => {
    const quizzes = quizzesOf(c.get('world'));
    // ownQuizOf runs before the splice, so a refusal leaves the list whole. It returns the very
    // object in the list, which indexOf therefore finds.
    quizzes.splice(quizzes.indexOf(ownQuizOf(c)), 1);
    return c.body(null, 204);
  });
  app.post('/api/v3/user_quizzes/:id/duplicate', (c) => {
    const original = quizOf(c);
    // Called only for its refusal: a quiz that is not shared can be copied by its owner alone.
    if (!original.shared) ownQuizOf(c);
    // The copy takes the published questions, so drafts in the editor stay behind. Title, topics
    // and sharing come along.
    return c.json({ user_quiz: { id: addQuiz(c, original).id } });
  });
}

/**
 * Without a second argument the number comes from the path.
 */
function quizOf(c: Context<SandboxEnv>, quizId = Number(c.req.param('id'))): StoredQuiz {
  const quiz = quizzesOf(c.get('world')).find(({ id }) => id === quizId);
  return quiz ?? refuse(404, { error: 'There is no such quiz' });
}

/** A quiz that its owner may change. */
export function ownQuizOf(c: Context<SandboxEnv>, quizId?: number): StoredQuiz {
  const quiz = quizOf(c, quizId);
  return quiz.ownerId === userOf(c).id ? quiz : refuse(403, { error: 'The quiz belongs to somebody else' });
}

/** Its questions get numbers of their own. */
function addQuiz(c: Context<SandboxEnv>, content: Omit<StoredQuiz, 'id' | 'ownerId' | 'createdAt'>): StoredQuiz {
  const id = nextQuizId(c.get('world'));
  // The second question of quiz 12 becomes 120002, from which the editor works out the quiz again.
  // The copy is shallow: answers remain the same objects as in the original, so replace them and
  // do not change them in place.
  const questions = content.questions.map((question, place) => ({ ...question, id: id * 10_000 + place + 1 }));
  // The spread stands first, so that the new number, owner and time win over those of a copied
  // quiz.
  const quiz = { ...content, id, questions, ownerId: userOf(c).id, createdAt: Date.now() };
  quizzesOf(c.get('world')).push(quiz);
  return quiz;
}

/** What is not sent stays as it is. */
const readSettings = ({ title, description, subject_id, shared, topic_ids }: QuizSettings): Partial<StoredQuiz> => ({
  ...(title !== undefined && { title }),
  ...(description !== undefined && { description }),
  ...(subject_id !== undefined && { subject: find(subjects, subject_id) }),
  ...(shared !== undefined && { shared }),
  ...(topic_ids && { topicIds: topic_ids.map(Number) }),
});

function quizRecord(quiz: StoredQuiz, viewer: Viewer): UserQuiz {
  const { id, title, description, ownerId, shared, subject, questions } = quiz;
  // Compared strictly, which is why readSettings turns the ids sent into numbers. The result
  // follows the order of the curriculum and not that of the ids.
  const own = topics.filter((topic) => quiz.topicIds.includes(topic.id));
  // At most four topics of the subject, used below only when the quiz has no topics of its own.
  const popular = topics.filter((topic) => topic.subject === subject).slice(0, 4);
  const { latest, percentage, exercises } = progressOn('user_quiz_id', id, viewer);
  // Somebody who has not started, or has finished, gets neither an exercise nor a percentage: both
  // stay undefined and drop out of the JSON.
  const isUnderWay = latest !== undefined && !isFinished(latest);
  return {
    id,
    title,
    description,
    creator: publicUser(viewer, ownerId),
    own_quiz: ownerId === viewer.userId,
    shared,
    questions_count: questions.length,
    subject: subjectRecord(subject, viewer),
    topics: own.map((topic) => ({ id: topic.id, title: topic.title })),
    breadcrumbs: [subjectCrumb(subject, viewer)],
    exercise_id: isUnderWay ? latest.id : undefined,
    quiz_progress_percentage: isUnderWay ? percentage : undefined,
    exercises,
    related_topics: (own.length ? own : popular).map((topic) => topicRow(topic, viewer)),
    related_topics_type: own.length ? 'linked' : 'popular',
  };
}
