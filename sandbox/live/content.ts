/*
 * Turns a quiz or lists of words into what a battle room plays, and judges and describes the
 * questions in it. createContent picks the source and gives a title, a subject and the content.
 * judge and describeQuestion later take that content and look up a question by its id. The content
 * holds either words or quiz questions, and both functions treat the two apart.
 */
import type { ContentQuestion, ExerciseAnswerBody, PastAnswer } from '../../src/content/questions/records.ts';
import { QUESTION_TYPES } from '../../src/core/constants.ts';
import type { LiveBattleExercise, LiveBattleRoom, LiveBattleSetUp } from '../../src/live/records.ts';
import type { AnswerReport, RunWord } from '../../src/practice/records.ts';
import { isRight } from '../content/exercises.ts';
import { subjectRecord } from '../content/records.ts';
import { answeredQuestion } from '../content/results.ts';
import { localeRecord } from '../lists/records.ts';
import { learntSideOf, listsOf } from '../lists/store.ts';
import { createConfiguration, describeLists } from '../practice/records.ts';
import { quizzesOf } from '../quizzes/store.ts';
import { refuse, type Viewer } from '../server/request.ts';

/** What a room plays, from a quiz or from lists of words. */
export interface BattleContent {
  exercise: Omit<LiveBattleExercise, 'id'>;
  languages?: NonNullable<LiveBattleRoom['languages']>;
  /**
   * Has the same items in the same order as the words or questions of exercise, so both must be
   * cut and filtered alike.
   */
  questions: { id: number; seconds: number }[];
}
export type BattleAnswer = AnswerReport | ExerciseAnswerBody;

const secondsForWord = 20;
const secondsForQuestion = 30;
const optionCount = 4;
const wordLimit = 50;

export function createContent({ user_quiz_id, list_ids = [], ...setUp }: LiveBattleSetUp, viewer: Viewer) {
  // A quiz goes before lists when both are given.
  if (user_quiz_id !== undefined) {
    const quiz = quizzesOf(viewer.world).find(({ id }) => id === user_quiz_id);
    if (!quiz) return refuse(404, { error: 'There is no such quiz' });
    const subject = subjectRecord(quiz.subject, viewer);
    return {
      title: quiz.title,
      subject,
      content: describeQuiz(quiz.id, quiz.questions, subject.speech_locale ?? undefined),
    };
  }
  // Number lets ids match that come as text. Unknown ids drop out, and the request is refused only
  // when no list is left. The first list found sets the title, the languages and the flag for all.
  const lists = list_ids.flatMap((listId) => listsOf(viewer.world).find(({ id }) => id === Number(listId)) ?? []);
  const [first] = lists;
  if (!first) return refuse(404, { error: 'There is no such list' });
  const { words, list_languages, special_characters } = describeLists(list_ids, setUp.selected_words ?? [], viewer);
  const code = setUp.exercise_type_code as NonNullable<LiveBattleExercise['exercise_type_code']>;
  // The words are cut before withOptions runs, so the indices of the options stay within the words
  // that are kept.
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
  // Without an icon of its own, a list shows the flag of the language that is learnt: for Dutch
  // and English that is side 1, English.
  const flag =
    first.subjectIcon ??
    `/static/flags/${localeRecord(first.languages[learntSideOf(first.languages)], viewer).flag_code}.svg`;
  return { title: first.title, subject: { icon_url: flag }, content };
}

/** What a learner would judge alone is no question for a game. */
function describeQuiz(user_quiz_id: number, all: ContentQuestion[], speech_locale?: string): BattleContent {
  // Replaces the question's own time estimate, so that it agrees with the seconds that go into
  // questions below.
  const questions = all
    .filter(({ type }) => type !== QUESTION_TYPES.IN_YOUR_MIND)
    .map((question) => ({ ...question, time_estimate_in_seconds: secondsForQuestion }));
  // There is no return here, so this counts on refuse not coming back; otherwise the room would
  // have nothing to play.
  if (!questions.length) refuse(422, { error: 'This quiz has no questions for a game' });
  return {
    exercise: { user_quiz_id, questions, speech_locale },
    questions: questions.map(({ id }) => ({ id, seconds: secondsForQuestion })),
  };
}

