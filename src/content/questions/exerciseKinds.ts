import { TEST_TYPES } from '../../core/constants.ts';
import { PAGE_SOURCES } from '../../core/events/events.ts';
import type { ContentExercise } from './records.ts';

type Titles = Partial<Omit<ContentExercise, 'id'>>;

/** The kinds of exercises, as they stand in addresses. */
export type ExerciseKind = (typeof TEST_TYPES)[keyof typeof TEST_TYPES];

export const isExerciseKind = (text: string | undefined): text is ExerciseKind =>
  Object.values<string | undefined>(TEST_TYPES).includes(text);

const test = {
  title: 'titles.diagnostic_test',
  source: PAGE_SOURCES.DIAGNOSTIC_TEST,
  // A preview is a quiz.
  getTitleProps: ({ chapter_title, user_quiz_title = '' }: Titles) => ({
    chapterTitle: chapter_title ?? user_quiz_title,
  }),
} as const;
const getExamTitle = ({ exam_title = '' }: Titles) => ({ examTitle: exam_title });

/** What the player's page is called, and what the server is told about where its calls come from. */
export const exerciseKinds = {
  [TEST_TYPES.REGULAR]: {
    title: 'titles.regular_test',
    source: PAGE_SOURCES.TOPIC_EXERCISE,
    getTitleProps: ({ topic_title = '' }: Titles) => ({ topicName: topic_title }),
  },
  [TEST_TYPES.QUIZ]: {
    title: 'titles.quiz_test',
    source: PAGE_SOURCES.QUIZ_TEST,
    getTitleProps: ({ user_quiz_title = '' }: Titles) => ({ quizTitle: user_quiz_title }),
  },
  [TEST_TYPES.EXAM]: {
    title: 'titles.full_exam_test',
    source: PAGE_SOURCES.EXAM_EXERCISE,
    getTitleProps: getExamTitle,
  },
  [TEST_TYPES.SET]: {
    title: 'titles.exam_practice_set_test',
    source: PAGE_SOURCES.SET_EXERCISE,
    getTitleProps: getExamTitle,
  },
  [TEST_TYPES.DIAGNOSTIC]: test,
  [TEST_TYPES.PREVIEW]: test,
} as const;
