export type PractisedKind = 'list' | 'topic' | 'chapter' | 'user_quiz';

const pages: Record<PractisedKind, string> = {
  list: 'exercise-results',
  topic: 'topic-results',
  chapter: 'chapter-results',
  user_quiz: 'quiz-results',
};

/** The page of a result; inside a group it stays in the group. */
export function getResultPath(kind: PractisedKind = 'list', resultId: number | string, groupId?: string) {
  const path = `/${pages[kind]}/${resultId}`;
  if (!groupId) return path;
  return `${path}${kind === 'chapter' ? '/results' : ''}?groupId=${encodeURIComponent(groupId)}`;
}
