import type { ReactNode } from 'react';

interface SearchFilterProps {
  title?: ReactNode;
  /** Beside the title. */
  content?: ReactNode;
  children: ReactNode;
}

/** What was found of one kind, under its heading. */
export const SearchFilter = ({ title, content, children }: SearchFilterProps) => (
  <section className="search-filter">
    <header className="search-filter-header">
      {title && <h2 className="search-filter-title">{title}</h2>}
      {content}
    </header>
    {children}
  </section>
);
