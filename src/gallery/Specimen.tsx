import type { ReactNode } from 'react';

/** One component, or one of its kinds, with what there is to see of it. */
export function Specimen({ name, wide, children }: { name: string; wide?: boolean; children: ReactNode }) {
  return (
    <figure className="specimen">
      <figcaption>{name}</figcaption>
      <div className={wide ? 'specimen-column' : 'specimen-row'}>{children}</div>
    </figure>
  );
}
