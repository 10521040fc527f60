import { Icon } from '../../../ui/kit/base/Icon.tsx';
import type { WordPerformance } from '../../records.ts';

interface WordCountsProps {
  performance?: WordPerformance;
}

/** How often a word was answered correctly and incorrectly. A count of 0 does not show. */
export const WordCounts = ({ performance: { correct_answers, incorrect_answers } = {} }: WordCountsProps) => (
  <span className="counts">
    <Count icon="correct" count={correct_answers} />
    <Count icon="incorrect" count={incorrect_answers} />
  </span>
);

const Count = ({ icon, count }: { icon: 'correct' | 'incorrect'; count?: number }) =>
  count ? (
    <span className="count">
      <Icon name={icon} />
      {count}
    </span>
  ) : null;
