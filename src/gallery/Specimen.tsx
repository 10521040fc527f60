import type { ReactNode } from 'react';

/** One component, or one of its kinds, with what there is to see of it; `onCard` for what mostly lies on a card. */
export function Specimen(props: { name: string; wide?: boolean; onCard?: boolean; children: ReactNode }) {
  const { name, wide, onCard, children } = props;
  return (
    <figure className="specimen">
      <figcaption>{name}</figcaption>
      <div className={`${wide ? 'specimen-column' : 'specimen-row'} ${onCard ? 'specimen-card' : ''}`}>{children}</div>
    </figure>
  );
}
