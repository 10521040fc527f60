/*
 * Serves the questions that pupils ask each other, with their answers, votes and reports. Reading
 * mostly starts from visibleQuestions, so a list holds what this viewer may see, and is then
 * filtered, cut into a page and turned into records. Writing changes the stored question or answer
 * in place and returns its new record. New and edited texts pass through needsApproval, and
 * attachments through changeAttachments, so creating and editing follow the same rules.
 */
import type { Context } from 'hono';
import type { QnaAnswerBody, QnaAttachment, QnaAttachmentChange, QnaQuestionBody } from '../../src/quizzes/records.ts';
import { chapters, type StoredTopic, schoolTracks, subjects, topics } from '../content/curriculum.ts';
import { find, subjectRecord, topicsIn } from '../content/records.ts';
import { filterRows } from '../server/filters.ts';
import { refuse, type SandboxApp, type SandboxEnv, userOf, type Viewer, viewerOf, wordFor } from '../server/request.ts';
import type { Account } from '../server/world.ts';
import { answerRecord, pointsOf, questionRecord, ranks } from './communityRecords.ts';
import {
  isVisible,
  questionsOf,
  reportsOf,
  type StoredAnswer,
  type StoredQuestion,
  visibleQuestions,
} from './communityStore.ts';
import { reasons } from './communityTexts.ts';

/**
 * Shared by the search and the other lists, so paging works in the same steps throughout.
 */
const pageSize = 10;

