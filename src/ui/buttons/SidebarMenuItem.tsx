import type { MouseEventHandler } from 'react';
import { Icon } from '../kit/base/Icon.tsx';
import { joinClasses } from '../kit/base/joinClasses.ts';
import { Label } from '../kit/base/Label.tsx';
import { Skeleton } from '../kit/base/Skeleton.tsx';
import { Spinner } from '../kit/base/Spinner.tsx';
import { CustomLink } from './CustomLink.tsx';
import './sidebarMenuItem.css';

export interface SidebarMenuItemProps {
  iconName: string;
  title?: string;
  /** The bare path of a page. */
  link?: string;
  /** An address outside the application; it opens in a new window. */
  href?: string;
  onClick?: MouseEventHandler<HTMLElement>;
  active?: boolean;
  className?: string;
  /** The look of the more menu. */
  moreMenu?: boolean;
  /** A badge after the title. */
  label?: string;
  notificationCount?: number;
  /** The tooltip; an entry without a title is named by it. */
  dataTip?: string;
  /** Its data are still loading: a placeholder shows, and presses do nothing. */
  loading?: boolean;
  /** What it does is under way: presses do nothing. */
  busy?: boolean;
  /** It opens a menu of its own. */
  ddOption?: boolean;
}

/** One entry of the application's bars and of its more menu. */
export function SidebarMenuItem(props: SidebarMenuItemProps) {
  const { title, link, href, onClick, active, moreMenu, dataTip, loading } = props;
  const shared = {
    className: joinClasses(moreMenu ? 'more-menu-item' : 'menu-item', active && 'active', props.className),
    'data-tooltip-id': dataTip && 'sidebar-tooltip',
    'data-tooltip-content': dataTip,
    'aria-label': title || !dataTip ? undefined : `${dataTip} ${props.notificationCount || ''}`.trim(),
  };
  const content = <Content {...props} />;
  if (!loading && href)
    return (
      <CustomLink {...shared} linkOutside to={href}>
        {content}
      </CustomLink>
    );
  if (!loading && link)
    return (
      <CustomLink {...shared} to={link} onClick={onClick} aria-current={active ? 'page' : undefined}>
        {content}
      </CustomLink>
    );
  return (
    <button {...shared} type="button" disabled={loading || props.busy} aria-busy={props.busy} onClick={onClick}>
      {content}
    </button>
  );
}

function Content({ iconName, title, loading, busy, label, notificationCount, ddOption }: SidebarMenuItemProps) {
  return (
    <>
      <span className="visual">
        {busy ? <Spinner /> : <Icon name={iconName} className="menu-item-icon" />}
        {Boolean(notificationCount) && (
          // The key starts the animation again for each new number.
          <span key={notificationCount} className="notification-bubble small priority">
            {notificationCount}
          </span>
        )}
      </span>
      {loading ? <Skeleton type="desc" /> : title && <span className="menu-item-text">{title}</span>}
      {label && <Label title={label} color="blue" />}
      {ddOption && <Icon name="expand-more" className="expand-icon" />}
    </>
  );
}
