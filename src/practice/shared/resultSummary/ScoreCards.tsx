/*
 * Draws two summary cards from figures that the caller has worked out. The bird on the first card
 * follows from the share of right answers, not from `score`: 3 right and 1 wrong give 0.75, just
 * enough for the second-best picture. With no answers the divisor becomes 1, so the share is 0 and
 * not NaN. While `loading` is set there is no bird, and a skeleton replaces the counts.
 */
import { SummaryCard } from '../../../ui/cards/SummaryCard.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { chooseBird } from './chooseBird.ts';
import './resultSummary.css';

interface ScoreCardsProps {
  scoreTitle: string;
  score?: string | number;
  countsTitle: string;
  correct: number;
  incorrect: number;
  loading: boolean;
}

/** The first two figures of a result: the grade, and what it comes from. */
export function ScoreCards({ scoreTitle, score, countsTitle, correct, incorrect, loading }: ScoreCardsProps) {
  return (
    <>
      <SummaryCard
        title={scoreTitle}
        iconName="assessment"
        info={score}
        loading={loading}
        picture={loading ? undefined : chooseBird(correct / (correct + incorrect || 1))}
      />
      <SummaryCard
        title={countsTitle}
        customElement={
          loading ? (
            <Skeleton type="desc" />
          ) : (
            <>
              <span className="counted">
                <Icon name="correct" />
                <span className="count">{correct}</span>
              </span>
              <span className="counted">
                <Icon name="incorrect" />
                <span className="count">{incorrect}</span>
              </span>
            </>
          )
        }
      />
    </>
  );
}
