/*
 * Checks in a real browser that a broken picture takes its skeleton away with it, and that a new
 * address given to the same mounted component gets a fresh try.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '../kit/base/draw.tsx';
import { EmptyState } from './EmptyState.tsx';

test('a picture that cannot load leaves the place to the next one', async () => {
  const { redraw } = draw(<EmptyState image="data:image/png,broken" title="No lists yet" />);
  await expect.poll(() => document.querySelector('.empty-state :is(img, .skeleton-image)')).toBeNull();
  redraw(<EmptyState image="/static/searching.svg" title="No matches" />);
  await expect.element(page.getByRole('img')).toBeVisible();
});