/** The right word and its neighbours, in an order that differs from word to word. */
const withOptions = (hasOptions: boolean) => (word: RunWord, index: number, words: RunWord[]) => {
  // With fewer than four words there are fewer options, so that none appears twice.
  const count = Math.min(optionCount, words.length);
  // Counts on from the word itself and wraps at the end: index 19 of 20 words gives 19, 0, 1, 2.
  // The next line turns this by 19 % 4 = 3 places, to 2, 19, 0, 1, so the right option is not
  // always the first.
  const indices = Array.from({ length: count }, (_, place) => (index + place) % words.length);
  const turned = [...indices.slice(index % count), ...indices.slice(0, index % count)];
  return { ...word, index, ...(hasOptions && { multiple_choice_indices: turned }) };
};

/** The verdict on an answer, and each option or blank of it by itself. */
export function judge(
  content: BattleContent,
  answer: BattleAnswer,
): { id: number; isCorrect: boolean; past: PastAnswer[] } {
  // The answer to a word brings its verdict along, which is passed on. A quiz answer is compared
  // with its question further down.
  if ('word_id' in answer) {
    const { word_id, is_answer_correct, provided_answer } = answer;
    const past = [{ answer_text: provided_answer, is_correct: is_answer_correct }];
    return { id: word_id, isCorrect: is_answer_correct, past };
  }
  const question = content.exercise.questions?.find(({ id }) => id === answer.question_id);
  if (!question) return refuse(404, { error: 'There is no such question' });
  // No answer is wrong, whatever else was sent along.
  const isCorrect = !answer.no_answer_given && isRight(question, answer);
  // Only given_answers is taken from this, so the zeros for id and seconds merely fill the record.
  const { given_answers } = answeredQuestion(question, { ...answer, id: 0, isCorrect, seconds: 0 });
  const past = (given_answers ?? []).map((given, index) => {
    // Matched answers are tied to the question's answers by position, others by their text. A text
    // that equals no option gets no answer_id.
    const option = question.answers.find(({ answer_display }) => answer_display === given.answer_text);
    return { ...given, answer_id: answer.matched_answers ? question.answers[index]?.id : option?.id };
  });
  return { id: question.id, isCorrect, past };
}

/** What is asked, as HTML, and what is right or can be chosen. */
export function describeQuestion({ exercise }: BattleContent, questionId: number) {
  const { question_locale = '', answer_locale = '' } = exercise.all_configuration ?? {};
  // A quiz has no words, so this finds nothing and the search goes on among the questions.
  const word = exercise.words?.find(({ id }) => id === questionId);
  if (word) {
    const answers = [{ id: 1, answer_display: word.data[answer_locale] ?? '', is_correct: true }];
    return { title: word.data[question_locale] ?? '', answers };
  }
  const question = exercise.questions?.find(({ id }) => id === questionId);
  const display = question?.question_display ?? '';
  // A part that is not text becomes an ellipsis, so that a gap stays visible. The replacement
  // below drops one at the end only after a closing mark: "Where is it? …" loses it, "He goes to
  // …" keeps it.
  const parts =
    typeof display === 'string' ? [display] : display.map((part) => (typeof part === 'string' ? part : '…'));
  // The field below a whole sentence is no gap in it.
  const text = parts.join('').replace(/([.?!:>])\s*…$/, '$1');
  const definitions = question?.answer_variations;
  const answers = (question?.answers ?? []).map((answer) => {
    // An answer with a variation of the same id shows both texts, joined by an arrow.
    const definition = definitions?.find(({ answer_id }) => answer_id === answer.id);
    return definition ? { ...answer, answer_display: `${answer.answer_display} → ${definition.answer_text}` } : answer;
  });
  // An empty title also falls back to the text. An unknown id gives an empty title and no answers
  // instead of an error.
  return { title: question?.title || text, answers };
}
