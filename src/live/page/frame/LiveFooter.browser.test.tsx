import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { startTexts } from '../../../core/translation/translation.ts';
import { draw } from '../../../ui/kit/base/draw.tsx';
import { LiveFooter } from './LiveFooter.tsx';

test('whoever goes on pressing while the next screen is awaited does not skip that screen', async () => {
  await startTexts({ language: 'en', tables: { en: {} } });
  const onClick = vi.fn();
  const footer = (loading: boolean) => <LiveFooter isHost btnTitle="Next" loading={loading} onClick={onClick} />;
  const { redraw } = draw(footer(false));
  /** How many presses have counted after this one. */
  const press = (timeStamp: number, detail = 1) => {
    const click = new MouseEvent('click', { bubbles: true, detail });
    Object.defineProperty(click, 'timeStamp', { value: timeStamp });
    page.getByRole('button').element().dispatchEvent(click);
    return onClick.mock.calls.length;
  };
  // Also right after a reload.
  expect(press(1)).toBe(1);
  redraw(footer(true));
  expect(press(800)).toBe(1);
  redraw(footer(false));
  // Nor is the button dead for somebody who presses it again.
  expect([press(1600), press(2400)]).toEqual([1, 2]);
  expect([press(2800, 2), press(3400)]).toEqual([2, 3]);
});