/** Questions of pupils, and who answers them. */
export function mountCommunity(app: SandboxApp) {
  app.get('/api/v3/public/qna/ranks', (c) => c.json({ qna_ranks: ranks }));
  app.get('/api/v3/public/qna/questions', (c) => {
    const viewer = viewerOf(c);
    // The direction is taken out of the query because the sorting is done here, before filterRows
    // sees the rest.
    const { sort_direction, ...query } = c.req.query();
    const all = visibleQuestions(viewerOf(c));
    // Newest first when the client asks for desc; otherwise the stored order is kept. toSorted
    // makes a copy, so the array it is given is not rearranged. The limit comes after the spread
    // and therefore wins over one sent by the client.
    const found = filterRows(sort_direction === 'desc' ? all.toSorted((one, other) => other.at - one.at) : all, {
      query: { ...query, limit: `${pageSize}` },
      searchType: 'qna_questions',
      textOf: ({ contents, topic }) => `${contents} ${topic?.title}`,
      facets: {
        subject_id: ({ subject }) => [{ id: subject.id, name: subjectRecord(subject, viewer).name }],
        grade_number: (question) => yearOf(question.userId, viewer),
        status: ({ answers }) => [
          answers.length
            ? { id: 'answered', name: wordFor(viewer, 'Answered', 'Beantwoord') }
            : { id: 'unanswered', name: wordFor(viewer, 'Not answered yet', 'Nog niet beantwoord') },
        ],
      },
      tracksOf: (question) => tracksOf(question.userId, viewer),
    });
    // Records are made after the filtering, so only the rows on the page go through
    // questionRecord.
    return c.json({ ...found, results: found.results.map((question) => questionRecord(question, viewer)) });
  });
  app.get('/api/v3/public/qna/questions/:id', (c) => {
    const all = questionsOf(c.get('world'));
    const asked = Number(c.req.param('id'));
    // Ids go up, so a missing id below an existing one must have been handed out before. With
    // questions 5 and 7 stored, 6 counts as removed and gets an empty object, while 9 goes on to
    // questionOf. A question that is stored but hidden from the viewer also goes on to questionOf.
    const wasRemoved = all.every(({ id }) => id !== asked) && all.some(({ id }) => id > asked);
    return c.json({ qna_question: wasRemoved ? {} : questionRecord(questionOf(c), viewerOf(c)) });
  });
  app.get('/api/v3/public/qna/questions/:id/related_questions', (c) => {
    const { id, subject } = questionOf(c);
    // Subjects are compared as objects, which works because a stored question refers to the shared
    // subject and holds no copy of it.
    const others = visibleQuestions(viewerOf(c)).filter((other) => other.subject === subject && other.id !== id);
    return c.json({ ...relatedPage(others, c), label: subjectRecord(subject, viewerOf(c)).name });
  });
  app.get('/api/v3/public/topics/:id/qna_questions', (c) => {
    const topic = find(topics, c.req.param('id'));
    return c.json(relatedPage(questionsAbout([topic], c), c));
  });
  app.get('/api/v3/public/chapters/:id/qna_questions', (c) =>
    c.json(relatedPage(questionsAbout(topicsIn(find(chapters, c.req.param('id'))), c), c)),
  );

  app.get('/api/v3/qna/my_questions', (c) => c.json(questionsBy(userOf(c).id, c)));
  app.get('/api/v3/qna/my_answers', (c) => c.json(answersBy(userOf(c).id, c)));
  app.get('/api/v3/public/users/:username/qna_questions', (c) => {
    // authorOf refuses an unknown name, so the page is built for an existing account. The same
    // total is sent twice, as total_count and as questions_count.
    const page = questionsBy(authorOf(c), c);
    const deleted = { deleted_questions_count: 0, deleted_questions_percentage: 0 };
    return c.json({ ...page, ...deleted, questions_count: page.total_count });
  });
  app.get('/api/v3/public/users/:username/qna_answers', (c) => {
    const page = answersBy(authorOf(c), c);
    const deleted = { deleted_answers_count: 0, deleted_answers_percentage: 0 };
    return c.json({ ...page, ...deleted, answers_count: page.total_count, points: pointsOf(authorOf(c), viewerOf(c)) });
  });

  app.post('/api/v3/qna/questions', async (c) => {
    const { qna_question: body } = await c.req.json<{ qna_question: QnaQuestionBody }>();
    // The whole store and not the visible part: the highest id must include questions this user
    // cannot see, or a new question could get an id that is already in use. The 0 makes the first
    // id 1 in an empty store.
    const all = questionsOf(c.get('world'));
    const question: StoredQuestion = {
      id: Math.max(0, ...all.map(({ id }) => id)) + 1,
      userId: userOf(c).id,
      answers: [],
      at: Date.now(),
      isUnapproved: needsApproval(body.contents, body.qna_attachments_attributes, userOf(c)),
      ...readQuestion(body, []),
    };
    // Put in front, so a list without a sort direction also starts with the newest question.
    all.unshift(question);
    return c.json({ qna_question: questionRecord(question, viewerOf(c)) });
  });
  app.patch('/api/v3/qna/questions/:id', async (c) => {
    const question = questionOf(c);
    if (question.userId !== userOf(c).id) refuse(403, { error: 'The question belongs to somebody else' });
    const { qna_question: body } = await c.req.json<{ qna_question: QnaQuestionBody }>();
    // Works in one direction: an edit can make a question wait for approval, but removing the link
    // again does not release it.
    question.isUnapproved ||= needsApproval(body.contents, body.qna_attachments_attributes, userOf(c));
    // Passes the present attachments along, because the client sends changes to them and not the
    // full set.
    Object.assign(question, readQuestion(body, question.attachments));
    return c.json({ qna_question: questionRecord(question, viewerOf(c)) });
  });
  // Anyone signed in can answer, also the one who asked, unless the question is closed.
  app.post('/api/v3/qna/questions/:id/answers', async (c) => {
    const question = questionOf(c);
    if (question.isClosed) refuse(422, { error: 'This question takes no more answers' });
    const { qna_answer: body } = await c.req.json<{ qna_answer: QnaAnswerBody }>();
    const answer: StoredAnswer = {
      id: question.id * 100 + question.answers.length,
      userId: userOf(c).id,
      body: body.body,
      isCorrect: false,
      isUnapproved: needsApproval(body.body, body.qna_attachments_attributes, userOf(c)),
      votes: 0,
      likedBy: new Set(),
      attachments: changeAttachments([], body.qna_attachments_attributes),
      at: Date.now(),
    };
    question.answers.push(answer);
    return c.json({ qna_answer: answerRecord(answer, question, viewerOf(c)) });
  });
  app.patch('/api/v3/qna/questions/:id/answers/:answerId', async (c) => {
    const question = questionOf(c);
    const answer = question.answers.find(({ id }) => id === Number(c.req.param('answerId')));
    // Also catches an answer that does not exist: undefined equals no user id, so that request
    // gets 403 as well. After this line the answer is known to be there.
    if (answer?.userId !== userOf(c).id) return refuse(403, { error: 'The answer belongs to somebody else' });
    const { qna_answer: body } = await c.req.json<{ qna_answer: QnaAnswerBody }>();
    answer.isUnapproved ||= needsApproval(body.body, body.qna_attachments_attributes, userOf(c));
    answer.body = body.body;
    // Unlike the text, which is replaced, the attachments are merged with what the answer already
    // had.
    answer.attachments = changeAttachments(answer.attachments, body.qna_attachments_attributes);
    return c.json({ qna_answer: answerRecord(answer, question, viewerOf(c)) });
  });
  app.post('/api/v3/qna/answers/:id/votes', (c) => {
    const { id: userId } = userOf(c);
    // The path names no question, so the answers of all questions are searched and the answer id
    // has to be unique by itself.
    const answers = questionsOf(c.get('world')).flatMap((question) => question.answers);
    const answer = find(answers, c.req.param('id'));
    // A switch: a second vote by the same user takes the first one back. The set keeps a user from
    // counting twice.
    if (!answer.likedBy.delete(userId)) answer.likedBy.add(userId);
    return c.body(null, 204);
  });

  // Questions and answers have the same two routes, which differ in the word in the path and in
  // the field names.
  for (const kind of ['question', 'answer']) {
    app.get(`/api/v3/qna/${kind}_flagging_reasons`, (c) => {
      // The return value is dropped; the call is there for what it does with the request itself.
      userOf(c);
      // Ids are positions counted from 1, so changing the order of the reasons changes what an id
      // means.
      const all = reasons.map((reason, index) => ({ id: index + 1, reason }));
      return c.json({ [`qna_${kind}_flagging_reasons`]: all });
    });
    app.post(`/api/v3/qna/flagged_${kind}s`, async (c) => {
      // Must have the same form as the key that hasReported builds, such as 3/question/12, because
      // that is how the record knows that the viewer can no longer flag it. The reason that was
      // sent is not kept.
      reportsOf(c.get('world')).add(`${userOf(c).id}/${kind}/${(await c.req.json())[`qna_${kind}_id`]}`);
      return c.body(null, 204);
    });
  }
}

