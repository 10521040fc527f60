import type { ReactNode } from 'react';
import { ACCENT_YELLOW } from '../../core/constants.ts';
import { truncateText } from '../../core/text/titles.ts';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { Avatar } from '../../ui/kit/display/Avatar.tsx';
import type { LiveBattleParticipant } from '../records.ts';

interface Props {
  player: LiveBattleParticipant;
  isLeader?: boolean;
  /** The viewer's, whose own card this is. */
  ownPosition?: number;
  children?: ReactNode;
}

/** A player in a list, on a card that jumps in after those before it. */
export function PlayerCard({ player: { nickname, profile_image }, isLeader, ownPosition, children }: Props) {
  const { image_url, profile_color, profile_letter } = profile_image ?? {};
  const isYellow = !image_url && profile_color?.toUpperCase() === ACCENT_YELLOW;
  return (
    <li
      className={joinClasses('player-card', isLeader && 'top-rate', ownPosition && 'own')}
      aria-current={ownPosition ? true : undefined}
    >
      {ownPosition && <strong className="position">{ownPosition}</strong>}
      <Avatar
        size="middle"
        image={image_url}
        letter={profile_letter}
        backgroundColor={profile_color}
        color={isYellow ? 'yellow' : undefined}
        // It would be lost on a card of its own colour.
        bordered={isLeader && isYellow}
      />
      <span className="nickname">{truncateText(nickname)}</span>
      {children}
    </li>
  );
}
