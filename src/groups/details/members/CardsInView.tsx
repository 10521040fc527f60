import { type ReactNode, useEffect, useRef, useState } from 'react';

/** Enough for a high window. */
const chunkSize = 40;
/** Of a card with the space below it, as `membersTab.css` has it. */
const rowHeight = 72;
const space = 8;

/**
 * A list of equally high cards that draws only those near the window, in chunks: a thousand cards would take too long
 * to come and go with every letter of a filter.
 */
export function CardsInView<Item>({
  items,
  children,
}: {
  items: readonly Item[];
  children: (item: Item) => ReactNode;
}) {
  const chunks = Array.from({ length: Math.ceil(items.length / chunkSize) }, (_, index) =>
    items.slice(index * chunkSize, (index + 1) * chunkSize),
  );
  return chunks.map((chunk, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a chunk is a place, whoever stands there
    <Chunk key={index} count={chunk.length} isFirst={index === 0}>
      {() => chunk.map(children)}
    </Chunk>
  ));
}

function Chunk({ count, isFirst, children }: { count: number; isFirst: boolean; children: () => ReactNode }) {
  const list = useRef<HTMLUListElement>(null);
  const [isNear, setIsNear] = useState(isFirst);
  useEffect(() => {
    if (!list.current) return;
    const observer = new IntersectionObserver(([entry]) => setIsNear(Boolean(entry?.isIntersecting)), {
      // What scrolls is the page's main area or, on an iPhone, the window.
      root: document.getElementById('scrollable'),
      rootMargin: '1000px 0px',
    });
    observer.observe(list.current);
    return () => observer.disconnect();
  }, []);
  return (
    <ul ref={list} className="member-cards" style={{ minHeight: count * rowHeight - space }}>
      {isNear && children()}
    </ul>
  );
}
