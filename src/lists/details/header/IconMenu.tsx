/*
 * Draws an icon that acts as a button and, built on it, a menu that opens from such an icon.
 * IconMenu keeps the title and the entries for the dropdown and hands the remaining props to the
 * icon button.
 */
import type { ReactNode } from 'react';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import { Tooltip } from '../../../ui/tooltips/Tooltip.tsx';

interface IconButtonProps {
  icon: string;
  /** Says what the icon means. */
  tooltip: string;
  className?: string;
  onClick?: () => void;
}

/**
 * The icon has no text of its own, so the tooltip also serves as the name that screen readers
 * announce.
 */
export const IconButton = ({ icon, tooltip, className, onClick }: IconButtonProps) => (
  <Tooltip title={tooltip}>
    <Button
      type="icon-link"
      btnType="button"
      tabIndex={0}
      iconName={icon}
      aria-label={tooltip}
      className={className}
      onClick={onClick}
    />
  </Tooltip>
);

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
