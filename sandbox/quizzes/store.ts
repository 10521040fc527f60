/*
 * Lays out the quizzes that a world starts with, and where new quizzes take their numbers from.
 * Each row of the plan becomes one stored quiz: topic titles are looked up in the curriculum, and
 * questions come from the row's own lines or else from those topics. The rows are worked out per
 * world, so a change in one world leaves the others as they were.
 */
import { type StoredSubject, subjects, topics } from '../content/curriculum.ts';
import { questionsOfTopic, readQuestions, type StoredQuestion } from '../content/questions.ts';
import { numbersFrom, stateOf } from '../server/world.ts';
import { capitals, eighties } from './questionLines.ts';

export interface StoredQuiz {
  id: number;
  ownerId: number;
  title: string;
  description: string;
  subject: StoredSubject;
  /** The numbers of the topics that it is about. */
  topicIds: number[];
  shared: boolean;
  questions: StoredQuestion[];
  createdAt: number;
}

/**
 * A day in milliseconds, the unit of `Date.now()`.
 */
const dayMs = 86_400_000;
const [emma, sem, noor] = [1, 2, 3];

/** Owner, title, subject, the topics that it is about, and more. Without questions of its own it asks those of its topics. */
const plan: [number, string, string, string[], { lines?: string; description?: string; shared?: boolean }?][] = [
  [
    noor,
    'All tenses',
    'English',
    ['The present simple', 'The past simple', 'The present perfect'],
    { description: 'Do this one before Friday. Then you know which tenses you should look at again.' },
  ],
  [sem, 'Cells and DNA', 'Biology', ['The parts of a cell', 'DNA and genes']],
  [emma, 'Powers and roots, for the test of Thursday', 'Mathematics', ['Powers and roots'], { shared: false }],
  [emma, 'The Romans', 'History', ['The Roman army']],
  [noor, 'Music of the eighties', 'Music', [], { lines: eighties }],
  [emma, 'Not a single question yet', 'English', [], { lines: '' }],
  [noor, 'Capitals of Europe', 'Geography', [], { lines: capitals, description: 'From Lisbon to Helsinki.' }],
  [
    sem,
    'Everything about water, rivers, dykes, polders and the sea that was ever asked in a test of Mr Van den Heuvel',
    'Geography',
    ['The water cycle', 'Rivers', 'Dykes and polders'],
  ],
];

export const quizzesOf = stateOf((): StoredQuiz[] =>
  plan.map(([ownerId, title, subjectName, topicTitles, { lines, description = '', shared = true } = {}], index) => {
    const id = index + 1;
    // The curriculum sets the order here, not the row, and a title that matches no topic drops out
    // without an error.
    const own = topics.filter((topic) => topicTitles.includes(topic.title));
    // Compares with undefined, so a row that has lines never falls back on its topics.
    const questions = lines === undefined ? own.flatMap(questionsOfTopic) : readQuestions(lines);
    // Questions are copied and numbered by quiz, since two quizzes may share a topic: quiz 3
    // starts at 30001. Quiz 8 dates from 40 days ago.
    return {
      id,
      ownerId,
      title,
      description,
      subject: subjects.find(({ english }) => english === subjectName) ?? (subjects[0] as StoredSubject),
      topicIds: own.map((topic) => topic.id),
      shared,
      questions: questions.map((question, place) => ({ ...question, id: id * 10_000 + place + 1 })),
      createdAt: Date.now() - id * 5 * dayMs,
    };
  }),
);
/**
 * Eight rows take the numbers 1 to 8, so this begins at 9.
 */
export const nextQuizId = numbersFrom(plan.length + 1);
