import { isValidElement, type ReactNode } from 'react';
import { joinClasses } from '../base/joinClasses.ts';
import { useDragScroll } from './useDragScroll.ts';
import './Swiper.css';

export interface SwiperProps {
  items?: readonly ReactNode[];
  className?: string;
  /** Px between the items. */
  spaceBetween?: number;
}

/** A row of things that goes on beyond its edge and is moved there by finger, mouse or wheel. */
export function Swiper({ items = [], className = '', spaceBetween = 8 }: SwiperProps) {
  return (
    <ul className={joinClasses('vorp-swiper', className)} style={{ gap: spaceBetween }} {...useDragScroll()}>
      {items.map((item, index) => (
        <li key={(isValidElement(item) && item.key) || index}>{item}</li>
      ))}
    </ul>
  );
}