/**
 * Looks among visible questions only, so reading, editing and answering treat a hidden question
 * like one that does not exist.
 */
function questionOf(c: Context<SandboxEnv>): StoredQuestion {
  return find(visibleQuestions(viewerOf(c)), c.req.param('id'));
}

/** Tutors look first at what new users write, at pictures and at links. */
const needsApproval = (text: string, pictures: QnaAttachmentChange[] = [], { new_user }: Account) =>
  new_user || text.includes('http') || pictures.some(({ id, _destroy }) => !id && !_destroy);
/**
 * Gives the id that belongs to the name in the path. Since refuse stands behind ??, callers can
 * use the outcome as a number without a check.
 */
const authorOf = (c: Context<SandboxEnv>) =>
  c.get('world').accounts.find(({ username }) => username === c.req.param('username'))?.id ??
  refuse(404, { error: 'Nobody has this name' });

/**
 * Takes the last character of the grade as the year: a grade that ends in 4 gives [4]. Without an
 * account or a grade the array is empty, and the question falls under no year.
 */
const yearOf = (userId: number, { world }: Viewer) => {
  const grade = world.accounts.find(({ id }) => id === userId)?.formatted_grade;
  return grade ? [Number(grade.at(-1))] : [];
};
/**
 * Looks for the level inside the lowercase text of the grade, so one grade can belong to several
 * tracks. No grade means no tracks.
 */
