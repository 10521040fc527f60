export const getQuizEditorPath = (quizId: number | string, questionId?: number | string) =>
  `/edit-quiz/${quizId}${questionId === undefined ? '' : `/${questionId}`}`;

/** Below this width the list and the question take turns, and the path decides which of them shows. */
export const roomForBothWidth = 1024;
