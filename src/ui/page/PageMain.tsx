import type { HTMLAttributes } from 'react';
import { DEVICE_INFO } from '../../core/device/platform.ts';
import { joinClasses } from '../kit/base/joinClasses.ts';

interface Props extends HTMLAttributes<HTMLElement> {
  /** Visitors see the page without the bars around it. */
  isPublic?: boolean;
}

/** The page without the menu bar. Endless lists find what scrolls by this id; on an iPhone the document scrolls. */
export const PageMain = ({ isPublic, className, ...rest }: Props) => (
  <main
    {...rest}
    id={DEVICE_INFO.type === 'ios' ? undefined : 'scrollable'}
    className={joinClasses('main', isPublic && 'public-page', className)}
  />
);
