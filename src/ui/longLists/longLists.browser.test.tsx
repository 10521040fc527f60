/*
 * Scrolls a list of 60 cards straight to its end while the stubbed observer holds back its
 * reports, and expects the last card to show and one request for more.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '../kit/base/draw.tsx';
import { InfiniteLoad } from '../kit/scrolling/InfiniteLoad.tsx';
import { CardsInView } from './CardsInView.tsx';

/** A busy browser tells only late what is in view, and several reports at once. */
class BusyObserver extends IntersectionObserver {
  constructor(hear: IntersectionObserverCallback, options?: IntersectionObserverInit) {
    const reports: IntersectionObserverEntry[] = [];
    super((newest) => {
      reports.push(...newest);
      // A lone report waits here until another comes; `splice(0)` then hands over all of them,
      // oldest first, and empties the list.
      if (reports.length > 1) hear(reports.splice(0), this);
    }, options);
  }
}

test('whoever is quickly at the end of a long list sees its last cards, and more of them load', async () => {
  vi.stubGlobal('IntersectionObserver', BusyObserver);
  const load = vi.fn();
  const cards = Array.from({ length: 60 }, (_, index) => `Card ${index + 1}`);
  const { host } = draw(
    <div id="scrollable" style={{ height: 600, overflowY: 'auto' }}>
      <InfiniteLoad resultsLength={cards.length} totalCount={100} handlePagination={load}>
        <CardsInView items={cards} className="cards">
          {(card) => <li key={card}>{card}</li>}
        </CardsInView>
      </InfiniteLoad>
    </div>,
  );
  // After two frames the observers have had a chance to report on the unscrolled list, so the
  // scroll brings newer reports on top of older ones.
  await new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)));
  host.firstElementChild?.scrollTo({ top: 10_000 });
  await expect.element(page.getByText('Card 60')).toBeVisible();
  await expect.poll(() => load.mock.calls).toHaveLength(1);
});
