/*
 * Shows players as cards with a picture and a name, and offers removal for everyone but the host.
 * The grid hands the label and the handler to memoized cards, which redraw when the label, the id,
 * the nickname or the image address differs; a new `onRemove` alone does not redraw them.
 */
import { memo } from 'react';
import { truncateText } from '../../../core/text/titles.ts';
import { Avatar } from '../../../ui/kit/display/Avatar.tsx';
import { RTooltip } from '../../../ui/tooltips/RTooltip.tsx';
import type { LiveBattleParticipant } from '../../records.ts';
import './playerGrid.css';

interface PlayerGridProps {
  players: LiveBattleParticipant[];
  removeTitle: string;
  onRemove: (id: number) => void;
}

/**
 * Ties the avatars to the single tooltip below the list, so that the cards need none of their own.
 */
const tooltipId = 'remove-player';

export function PlayerGrid({ players, removeTitle, onRemove }: PlayerGridProps) {
  return (
    <>
      <ul className="player-grid">
        {players.map((player) => (
          <PlayerCard key={player.id} player={player} removeTitle={removeTitle} onRemove={onRemove} />
        ))}
      </ul>
      <RTooltip id={tooltipId} place="top" />
    </>
  );
}

/** Every frame has new records of the same players, and there may be a hundred. */
const PlayerCard = memo(
  function PlayerCard({
    player,
    removeTitle,
    onRemove,
  }: Omit<PlayerGridProps, 'players'> & { player: LiveBattleParticipant }) {
    const { id, nickname, profile_image, host } = player;
    // Spread onto the avatar unless the player is the host, whose card thus gets no delete
    // handler, tooltip or label. The nickname is in the label because the title alone would sound
    // the same on every card.
    const removal = {
      onDelete: () => onRemove(id),
      'data-tooltip-id': tooltipId,
      'data-tooltip-content': removeTitle,
      'aria-label': `${removeTitle}: ${nickname}`,
    };
    return (
      <li className="lobby-player">
        <Avatar
          size="middle"
          image={profile_image?.image_url}
          letter={profile_image?.profile_letter}
          backgroundColor={profile_image?.profile_color}
          {...(host ? undefined : removal)}
        />
        <span className="nickname">{truncateText(nickname)}</span>
      </li>
    );
  },
  (one, other) =>
    one.removeTitle === other.removeTitle &&
    one.player.id === other.player.id &&
    one.player.nickname === other.player.nickname &&
    one.player.profile_image?.image_url === other.player.profile_image?.image_url,
);
