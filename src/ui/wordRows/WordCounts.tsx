/*
 * Draws the right and wrong answers of a word side by side, each as an icon with its number.
 */
import { Icon } from '../kit/base/Icon.tsx';

interface WordCountsProps {
  /**
   * Without it, neither count is drawn.
   */
  performance?: { correct_answers?: number; incorrect_answers?: number };
}

/** How often a word went right and wrong; none is not counted. */
export const WordCounts = ({ performance: { correct_answers, incorrect_answers } = {} }: WordCountsProps) => (
  <span className="counts">
    <Count icon="correct" count={correct_answers} />
    <Count icon="incorrect" count={incorrect_answers} />
  </span>
);

/**
 * A conditional rather than `count &&`, which would print a bare 0.
 */
const Count = ({ icon, count }: { icon: 'correct' | 'incorrect'; count?: number }) =>
  count ? (
    <span className="count">
      <Icon name={icon} />
      {count}
    </span>
  ) : null;
