import { createPath } from 'history';
import type { AnchorHTMLAttributes, MouseEvent } from 'react';
import { history } from '../../core/addresses/history.ts';

export interface RouterLinkProps extends AnchorHTMLAttributes<HTMLAnchorElement> {
  /** An address inside the application as it stands in the browser; it may be relative to the present one. */
  to: string;
  /** Kept with the new history entry. */
  state?: object;
  'data-name'?: string;
}

/** A link that changes the page without loading the application anew. */
export function RouterLink({ to, state, onClick, ...rest }: RouterLinkProps) {
  const open = (event: MouseEvent<HTMLAnchorElement>) => {
    onClick?.(event);
    const isForBrowser = event.button !== 0 || event.metaKey || event.ctrlKey || event.shiftKey || event.altKey;
    if (event.defaultPrevented || isForBrowser || (rest.target && rest.target !== '_self')) return;
    event.preventDefault();
    const address = resolveAddress(to);
    // As in any browser, a link to the page that is shown adds no step to the way back.
    if (address === resolveAddress('')) history.replace(address, state);
    else history.push(address, state);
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
