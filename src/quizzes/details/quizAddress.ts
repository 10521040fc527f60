import { getSlug } from '../../core/text/titles.ts';
import type { UserQuiz } from '../records.ts';

export const RESULTS_TAB = 'results';

/** The page of a quiz, or one of its tabs. */
export const getQuizPath = ({ id, title }: Pick<UserQuiz, 'id' | 'title'>, tab = '') =>
  encodeURI(`/quizzes/${id}/${getSlug(title)}${tab && `/${tab}`}`);

interface QuizAddress {
  quizName?: string;
  tab?: string;
  exerciseId?: string;
}

/** The address to open in place of one that lacks the present title or the first result. */
export function settleQuizAddress({ quizName, tab, exerciseId }: QuizAddress, quiz: UserQuiz): string | undefined {
  if (quizName !== getSlug(quiz.title)) return getQuizPath(quiz);
  const [first] = quiz.exercises ?? [];
  if (tab === RESULTS_TAB && !exerciseId && first) return `${getQuizPath(quiz, RESULTS_TAB)}/${first.id}`;
}
