import { createPath } from 'history';
import type { AnchorHTMLAttributes, MouseEvent } from 'react';
import { history } from '../../core/addresses/history.ts';
import { openAddress } from '../../core/addresses/navigation.ts';

export interface RouterLinkProps extends AnchorHTMLAttributes<HTMLAnchorElement> {
  /** A page's full address, with its language; it may be relative to the current one. */
  to: string;
  /** Kept with the new history entry. */
  state?: object;
  'data-name'?: string;
}

/** A link that opens another page without reloading the application. */
export function RouterLink({ to, state, onClick, ...rest }: RouterLinkProps) {
  const open = (event: MouseEvent<HTMLAnchorElement>) => {
    onClick?.(event);
    const isForBrowser = event.button !== 0 || event.metaKey || event.ctrlKey || event.shiftKey || event.altKey;
    if (event.defaultPrevented || isForBrowser || (rest.target && rest.target !== '_self')) return;
    event.preventDefault();
    openAddress(resolveAddress(to), state);
  };
  return (
    <a {...rest} href={to} onClick={open}>
      {rest.children}
    </a>
  );
}

function resolveAddress(to: string) {
  const { pathname, search, hash } = new URL(to, new URL(createPath(history.location), window.location.origin));
  return pathname + search + hash;
}
