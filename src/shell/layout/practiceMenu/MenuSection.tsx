/*
 * Gives the sections of the practice menu their common look. A section shows placeholders while
 * loading, then its shortcuts or, without any, the empty state; the link to the collection stays
 * below in all three cases.
 */
import type { ReactNode } from 'react';
import { Button } from '../../../ui/buttons/Button.tsx';
import { CustomLink } from '../../../ui/buttons/CustomLink.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { SkeletonList } from '../../../ui/kit/base/SkeletonList.tsx';

interface SectionProps {
  loading: boolean;
  /** Shows when there are no shortcuts. */
  emptyState?: ReactNode;
  /**
   * An array rather than any node, because its `length` decides between the shortcuts and the
   * empty state. Callers pass the result of a single `map`.
   */
  children: ReactNode[];
  /** The link to the whole collection. */
  collectionTitle: string;
  collectionLink: string;
}

/** A section of the practice menu: shortcuts, and below them the link to the whole collection. */
export const MenuSection = ({ loading, emptyState, children, collectionTitle, collectionLink }: SectionProps) => (
  <>
    <div className="practice-menu-list">
      {loading ? <SkeletonList count={6} customEl={placeholder} /> : children.length > 0 ? children : emptyState}
    </div>
    <Button
      type="link"
      color="purple"
      className="collection-btn"
      iconName="chevron-right"
      title={collectionTitle}
      link={collectionLink}
      tabIndex={0}
    />
  </>
);

/**
 * Has the classes of a real shortcut, so that the rows keep their layout when the content replaces
 * them.
 */
const placeholder = (
  <div className="menu-item menu-shortcut">
    <Skeleton type="circle" className="medium" />
    <Skeleton type="desc" />
  </div>
);

interface ShortcutProps {
  to: string;
  picture: ReactNode;
  title?: string;
  subtitle?: string;
  /** A badge after the title. */
  label?: ReactNode;
  active: boolean;
}

/**
 * `active` sets both the class for the eye and `aria-current` for screen readers. An empty
 * subtitle leaves out the `small` element.
 */
export const MenuShortcut = ({ to, picture, title, subtitle, label, active }: ShortcutProps) => (
  <CustomLink
    to={to}
    className={joinClasses('menu-item', 'menu-shortcut', active && 'active')}
    aria-current={active ? 'page' : undefined}
  >
    {picture}
    <span className="menu-item-text">
      {title}
      {subtitle && <small>{subtitle}</small>}
    </span>
    {label}
  </CustomLink>
);
