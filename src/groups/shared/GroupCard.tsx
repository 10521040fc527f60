/*
 * Draws a group as a row with a link to its page, its picture, name and facts, and a menu. Where
 * onAccept is given, a button to accept the invitation is added. The card holds only passing
 * state, while the parent supplies the menu entries and does the work. Its `begin` goes to the
 * menu as data, so the handler of an entry decides when the card starts waiting.
 */
import { useState } from 'react';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { CardLink } from '../../ui/buttons/CardLink.tsx';
import { ActionCardDropdown, type CardOption } from '../../ui/dropdowns/ActionCardDropdown.tsx';
import { IconImage } from '../../ui/kit/base/IconImage.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import type { BeginChange } from '../../ui/kit/base/useChange.ts';
import type { GroupCard as GroupRecord } from '../records.ts';
import { GroupPicture } from './GroupPicture.tsx';
import { useCardChange } from './useCardChange.ts';
import './groupCard.css';
import './rowCard.css';

interface GroupCardProps {
  /**
   * School, class and level may each be missing. School "North", grade "3" and level "B" read
   * "North · 3 B · " before the members; without a school only "3 B · " remains.
   */
  group: GroupRecord;
  /** The entries of the card's menu. */
  options: readonly CardOption<BeginChange>[];
  /** Accepts the invitation to the group; when that fails, `settle` offers it anew. */
  onAccept?: (settle: () => void) => void;
}

/** One group in a list, which opens its page. */
export function GroupCard({ group, options, onAccept }: GroupCardProps) {
  const { t } = useTranslation();
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  // Separate from isChanging, so that accepting shows on its button and leaves the menu as it is.
  const [isAccepting, setIsAccepting] = useState(false);
  // `card` has to be on the element with the class row-card, because useCardChange looks it up
  // among those to find the neighbour that gets the focus.
  const { card, isChanging, begin } = useCardChange();
  const { id, name, image, subject } = group;
  return (
    <li ref={card} className={joinClasses('row-card group-card', isMenuOpen && 'active', isChanging && 'changing')}>
      <CardLink to={`/groups/${id}`} title={name} />
      <GroupPicture url={image?.url} size="middle" />
      <div className="group-card-texts">
        <span className="title">{name}</span>
        <span className="group-card-facts">
          <IconImage url={subject?.icon_url} />
          <span>
            {/* The server leaves the owner out. */}
            {describeSchool(group)}
            {t('general.member', { count: group.members_count + 1 })}
          </span>
        </span>
      </div>
      {onAccept && (
        <Button
          type="add"
          btnType="button"
          tabIndex={0}
          title={t('group_overview.accept_btn_title')}
          loading={isAccepting}
          onClick={() => {
            // Set before onAccept is called, so that an immediate `settle` is not overwritten.
            // Nothing else here resets it: after success the button keeps loading.
            setIsAccepting(true);
            onAccept(() => setIsAccepting(false));
          }}
        />
      )}
      <ActionCardDropdown title={name} data={begin} options={options} onActive={setIsMenuOpen} loading={isChanging} />
    </li>
  );
}

/** The school, and the class with its level, each with a dot behind it. */
const describeSchool = ({ school_name, grade_short_name, school_track }: GroupRecord) =>
  [school_name, [grade_short_name, school_track?.name].filter(Boolean).join(' ')]
    .filter(Boolean)
    .map((fact) => `${fact} · `)
    .join('');
