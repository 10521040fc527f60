import type { MouseEventHandler } from 'react';
import { IS_NATIVE } from '../../core/device/native.ts';
import { openOutside } from '../../core/device/platform.ts';
import { localizePath } from '../../core/translation/languages.ts';
import { RouterLink, type RouterLinkProps } from './RouterLink.tsx';
import './customLink.css';

interface CustomLinkProps extends Omit<RouterLinkProps, 'to' | 'onClick'> {
  /** The bare path of a page, or with `linkOutside` a full address. */
  to?: string;
  linkOutside?: boolean;
  onClick?: MouseEventHandler<HTMLElement>;
}

/** A link to a page of the application or to another website. */
export function CustomLink({ to, linkOutside = false, className, onClick, children, ...rest }: CustomLinkProps) {
  if (linkOutside && IS_NATIVE)
    return (
      // No `href`: the shell would open the address a second time.
      // biome-ignore lint/a11y: the shell has no keyboard that stops at links
      <a className={className} onClick={() => openOutside(to ?? '')}>
        {children}
      </a>
    );
  if (linkOutside)
    return (
      <a href={to} target="_blank" rel="noopener noreferrer" className={className} onClick={onClick}>
        {children}
      </a>
    );
  if (to)
    return (
      <RouterLink {...rest} to={localizePath(to)} className={className} onClick={onClick}>
        {children}
      </RouterLink>
    );
  return (
    // biome-ignore lint/a11y: a card without a page of its own, whose buttons are inside
    <div className={className} onClick={onClick}>
      {children}
    </div>
  );
}
