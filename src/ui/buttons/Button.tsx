import type { ReactNode } from 'react';
import { localizePath } from '../../core/translation/languages.ts';
import { ButtonBase, type ButtonBaseProps, pickElementAttributes } from '../kit/base/ButtonBase.tsx';
import { RouterLink } from './RouterLink.tsx';

export interface ButtonProps extends Omit<ButtonBaseProps, 'customWrapComponent'> {
  /** The bare path of a page; the button becomes a link to it. */
  link?: string;
  /** Kept with the history entry of that page. */
  linkState?: object;
}

/** The kit's button, which can also open a page. The Tab key skips it unless it gets a `tabIndex`. */
export function Button({ link, linkState, dataName = '', tabIndex = -1, ...rest }: ButtonProps) {
  const wrapInLink = (content: ReactNode, className: string) => (
    <RouterLink
      {...pickElementAttributes(rest)}
      to={localizePath(link ?? '')}
      state={linkState}
      className={className}
      tabIndex={tabIndex}
      data-name={dataName}
      onClick={rest.disabledDropdownItem ? undefined : rest.onClick}
    >
      {content}
    </RouterLink>
  );
  return (
    <ButtonBase {...rest} dataName={dataName} tabIndex={tabIndex} customWrapComponent={link ? wrapInLink : undefined} />
  );
}
