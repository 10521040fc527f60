/*
 * Draws three placeholder cards in the `answer-cards` layout of the real list, hidden from screen
 * readers.
 */
import { SkeletonList } from '../../../ui/kit/base/SkeletonList.tsx';
import './testResults.css';

export const AnswerCardsSkeleton = () => (
  <div className="answer-cards" aria-hidden="true">
    <SkeletonList count={3} type="card" className="answer-card-skeleton" />
  </div>
);
