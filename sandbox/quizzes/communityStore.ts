/*
 * Keeps the community's questions and answers for a world, with the reports about them, and
 * decides who may see which entry. The plans in communityTexts.ts become stored questions here,
 * and their place in that list gives both number and age. visibleQuestions puts the whole list
 * through isVisible for one viewer, while countUnapproved reads the bare list, so that it also
 * finds what is still waiting.
 */
import type { QnaAttachment } from '../../src/quizzes/records.ts';
import { type StoredSubject, type StoredTopic, subjects, topics } from '../content/curriculum.ts';
import type { Viewer } from '../server/request.ts';
import { stateOf, type World } from '../server/world.ts';
import * as texts from './communityTexts.ts';

export interface StoredAnswer {
  id: number;
  userId: number;
  body: string;
  isCorrect: boolean;
  isUnapproved?: boolean;
  /** Likes of people outside the school. */
  votes: number;
  /**
   * Kept apart from votes, and as a Set, so that the same number counts once however often it is
   * added.
   */
  likedBy: Set<number>;
  attachments: QnaAttachment[];
  at: number;
}
export interface StoredQuestion {
  id: number;
  userId: number;
  contents: string;
  subject: StoredSubject;
  topic?: StoredTopic;
  attachments: QnaAttachment[];
  isPinned?: boolean;
  isClosed?: boolean;
  /** Only its author sees it until a tutor has looked at it. */
  isUnapproved?: boolean;
  answers: StoredAnswer[];
  at: number;
}

const hourMs = 3_600_000;

export const questionsOf = stateOf((world): StoredQuestion[] => {
  // A username without an account gives 0 and no error.
  const userNamed = (username: string) => world.accounts.find((account) => account.username === username)?.id ?? 0;
  return texts.questions.map(({ by, subject, topic, text, picture, isPinned, isClosed, answers = [] }, index) => {
    // Number 1 has been removed.
    const id = texts.questions.length - index + 1;
    // Age grows with the square of the place: 2 hours for the first question, 11 for the second,
    // 38 for the third. Answers follow at steps of one hour, so the first question has room for
    // just one answer that lies in the past.
    const at = Date.now() - (index * index * 9 + 2) * hourMs;
    const image = picture && `/pictures/${picture}.svg`;
    return {
      id,
      userId: userNamed(by),
      contents: text,
      subject: subjects.find(({ english }) => english === subject) ?? (subjects[0] as StoredSubject),
      topic: topics.find(({ title }) => title === topic),
      attachments: image ? [{ id, image, file_name: 'exercise.svg' }] : [],
      isPinned,
      isClosed,
      answers: answers.map(({ by: author, text: body, votes = 0, isCorrect = false }, place) => ({
        id: id * 100 + place,
        userId: userNamed(author),
        body,
        isCorrect,
        votes,
        likedBy: new Set<number>(),
        attachments: [],
        at: at + (place + 1) * hourMs,
      })),
      at,
    };
  });
});
/** What users have reported, as `<user id>/<kind>/<id>`. */
export const reportsOf = stateOf(() => new Set<string>());

/** Everybody sees what a tutor has approved, and authors what they have written themselves. */
export const isVisible = (entry: { userId: number; isUnapproved?: boolean }, { userId }: Viewer) =>
  !entry.isUnapproved || entry.userId === userId;
export const visibleQuestions = (viewer: Viewer) =>
  questionsOf(viewer.world).filter((question) => isVisible(question, viewer));
export const countUnapproved = (world: World, userId: number) =>
  questionsOf(world).filter((question) => question.userId === userId && question.isUnapproved).length;
