/*
 * Shows the avatars of those who have answered and, beside them, the number of players still to
 * go. Hovering over an avatar gives its nickname, and a second tooltip names some of the missing
 * players. Both lists come ready from the parent, and nothing is fetched or sorted here.
 */
import { memo } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Avatar } from '../../../ui/kit/display/Avatar.tsx';
import { RTooltip } from '../../../ui/tooltips/RTooltip.tsx';
import { Tooltip } from '../../../ui/tooltips/Tooltip.tsx';
import type { LiveBattleParticipant } from '../../records.ts';
import './answeredPlayers.css';

interface AnsweredPlayersFooterProps {
  /** Who has answered, in the order of the answers. */
  users: LiveBattleParticipant[];
  usersLeft: LiveBattleParticipant[];
}

/**
 * Keeps the tooltip short however many players are missing; the rest become a number.
 */
const namedCount = 5;
const tooltipId = 'answered-player';

/** Tells the host who has answered, and how many are still thinking. */
export const AnsweredPlayersFooter = memo(function AnsweredPlayersFooter(props: AnsweredPlayersFooterProps) {
  const { users, usersLeft } = props;
  const { t } = useTranslation();
  const names = usersLeft.slice(0, namedCount).map(({ nickname }) => nickname);
  // With 8 players left, 5 are named and this is 3, shown as a last line `+3`. With 5 or fewer it
  // is 0 and that line is left out.
  const others = usersLeft.length - names.length;
  // When nobody is missing the tooltip is disabled, as its text would be empty, but the count
  // stays and shows 0.
  return (
    <footer className="answered-players">
      <ul>
        {users.map(({ id, nickname, profile_image }) => (
          <li key={id}>
            <Avatar
              size="middle"
              color="grey"
              image={profile_image?.image_url}
              letter={profile_image?.profile_letter}
              backgroundColor={profile_image?.profile_color}
              data-tooltip-id={tooltipId}
              data-tooltip-content={nickname}
            />
          </li>
        ))}
      </ul>
      <RTooltip id={tooltipId} place="top" />
      <Tooltip
        title={[...names, ...(others ? [`+${others}`] : [])].join('\n')}
        position="top"
        className="players-left"
        disabled={!usersLeft.length}
      >
        <p className="players-to-go">
          {t('general.yet')} <strong>{usersLeft.length}</strong>
        </p>
      </Tooltip>
    </footer>
  );
});
