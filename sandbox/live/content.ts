import type { ContentQuestion, ExerciseAnswerBody } from '../../src/content/questions/records.ts';
import { QUESTION_TYPES } from '../../src/core/constants.ts';
import type { LiveBattleExercise, LiveBattleRoom, LiveBattleSetUp } from '../../src/live/records.ts';
import type { AnswerReport, RunWord } from '../../src/practice/records.ts';
import { isRight } from '../content/exercises.ts';
import { subjectRecord } from '../content/records.ts';
import { localeRecord } from '../lists/records.ts';
import { listsOf } from '../lists/store.ts';
import { createConfiguration, describeLists } from '../practice/records.ts';
import { quizzesOf } from '../quizzes/store.ts';
import { refuse, type Viewer } from '../server/request.ts';

/** What a room plays, from a quiz or from lists of words. */
export interface BattleContent {
  exercise: Omit<LiveBattleExercise, 'id'>;
  languages?: NonNullable<LiveBattleRoom['languages']>;
  questions: { id: number; seconds: number }[];
}
export type BattleAnswer = AnswerReport | ExerciseAnswerBody;

const secondsForWord = 20;
const secondsForQuestion = 30;
const optionCount = 4;
const wordLimit = 50;

export function createContent({ user_quiz_id, list_ids = [], ...setUp }: LiveBattleSetUp, viewer: Viewer) {
  if (user_quiz_id !== undefined) {
    const quiz = quizzesOf(viewer.world).find(({ id }) => id === user_quiz_id);
    if (!quiz) return refuse(404, { error: 'There is no such quiz' });
    const subject = subjectRecord(quiz.subject, viewer);
    return { title: quiz.title, subject, content: describeQuiz(quiz.id, quiz.questions, subject.speech_locale) };
  }
  const lists = list_ids.flatMap((listId) => listsOf(viewer.world).find(({ id }) => id === Number(listId)) ?? []);
  const [first] = lists;
  if (!first) return refuse(404, { error: 'There is no such list' });
  const { words, list_languages, special_characters } = describeLists(list_ids, setUp.selected_words ?? [], viewer);
  const code = setUp.exercise_type_code as NonNullable<LiveBattleExercise['exercise_type_code']>;
  const content: BattleContent = {
    exercise: {
      list_ids,
      exercise_type_code: code,
      time_estimate_in_seconds: secondsForWord,
      allow_typochecker: false,
      special_characters,
      all_configuration: createConfiguration(first.languages, code),
      words: words.slice(0, wordLimit).map(withOptions(code === 'multiple_choice')),
    },
    languages: list_languages[first.id]?.map(({ locale, code: speech, name }) => ({ locale, code: speech, name })),
    questions: words.slice(0, wordLimit).map(({ id }) => ({ id, seconds: secondsForWord })),
  };
  const flag = first.subjectIcon ?? `/static/flags/${localeRecord(first.languages[0], viewer).flag_code}.svg`;
  return { title: first.title, subject: { icon_url: flag }, content };
}

/** What a learner would judge alone is no question for a game. */
function describeQuiz(user_quiz_id: number, all: ContentQuestion[], speech_locale?: string | null): BattleContent {
  const unfit: string[] = [QUESTION_TYPES.IN_YOUR_MIND, QUESTION_TYPES.OPEN_ENDED];
  const questions = all
    .filter(({ type }) => !unfit.includes(type))
    .map((question) => ({ ...question, time_estimate_in_seconds: secondsForQuestion }));
  if (!questions.length) refuse(422, { error: 'This quiz has no questions for a game' });
  return {
    exercise: { user_quiz_id, questions, speech_locale: speech_locale ?? undefined },
    questions: questions.map(({ id }) => ({ id, seconds: secondsForQuestion })),
  };
}

/** The right word and its neighbours, in an order that differs from word to word. */
const withOptions = (hasOptions: boolean) => (word: RunWord, index: number, words: RunWord[]) => {
  const count = Math.min(optionCount, words.length);
  const indices = Array.from({ length: count }, (_, place) => (index + place) % words.length);
  const turned = [...indices.slice(index % count), ...indices.slice(0, index % count)];
  return { ...word, index, ...(hasOptions && { multiple_choice_indices: turned }) };
};

export function judge(content: BattleContent, answer: BattleAnswer) {
  if ('word_id' in answer)
    return { id: answer.word_id, isCorrect: answer.is_answer_correct, texts: [answer.provided_answer] };
  const { question_id, matched_answers, answer_text = '', answer_texts = [answer_text], no_answer_given } = answer;
  const question = content.exercise.questions?.find(({ id }) => id === question_id);
  const isCorrect = !no_answer_given && question !== undefined && isRight(question, answer);
  const definitions = matched_answers?.map(({ answer_variation_id }) => findText(question, answer_variation_id));
  return { id: question_id, isCorrect, texts: definitions ?? answer_texts };
}

const findText = (question: ContentQuestion | undefined, definitionId: number) =>
  question?.answer_variations?.find(({ id }) => id === definitionId)?.answer_text ?? '';

/** What is asked, as HTML, and what is right or can be chosen. */
export function describeQuestion({ exercise }: BattleContent, questionId: number) {
  const { question_locale = '', answer_locale = '' } = exercise.all_configuration ?? {};
  const word = exercise.words?.find(({ id }) => id === questionId);
  if (word) {
    const answers = [{ id: 1, answer_display: word.data[answer_locale] ?? '', is_correct: true }];
    return { title: word.data[question_locale] ?? '', answers };
  }
  const question = exercise.questions?.find(({ id }) => id === questionId);
  const display = question?.question_display ?? '';
  const text =
    typeof display === 'string' ? display : display.map((part) => (typeof part === 'string' ? part : '…')).join('');
  const definitions = question?.answer_variations;
  const answers = (question?.answers ?? []).map((answer) => {
    const definition = definitions?.find(({ answer_id }) => answer_id === answer.id);
    return definition ? { ...answer, answer_display: `${answer.answer_display} → ${definition.answer_text}` } : answer;
  });
  return { title: question?.title || text, answers };
}
