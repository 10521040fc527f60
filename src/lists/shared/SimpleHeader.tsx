import type { ReactNode } from 'react';
import './simpleHeader.css';

/** The top of a tab of the home page, which has no tab bar. */
export const SimpleHeader = ({ title, actions }: { title: string; actions?: ReactNode }) => (
  <header className="simple-header">
    <h1>{title}</h1>
    {actions}
  </header>
);
