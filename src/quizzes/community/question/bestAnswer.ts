import type { QnaAnswer } from '../../records.ts';

/** The text of the answer with the most likes, if a tutor has marked some, then among those. */
export function findBestAnswer(answers: readonly QnaAnswer[] = []): string | undefined {
  const marked = answers.filter(({ correct }) => correct);
  const likesOf = ({ qna_votes_count = 0 }: QnaAnswer) => qna_votes_count;
  return (marked.length ? marked : answers).toSorted((one, other) => likesOf(other) - likesOf(one))[0]?.body;
}
