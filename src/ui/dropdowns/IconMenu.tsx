/*
 * Opens a dropdown from an icon button. `title` is taken out of the button's props and goes to the
 * drawer alone, so the button does not receive it.
 */
import type { ReactNode } from 'react';
import { IconButton, type IconButtonProps } from '../buttons/IconButton.tsx';
import { Dropdown } from './Dropdown.tsx';

interface IconMenuProps extends IconButtonProps {
  /** Stands above the entries on phones. */
  title: string;
  children: ReactNode;
}

export const IconMenu = ({ title, children, ...button }: IconMenuProps) => (
  <Dropdown
    menuPosition="left"
    menuHeight="auto"
    drawerTitle={title}
    closeOnSelectItem
    customHeader={<IconButton {...button} />}
  >
    {children}
  </Dropdown>
);
