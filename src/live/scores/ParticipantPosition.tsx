/*
 * Draws one player's place in a hexagon with the points below and, where it is known and above
 * zero, the gap to the player ahead. Both score screens use it for players who do not see the
 * list.
 */
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import type { LiveBattleStanding } from '../records.ts';
import './participantPosition.css';

interface Props {
  title: string;
  position: number;
  points: number;
  /**
   * Passed by the interim scores only; without it the line about the gap is left out.
   */
  precedingRoomUser?: LiveBattleStanding['preceding_room_user'];
}

/** A player's own place, large. */
export function ParticipantPosition({ title, position, points, precedingRoomUser }: Props) {
  const { t } = useTranslation();
  // Places 1, 2 and 3 have a class each, and the rest share one: position 7 gives `place-4`. The
  // number shown is still 7.
  return (
    <div className={`participant-position place-${Math.min(position, 4)}`}>
      <h2>{title}</h2>
      <div className="hexagon">
        <svg aria-hidden="true" viewBox="0 0 201 232" width="201" height="232">
          <path d="M100.5 0 200.5 58V174L100.5 232 0.5 174V58Z" />
        </svg>
        <span>{position}</span>
      </div>
      <p className="points">{t('live_battle.interim_score.score', { count: points })}</p>
      {/* In a tie there is nobody to catch up with. */}
      {precedingRoomUser && precedingRoomUser.points_difference > 0 && (
        <p className="gap">
          {t('live_battle.interim_score.preceding_room_user', {
            points: precedingRoomUser.points_difference,
            userNickName: precedingRoomUser.nickname,
          })}
        </p>
      )}
    </div>
  );
}
