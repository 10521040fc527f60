export const getQuizEditorPath = (quizId: number | string, questionId?: number | string) =>
  `/edit-quiz/${quizId}${questionId === undefined ? '' : `/${questionId}`}`;
