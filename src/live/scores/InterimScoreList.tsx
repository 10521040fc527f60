import { useTranslation } from '../../core/translation/useTranslation.tsx';
import type { LiveBattleParticipant } from '../records.ts';
import type { OwnPlace } from './ownScreen.ts';
import { PlayerCard } from './PlayerCard.tsx';
import './playerCards.css';

const shownPlayers = 5;

interface Props {
  users?: LiveBattleParticipant[];
  /** Is marked, and stands below the best when it is not among them. */
  own?: OwnPlace;
}

/** The best players so far, the leader on yellow. */
export function InterimScoreList({ users = [], own }: Props) {
  const { t } = useTranslation();
  const best = users.slice(0, shownPlayers);
  const isBelow = own && !best.some(({ id }) => id === own.id);
  return (
    <ol className="player-cards">
      {(isBelow ? [...best, own] : best).map((player, index) => (
        <PlayerCard
          key={player.id}
          player={player}
          isLeader={index === 0}
          ownPosition={player.id === own?.id ? own.position : undefined}
        >
          <span className="points">{t('live_battle.interim_score.score', { count: player.points ?? 0 })}</span>
        </PlayerCard>
      ))}
    </ol>
  );
}
