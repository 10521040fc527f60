/*
 * Turns stored questions and answers into the records that the pages show, seen through the eyes
 * of one viewer. questionRecord filters the answers by visibility and passes them to answerRecord,
 * and both add their writer through author, which works out points and rank again each time. What
 * a viewer may do, such as editing or flagging, is derived from the viewer's id and the stored
 * reports.
 */
import type { QnaAnswer, QnaQuestion, QnaRank, QnaUser } from '../../src/quizzes/records.ts';
import { publicUser } from '../accounts/people.ts';
import { dateOf } from '../content/progress.ts';
import { subjectCrumb, subjectRecord } from '../content/records.ts';
import { type Viewer, wordFor } from '../server/request.ts';
import { isVisible, questionsOf, reportsOf, type StoredAnswer, type StoredQuestion } from './communityStore.ts';
import * as texts from './communityTexts.ts';

/**
 * The order matters: author takes the last rank whose threshold is reached, so thresholds must go
 * up. The list of picture names goes by position and needs an entry for each rank.
 */
export const ranks: QnaRank[] = texts.ranks.map(([title, points_threshold, description], index) => ({
  id: index + 1,
  title,
  points_threshold,
  description,
  logo_url: `/pictures/achievement${['', '-early', '-streak', ''][index]}.svg`,
}));

/**
 * Adds the stored number to the likes given by users, so a vote changes the set and leaves votes
 * alone.
 */
const votesOf = ({ votes, likedBy }: StoredAnswer) => votes + likedBy.size;

/** 5 for a like, 10 for an answer, 50 for one that a tutor has marked. */
export function pointsOf(userId: number, { world }: Viewer) {
  // Reads all questions and not just the visible ones, so the points of a user are the same
  // whoever looks.
  const own = questionsOf(world).flatMap(({ answers }) => answers.filter((answer) => answer.userId === userId));
  // A marked answer with three votes gives 10 + 15 + 50 = 75; someone without answers has 0.
  return own.reduce((sum, answer) => sum + 10 + votesOf(answer) * 5 + (answer.isCorrect ? 50 : 0), 0);
}

/**
 * There is no role in the account for this; it depends on one fixed username.
 */
const isTutor = (userId: number, { world }: Viewer) =>
  world.accounts.some(({ id, username }) => id === userId && username === 'jasper');

function author(userId: number, viewer: Viewer): QnaUser {
  const account = viewer.world.accounts.find(({ id }) => id === userId);
  const points = pointsOf(userId, viewer);
  // With thresholds of 0, 100 and 500, for example, 120 points give the second rank. A threshold
  // of 0 is needed for users without points to have a title.
  const rank = ranks.findLast(({ points_threshold }) => points >= points_threshold);
  return {
    ...publicUser(viewer, userId),
    first_name: account?.first_name,
    last_name: account?.last_name,
    grade_display: account?.formatted_grade,
    employee: false,
    tutor: isTutor(userId, viewer),
    highlighted_achievement: userId === 1 ? { id: 1, title: wordFor(viewer, 'Early bird', 'Vroege vogel') } : undefined,
    qna_points: points,
    qna_rank_and_points_display: `${rank?.title} · ${points}`,
  };
}

/**
 * For a visitor the key starts with undefined, which is why the callers check the user id first.
 */
const hasReported = (kind: string, id: number, { world, userId }: Viewer) =>
  reportsOf(world).has(`${userId}/${kind}/${id}`);

export function questionRecord(question: StoredQuestion, viewer: Viewer): QnaQuestion {
  const { id, userId, contents, subject, topic, attachments, isPinned, isClosed, at } = question;
  // Counts, the correct mark and the right to edit below all rest on this filtered list, so they
  // agree with the answers that are shown.
  const answers = question.answers.filter((answer) => isVisible(answer, viewer));
  // The first line serves as the title and the rest as the body. When the first line is longer
  // than 80 characters, the title is cut and the body repeats the full contents, so no text is
  // lost.
  const [title = '', ...rest] = contents.split('\n');
  // A visitor has no user id, so this is false for them; can_flag therefore needs its own check
  // for being signed in.
  const isOwn = userId === viewer.userId;
  // Made once and then divided by from_tutor, so an answer lands in exactly one of the two groups.
  const records = answers.map((answer) => answerRecord(answer, question, viewer));
  return {
    id,
    title: title.length > 80 ? `${title.slice(0, 80)}…` : title,
    body: title.length > 80 ? contents : rest.join('\n').trim(),
    contents,
    truncated_contents: contents.replace(/\s+/g, ' ').slice(0, 160),
    subject: subjectRecord(subject, viewer),
    topic: topic && { id: topic.id, title: topic.title, topic_subcategory_name: topic.part },
    user: author(userId, viewer),
    created_at: dateOf(at),
    answers_count: answers.length,
    correct_answer: answers.some(({ isCorrect }) => isCorrect),
    statuses: isPinned ? ['pinned'] : [],
    qna_attachments: attachments,
    tutor_qna_answers: records.filter(({ from_tutor }) => from_tutor),
    other_qna_answers: records.filter(({ from_tutor }) => !from_tutor),
    can_edit: isOwn && answers.length === 0,
    can_flag: viewer.userId !== undefined && !isOwn && !hasReported('question', id, viewer),
    can_answer: viewer.userId !== undefined,
    closed: Boolean(isClosed),
    requires_forced_moderation: Boolean(question.isUnapproved),
    breadcrumbs: [
      { type: 'qna_question', name: wordFor(viewer, 'Questions', 'Vragen') },
      { ...subjectCrumb(subject, viewer), type: 'forum_subject' },
    ],
  };
}

/**
 * Takes the question along for its id and contents only. Using the full questionRecord here would
 * go round in circles, as that one calls this function for its answers.
 */
export function answerRecord(answer: StoredAnswer, question: StoredQuestion, viewer: Viewer): QnaAnswer {
  const { id, userId, body, isCorrect, likedBy, attachments, at } = answer;
  const isOwn = userId === viewer.userId;
  return {
    id,
    body,
    correct: isCorrect,
    qna_attachments: attachments,
    qna_question: { id: question.id, contents: question.contents },
    qna_votes_count: votesOf(answer),
    is_upvoted: viewer.userId !== undefined && likedBy.has(viewer.userId),
    is_own_answer: isOwn,
    can_edit: isOwn,
    can_flag: viewer.userId !== undefined && !isOwn && !hasReported('answer', id, viewer),
    from_tutor: isTutor(userId, viewer),
    user: author(userId, viewer),
    created_at: dateOf(at),
    requires_forced_moderation: Boolean(answer.isUnapproved),
  };
}