const tracksOf = (userId: number, { world }: Viewer) => {
  const grade = world.accounts.find(({ id }) => id === userId)?.formatted_grade?.toLowerCase() ?? '';
  return schoolTracks.filter(({ level }) => grade.includes(level)).map(({ id, name }) => ({ id, name }));
};

/**
 * total_count is taken before cutting, so the client knows whether more follows. Of 23 rows,
 * offset 20 gives the last three and still reports 23; an offset past the end gives an empty page.
 */
function pageOf<Row>(rows: Row[], c: Context<SandboxEnv>) {
  const offset = Number(c.req.query('offset') ?? 0);
  return { results: rows.slice(offset, offset + pageSize), total_count: rows.length };
}
/**
 * The same page as pageOf makes, but with the rows under the name that these routes use.
 */
function relatedPage(questions: StoredQuestion[], c: Context<SandboxEnv>) {
  const { results, total_count } = pageOf(questions, c);
  return { qna_questions: results.map((question) => questionRecord(question, viewerOf(c))), total_count };
}
/**
 * Questions without a topic are left out. Topics are compared as objects, so some must hold the
 * shared ones from the curriculum.
 */
const questionsAbout = (some: StoredTopic[], c: Context<SandboxEnv>) =>
  visibleQuestions(viewerOf(c)).filter(({ topic }) => topic && some.includes(topic));

function questionsBy(userId: number, c: Context<SandboxEnv>) {
  const page = pageOf(
    visibleQuestions(viewerOf(c)).filter((question) => question.userId === userId),
    c,
  );
  return { ...page, results: page.results.map((question) => questionRecord(question, viewerOf(c))) };
}
function answersBy(userId: number, c: Context<SandboxEnv>) {
  // Both have to be visible: an answer is left out when its question is hidden, and also when the
  // answer itself is. The question stays with the answer because answerRecord needs it.
  const all = visibleQuestions(viewerOf(c)).flatMap((question) =>
    question.answers
      .filter((answer) => answer.userId === userId && isVisible(answer, viewerOf(c)))
      .map((answer) => ({ answer, question })),
  );
  const page = pageOf(all, c);
  return {
    ...page,
    results: page.results.map(({ answer, question }) => answerRecord(answer, question, viewerOf(c))),
  };
}

/**
 * The part of a question that its writer controls, used for creating and for editing. Author,
 * time, answers and approval are left out on purpose of the merge, so an edit cannot overwrite
 * them.
 */
const readQuestion = (body: QnaQuestionBody, attachments: QnaAttachment[]) => ({
  contents: body.contents,
  subject: find(subjects, body.subject_id),
  topic: body.topic_id ? find(topics, body.topic_id) : undefined,
  attachments: changeAttachments(attachments, body.qna_attachments_attributes),
});

/**
 * Returns a new array and leaves held as it was. A change with an id and _destroy removes, one
 * with neither adds, and one with just an id has no effect.
 */
function changeAttachments(held: QnaAttachment[], changes: QnaAttachmentChange[] = []): QnaAttachment[] {
  const removed = changes.filter(({ _destroy }) => _destroy).map(({ id }) => id);
  const added = changes.filter(({ id, _destroy }) => !id && !_destroy);
  // Counted from all held attachments, including those about to go, so a new picture does not take
  // over an id removed in the same request. Holding 1 and 4, removing 4 and adding one gives 1 and
  // 5.
  const next = Math.max(0, ...held.map(({ id }) => id)) + 1;
  return [
    ...held.filter(({ id }) => !removed.includes(id)),
    ...added.map(({ image = '', file_name = '' }, index) => ({ id: next + index, image, file_name })),
  ];
}
