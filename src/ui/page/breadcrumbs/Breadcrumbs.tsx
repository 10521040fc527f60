/*
 * Draws the trail of crumbs that leads to a page, each linked to the path that `getCrumbPath`
 * finds for it. A trail of more than two starts collapsed, with its earlier crumbs marked by a
 * class and a button that unfolds them. While loading a skeleton stands in its place.
 */
import { useState } from 'react';
import type { Crumb } from '../../../core/records.ts';
import { CustomLink } from '../../buttons/CustomLink.tsx';
import { Icon } from '../../kit/base/Icon.tsx';
import { IconImage } from '../../kit/base/IconImage.tsx';
import { joinClasses } from '../../kit/base/joinClasses.ts';
import { Skeleton } from '../../kit/base/Skeleton.tsx';
import { getCrumbPath } from './crumbPath.ts';
import './breadcrumbs.css';

interface BreadcrumbsProps {
  breadcrumbs?: Crumb[];
  className?: string;
  loading?: boolean;
  isPublic?: boolean;
}

const noCrumbs: Crumb[] = [];
/**
 * The id alone is not enough: `subject` and `subject_topics` crumbs can carry the same one.
 */
const keyOf = ({ type, id }: Crumb) => `${type}/${id}`;
/** How many crumbs a phone shows at first; a button shows the others. */
const shownOnPhones = 2;
/** For visitors these pages are empty unless the server says otherwise. */
const subjectTypes = ['subject', 'subject_topics', 'subject_exams'];

/** The way back up from a page. */
export function Breadcrumbs({ breadcrumbs = noCrumbs, className, loading, isPublic }: BreadcrumbsProps) {
  // Holds the trail that was unfolded and not a flag, so a different trail starts collapsed
  // without a reset.
  const [expandedTrail, setExpandedTrail] = useState<string>();
  if (loading)
    return (
      <div className={joinClasses('breadcrumbs', className)}>
        <Skeleton type="desc" />
      </div>
    );
  if (!breadcrumbs.length) return null;
  const trail = breadcrumbs.map(keyOf).join();
  const isCollapsed = breadcrumbs.length > shownOnPhones && expandedTrail !== trail;
  return (
    <nav className={joinClasses('breadcrumbs', className)}>
      {isCollapsed && (
        <button type="button" className="breadcrumbs-btn load-more" onClick={() => setExpandedTrail(trail)}>
          ..
        </button>
      )}
      {breadcrumbs.map((crumb, index) => {
        // Of five crumbs the indexes 0 to 2 are marked, as 5 - 2 = 3; they stay in the document.
        const isInvisible = isCollapsed && index < breadcrumbs.length - shownOnPhones;
        // Without a path the crumb is drawn as inactive, which also happens to a type that has no
        // page.
        const path =
          isPublic && subjectTypes.includes(crumb.type) && !crumb.has_content ? undefined : getCrumbPath(crumb);
        return (
          <div key={keyOf(crumb)} className="breadcrumbs-btn-wrap">
            <CustomLink
              to={path}
              className={joinClasses('breadcrumbs-btn', !path && 'inactive', isInvisible && 'invisible')}
            >
              {crumb.type === 'subject' && crumb.icon_url && <IconImage url={crumb.icon_url} className="hide-xs" />}
              {crumb.name}
              {crumb.names?.map((name) => (
                <span key={name} className="hide-xs">{` · ${name}`}</span>
              ))}
            </CustomLink>
            <Icon name="chevron-right" />
          </div>
        );
      })}
    </nav>
  );
}
