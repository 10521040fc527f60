import { navigateReplace } from '../../core/addresses/navigation.ts';
import { isNarrowerThan } from '../../core/device/platform.ts';
import type { WorkerTools } from '../../core/workers.ts';
import { createQuizQuestionSuccess, getQuizQuestion, selectQuizQuestion } from './actions.ts';
import { getQuizEditorPath, roomForBothWidth } from './editorPath.ts';
import { replaceIn } from './questionChanges.ts';
import type { EditedQuiz, QuestionSummary, QuizQuestion } from './records.ts';
import { selectQuizEditor } from './reducer.ts';

interface Managed {
  id: number;
  type: 'duplicate' | 'revert' | 'remove';
  /** As the servers have returned it: the copy, or the question itself. */
  question: QuizQuestion | undefined;
  /** Its user has not gone on with something else. */
  isWaiting: boolean;
}

/** Shows what has become of the list, and opens the question that follows from it. */
export function showManaged({ id, type, question, isWaiting }: Managed, { put, select }: WorkerTools) {
  const { quizQuestionsPanel: quiz, selectedQuestion } = select(selectQuizEditor);
  if (!quiz?.questions.some((entry) => entry.id === id)) return;
  const isOpen = selectedQuestion?.id === id;
  const list = (questions: QuestionSummary[]) => put(createQuizQuestionSuccess({ ...quiz, questions }));
  switch (type) {
    case 'duplicate':
      if (!question) return;
      list([...quiz.questions, question]);
      if (isWaiting) put(getQuizQuestion(question.id));
      return;
    case 'revert':
      if (question) list(replaceIn(quiz.questions, question));
      if (isOpen) put(getQuizQuestion(id));
      return;
    case 'remove':
      // One that is published is only marked, and goes with the next publishing.
      list(question ? replaceIn(quiz.questions, question) : quiz.questions.filter((entry) => entry.id !== id));
      if (isOpen && question) put(selectQuizQuestion(question));
      else if (isOpen) openNeighbour(quiz, id, put);
  }
}

/** The next question, or the one before; on narrow screens the list. */
function openNeighbour({ id: quizId, questions }: EditedQuiz, id: number, put: WorkerTools['put']) {
  const place = questions.findIndex((entry) => entry.id === id);
  const isVisible = ({ hide }: QuestionSummary) => !hide;
  const next = questions.slice(place + 1).find(isVisible) ?? questions.slice(0, place).findLast(isVisible);
  if (next && !isNarrowerThan(roomForBothWidth)) return put(getQuizQuestion(next.id));
  put(selectQuizQuestion(null));
  navigateReplace(getQuizEditorPath(quizId));
}
