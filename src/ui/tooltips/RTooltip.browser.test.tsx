/*
 * Runs in a real browser, because it measures where the bubble lands. Two buttons share one
 * tooltip through its id, and the test hovers over them in turn.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import '../kit/base/theme.css';
import { draw } from '../kit/base/draw.tsx';
import { RTooltip } from './RTooltip.tsx';

const middleOf = (element: Element) => {
  const { left, width } = element.getBoundingClientRect();
  return left + width / 2;
};

test('one bubble stands at each element in its turn', async () => {
  draw(
    <div style={{ display: 'flex', justifyContent: 'space-evenly', padding: 80 }}>
      <RTooltip id="shared" place="bottom" />
      {['One', 'Two'].map((name) => (
        <button key={name} type="button" data-tooltip-id="shared" data-tooltip-content={`About ${name}`}>
          {name}
        </button>
      ))}
    </div>,
  );
  // The return to the first button shows that the bubble also moves back.
  for (const name of ['One', 'Two', 'One']) {
    const button = page.getByRole('button', { name });
    await userEvent.hover(button);
    const bubble = page.getByText(`About ${name}`);
    // Polls, since the bubble may need a moment to reach its place; less than 2 px leaves room for
    // rounding.
    await expect.poll(() => Math.abs(middleOf(bubble.element()) - middleOf(button.element()))).toBeLessThan(2);
  }
});
