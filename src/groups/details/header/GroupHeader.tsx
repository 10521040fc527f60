/*
 * Draws the top of a group's page from the store: breadcrumbs, picture, name, facts, actions and
 * tabs. Skeletons hold the places until the group has arrived, and the tabs wait longer if it is
 * not yet known what the viewer may open. For somebody without access the actions and tabs are
 * left out, while the facts about the group remain.
 */
import { useSelector } from 'react-redux';
import type { Translate } from '../../../core/translation/keys.ts';
import { localizePath } from '../../../core/translation/languages.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Maker } from '../../../lists/shared/Maker.tsx';
import { Submenu } from '../../../ui/buttons/Submenu.tsx';
import { WarningBanner } from '../../../ui/cards/WarningBanner.tsx';
import { Label } from '../../../ui/kit/base/Label.tsx';
import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { BackButton } from '../../../ui/page/BackButton.tsx';
import { Breadcrumbs } from '../../../ui/page/breadcrumbs/Breadcrumbs.tsx';
import type { Group } from '../../records.ts';
import { GroupPicture } from '../../shared/GroupPicture.tsx';
import { selectGroupPage } from '../reducer.ts';
import type { GroupTab } from '../tabs.ts';
import { GroupActions } from './GroupActions.tsx';
import './groupHeader.css';

/**
 * The group itself is not passed in but read from the store; the caller gives just the tabs,
 * already filtered by rights.
 */
interface GroupHeaderProps {
  /** The tabs that the viewer may open. */
  tabs: readonly GroupTab[];
  /**
   * Without it no tab is marked as the current one.
   */
  activeTab?: GroupTab;
}

/** Which group it is, who leads it, what can be done with it, and its tabs. */
export function GroupHeader({ tabs, activeTab }: GroupHeaderProps) {
  const { t } = useTranslation();
  const { groupDetails: group, showEmptyState, isAccessKnown } = useSelector(selectGroupPage);
  const { id, name, creator, breadcrumbs, image_url } = group;
  // The details are partial until loaded, and a missing id is the sign of that.
  const isLoading = id === undefined;
  // An owner gets the tabs as soon as the group is there; others wait for `isAccessKnown`, or tabs
  // could appear and vanish again. The breadcrumbs are drawn twice for different widths. The
  // number of requests to join is shown to owners of groups without an institute, and is 0 for
  // anybody else.
  return (
    <header className="group-header">
      <Breadcrumbs breadcrumbs={breadcrumbs} loading={isLoading} className="hide-xs" />
      <BackButton />
      <div className="group-header-main">
        {isLoading ? (
          <Skeleton type="circle" className="group-picture-skeleton" />
        ) : (
          <GroupPicture url={image_url} size="medium" />
        )}
        <div className="group-header-texts">
          <Breadcrumbs breadcrumbs={breadcrumbs} loading={isLoading} className="hide-s hide-m hide-l" />
          {isLoading ? <Skeleton type="title" /> : <h1>{name}</h1>}
          {isLoading ? (
            <Skeleton type="desc" />
          ) : (
            <div className="group-header-facts">
              {creator && <Maker creator={creator} />}
              <span>{describeGroup(group, t)}</span>
              {group.institute && <Label title={t('group_details.institute_label')} />}
            </div>
          )}
        </div>
        {!showEmptyState && <GroupActions name={name} />}
      </div>
      {group.is_owner && !group.is_primary_owner && !group.is_manager && (
        <WarningBanner icon="icon-lightbulb-on" classname="hint" text={t('group_details.is_not_primary_owner_bar')} />
      )}
      {!showEmptyState &&
        (isLoading || !(group.is_owner || isAccessKnown) ? (
          <Skeleton className="group-tabs-skeleton" />
        ) : (
          <Submenu
            className="header-submenu"
            menuItems={tabs.map(({ index, title, path, hasRequests }) => ({
              index,
              title: t(title),
              link: localizePath(`/groups/${id}/${path}`),
              notificationPriorityType: true,
              notificationCount: hasRequests && group.is_owner && !group.institute ? group.requested_to_join_count : 0,
            }))}
            focusItemIndex={activeTab?.index}
          />
        ))}
    </header>
  );
}

/** School, class, institute and members, as far as the group has them. Many a school is the institute itself. */
function describeGroup({ school, grade, school_track, institute, total_members = 0 }: Partial<Group>, t: Translate) {
  // Either half may be missing: grade "3" with the track "Science" gives "3 Science", the grade
  // alone "3", and neither an empty text that is dropped below.
  const schoolClass = [grade?.short_name, school_track?.name].filter(Boolean).join(' ');
  // The count of members defaults to 0, so this last fact is stated even for a group that does not
  // give it.
  const facts = [school?.name, schoolClass, institute?.name, t('general.member', { count: total_members })];
  // The Set removes repeated names and keeps the first place of each. A school "Northside" with
  // class "3 Science", the institute "Northside" and 12 members reads like "Northside · 3 Science
  // · 12 members".
  return [...new Set(facts.filter(Boolean))].join(' · ');
}
