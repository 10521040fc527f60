/*
 * Lays out a set of figures as summary cards, all of which share one loading flag.
 */
import { SummaryCard } from '../../../ui/cards/SummaryCard.tsx';

interface ResultFiguresProps {
  /**
   * Titles must differ within a set, because they serve as React keys.
   */
  figures: { title: string; info: string | number; iconName: string }[];
  loading: boolean;
}

/** The results of many in a few figures. */
export const ResultFigures = ({ figures, loading }: ResultFiguresProps) => (
  <div className="result-figures">
    {figures.map((figure) => (
      <SummaryCard key={figure.title} {...figure} loading={loading} />
    ))}
  </div>
);
