import { joinPages } from '../core/pages.ts';
import type { WorkerTools } from '../core/workers.ts';
import type { QnaQuestion } from '../quizzes/records.ts';

/** What the community asks about a topic or chapter: the questions loaded so far, and how many there are. */
export interface RelatedQuestionsPage {
  results: QnaQuestion[];
  /** Null until the first reply. */
  total_count: number | null;
}
export interface RelatedQuestionsQuery {
  /** The number of questions that show already. */
  offset?: number;
}
export const noRelatedQuestions: RelatedQuestionsPage = { results: [], total_count: null };

/** The first page, or the questions that `select` finds with the next page after them. */
export async function fetchRelatedQuestions<State>(
  path: string,
  query: RelatedQuestionsQuery,
  selectShown: (state: State) => RelatedQuestionsPage,
  { apiRequest, select }: WorkerTools,
): Promise<RelatedQuestionsPage> {
  const { data } = await apiRequest<{ qna_questions: QnaQuestion[]; total_count: number }>(path, 'GET', { ...query });
  const page = { results: data.qna_questions, total_count: data.total_count };
  return query.offset ? joinPages(select(selectShown), page) : page;
}
