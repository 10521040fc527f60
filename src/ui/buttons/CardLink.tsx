import type { MouseEvent, MouseEventHandler } from 'react';
import { joinClasses } from '../kit/base/joinClasses.ts';
import { CustomLink } from './CustomLink.tsx';
import './cardLink.css';

interface CardLinkProps {
  /** A bare path. */
  to: string;
  /** Read aloud; the card shows it in its own way. */
  title?: string;
  className?: string;
  onClick?: MouseEventHandler<HTMLElement>;
}

/** Makes a whole card or row one link. It comes first in it. */
export const CardLink = ({ title, className, ...rest }: CardLinkProps) => (
  <CustomLink {...rest} className={joinClasses('card-link', className)} aria-label={title}>
    {null}
  </CustomLink>
);

/** For what lies over the link only to explain itself: a press on it is meant for the card. */
export function pressCard(event: MouseEvent) {
  const link = event.currentTarget.closest(':has(> .card-link)')?.querySelector<HTMLElement>(':scope > .card-link');
  if (!link) return;
  event.stopPropagation();
  link.click();
}
