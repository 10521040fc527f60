import { useTranslation } from '../../core/translation/useTranslation.tsx';
import type { LiveBattleParticipant } from '../records.ts';
import { PlayerCard } from './PlayerCard.tsx';
import './playerCards.css';

const shownPlayers = 5;

/** The best players so far, the leader on yellow. */
export function InterimScoreList({ users = [] }: { users?: LiveBattleParticipant[] }) {
  const { t } = useTranslation();
  return (
    <ol className="player-cards">
      {users.slice(0, shownPlayers).map((player, index) => (
        <PlayerCard key={player.id} player={player} isLeader={index === 0}>
          <span className="points">{t('live_battle.interim_score.score', { count: player.points ?? 0 })}</span>
        </PlayerCard>
      ))}
    </ol>
  );
}
