import type { MouseEventHandler } from 'react';
import { joinClasses } from './joinClasses.ts';
import './Icon.css';

export interface IconProps {
  name: string;
  className?: string;
  onClick?: MouseEventHandler<HTMLElement>;
}

/** A pictogram that is not a button. Its size is its font size, its colour the text colour. */
export function Icon({ name, className, onClick }: IconProps) {
  return <i aria-hidden="true" className={joinClasses('vorp-icon', glyphClass(name), className)} onClick={onClick} />;
}

/** Callers and records name a glyph with or without its prefix. */
export function glyphClass(name: string) {
  return name.startsWith('icon-') ? `icon ${name}` : `icon icon-${name}`;
}
