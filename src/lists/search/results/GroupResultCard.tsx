/*
 * Draws a found group as a row with its picture, facts and a menu of actions. Pressing the link
 * reports through `onClick`, while the menu's options come from `useGroupOptions`, which is given
 * `onChange` to pass the outcome on to the results.
 */
import { useState } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { GroupPicture } from '../../../groups/shared/GroupPicture.tsx';
import { CardLink } from '../../../ui/buttons/CardLink.tsx';
import { ActionCardDropdown } from '../../../ui/dropdowns/ActionCardDropdown.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import type { FoundGroup } from '../records.ts';
import type { GroupResultChange } from '../sections.ts';
import { useGroupOptions } from './useGroupOptions.ts';
import '../../../groups/shared/groupCard.css';
import '../../../groups/shared/rowCard.css';

interface GroupResultCardProps {
  group: FoundGroup;
  onClick: () => void;
  /** The server has done what the user asked for. */
  onChange: (change: GroupResultChange) => void;
}

export function GroupResultCard({ group, onClick, onChange }: GroupResultCardProps) {
  const { t } = useTranslation();
  // Kept here only to mark the row as active while its menu is open.
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const options = useGroupOptions(group, onChange);
  const { id, name, image_url, school, school_track: track } = group;
  // Grade 3 and track "havo" give "3 havo"; with one of them missing, the other stands alone.
  // Without a track this is an empty string, which the second filter below drops, so no stray
  // separator appears.
  const place = [track?.grade_number, track?.name].filter(Boolean).join(' ');
  return (
    <li className={joinClasses('row-card group-card', isMenuOpen && 'active')}>
      <CardLink to={`/groups/${id}/lists`} title={name} onClick={onClick} />
      <GroupPicture url={image_url} size="middle" />
      <div className="group-card-texts">
        <span className="title">{name}</span>
        <span className="group-card-facts">
          <span>
            {[school?.name, place, t('general.member', { count: group.member_count })].filter(Boolean).join(' · ')}
          </span>
        </span>
      </div>
      <span className="found-group-lists hide-xs">{t('general.listsWithCount', { count: group.list_count })}</span>
      <ActionCardDropdown title={name} options={options} onActive={setIsMenuOpen} />
    </li>
  );
}
