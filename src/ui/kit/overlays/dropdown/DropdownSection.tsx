import type { ReactNode } from 'react';

/** The pieces from which action menus are built by hand: a block, its heading, and a row that holds one link button. */
export const DropdownSection = ({ children }: { children?: ReactNode }) => <div className="section">{children}</div>;

export const DropdownSectionTitle = ({ children }: { children?: ReactNode }) => (
  <h3 className="section-title">{children}</h3>
);

export const DropdownSectionItem = ({ children }: { children?: ReactNode }) => (
  <div className="section-item">{children}</div>
);
