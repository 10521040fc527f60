/*
 * Draws a button that shows only an icon, with its meaning both in a tooltip and, through
 * `aria-label`, for screen readers.
 */
import { Tooltip } from '../tooltips/Tooltip.tsx';
import { Button } from './Button.tsx';

export interface IconButtonProps {
  icon: string;
  /** Says what the icon means. */
  tooltip: string;
  className?: string;
  loading?: boolean;
  onClick?: () => void;
}

/**
 * `tabIndex` is set because `Button` defaults to -1, which the Tab key skips.
 */
export const IconButton = ({ icon, tooltip, className, loading, onClick }: IconButtonProps) => (
  <Tooltip title={tooltip}>
    <Button
      type="icon-link"
      btnType="button"
      tabIndex={0}
      iconName={icon}
      aria-label={tooltip}
      className={className}
      loading={loading}
      onClick={onClick}
    />
  </Tooltip>
);
