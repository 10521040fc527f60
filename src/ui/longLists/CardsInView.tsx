import { type ReactNode, useEffect, useRef, useState } from 'react';

/** Fills a window below the head of its page; few enough to come and go with every letter of a filter. */
const chunkSize = 20;
/** Cards are 64 px high, with 8 px between them. */
const rowHeight = 72;
const space = 8;

interface CardsInViewProps<Item> {
  items: readonly Item[];
  /** Of each list, which has to keep that space between its cards. */
  className: string;
  children: (item: Item) => ReactNode;
}

/**
 * A list of equally high cards that draws only those near the window, in chunks: a thousand cards would take too long
 * to come and go with every letter of a filter.
 */
export function CardsInView<Item>({ items, className, children }: CardsInViewProps<Item>) {
  const chunks = Array.from({ length: Math.ceil(items.length / chunkSize) }, (_, index) =>
    items.slice(index * chunkSize, (index + 1) * chunkSize),
  );
  return chunks.map((chunk, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a chunk is a place, whoever stands there
    <Chunk key={index} className={className} count={chunk.length} isFirst={index === 0}>
      {() => chunk.map(children)}
    </Chunk>
  ));
}

interface ChunkProps {
  className: string;
  count: number;
  isFirst: boolean;
  children: () => ReactNode;
}

function Chunk({ className, count, isFirst, children }: ChunkProps) {
  const list = useRef<HTMLUListElement>(null);
  const [isNear, setIsNear] = useState(isFirst);
  useEffect(() => {
    if (!list.current) return;
    // A busy browser delivers several reports at once, the newest one last.
    const observer = new IntersectionObserver((reports) => setIsNear(Boolean(reports.at(-1)?.isIntersecting)), {
      // What scrolls is the page's main area or, on an iPhone, the window.
      root: document.getElementById('scrollable'),
      rootMargin: '800px 0px',
    });
    observer.observe(list.current);
    return () => observer.disconnect();
  }, []);
  return (
    <ul ref={list} className={className} style={{ minHeight: count * rowHeight - space }}>
      {isNear && children()}
    </ul>
  );
}
