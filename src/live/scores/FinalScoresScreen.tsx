/*
 * Shows how the battle ended. The host, and a player with `with_results`, get the list of the best
 * and the badges; any other player gets only their own place, once the server has sent it.
 * Everything comes from the pushed data and the room in the store, and the screen itself remembers
 * only whether confetti is flying. From here the footer leads on to the overview of answers, while
 * closing takes the host to the quiz or list and opens a modal for a player.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { navigate } from '../../core/addresses/navigation.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Confetti } from '../../ui/celebration/Confetti.tsx';
import { Icon } from '../../ui/kit/base/Icon.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import { toggleContinuePracticingModal } from '../actions.ts';
import { LiveFooter } from '../page/frame/LiveFooter.tsx';
import { LiveHeader } from '../page/frame/LiveHeader.tsx';
import type { ScreenProps } from '../page/screenProps.ts';
import type { LiveBattleResults } from '../records.ts';
import { navigateToBattleSource } from '../room/battleSource.ts';
import { selectBattleRoom } from '../room/selectors.ts';
import { InterimScoreList } from './InterimScoreList.tsx';
import { findOwnPlace, isOwnScreen } from './ownScreen.ts';
import { ParticipantPosition } from './ParticipantPosition.tsx';
import './scores.css';

/**
 * The last position that still earns confetti.
 */
const podiumSize = 3;

/** The podium, with confetti for the host and for those who stand on it. */
export default function FinalScoresScreen({ incomingData }: ScreenProps) {
  const { result, results, with_results } = incomingData;
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const room = useSelector(selectBattleRoom);
  const isHost = Boolean(room?.host);
  // Until `result` has arrived a player is no winner. Position 3 gives confetti, position 4 does
  // not.
  const isWinner = isHost || (result !== undefined && result.position <= podiumSize);
  const [confettiShow, setConfettiShow] = useState(false);
  // Runs after the first render and again only when `isWinner` changes. `Confetti` gets the setter
  // as well, so once it has switched itself off, an ordinary new render does not start it again.
  useEffect(() => setConfettiShow(isWinner), [isWinner]);
  // Serves twice: as heading above a player's own place, and in the footer's badge, where position
  // 2 gives this text followed by "2!".
  const placeTitle = t('live_battle.final_result.participant_title');
  const withResults = isOwnScreen(room, incomingData);
  // The header gets the viewer's real role, but the footer gets `isHost` as a constant, so it is
  // the same for host and players. Its button does nothing while the room is null, as the address
  // needs the room's code.
  return (
    <PageMain className="page-wrap live-page with-footer content-center">
      <Confetti confettiShow={confettiShow} setConfettiShow={setConfettiShow} />
      <LiveHeader
        type={isHost ? 'host' : 'user'}
        title={room?.title}
        onlyCloseOption
        customOnClose={() =>
          isHost ? navigateToBattleSource(room) : dispatch(toggleContinuePracticingModal({ open: true }))
        }
      />
      <div className="live-content scores">
        {isHost || with_results ? (
          <>
            <section className="score-section">
              <h2 className="live-big-title">{t('live_battle.final_result.stage_title')}</h2>
              <InterimScoreList users={results?.final_scores_top_room_users} own={findOwnPlace(room, incomingData)} />
            </section>
            <TopPerformances badges={results?.badges} />
          </>
        ) : (
          result && <ParticipantPosition title={placeTitle} position={result.position} points={result.points} />
        )}
      </div>
      <LiveFooter
        isHost
        btnTitle={t('live_battle.btn_go_to_answers')}
        onClick={() => room && navigate(`/live/${room.code}/answers-overview`)}
        withResults={withResults}
        badge={
          withResults && result
            ? {
                message: `${placeTitle} ${result.position}!`,
                points: t('live_battle.interim_score.score', { count: result.points }),
              }
            : undefined
        }
      />
    </PageMain>
  );
}

/**
 * Of five badges the first three show, in the order in which the server sent them.
 */
const shownBadges = 3;

/** Who was quickest, who never gave up: not only points count. */
function TopPerformances({ badges = [] }: Pick<LiveBattleResults, 'badges'>) {
  // Must stay above the early return, because React needs the same hooks in each render.
  const { t } = useTranslation();
  // Without badges the heading goes too, not only the list.
  if (!badges.length) return null;
  // The description is the key of an entry, so those shown must differ from each other.
  return (
    <section className="score-section">
      <h2 className="live-big-title">{t('live_battle.final_result.top_rates_title')}</h2>
      <ul className="top-performances">
        {badges.slice(0, shownBadges).map(({ icon_type, nickname, description }) => (
          <li key={description}>
            <Icon name={icon_type} />
            <strong>{nickname}</strong>
            <span>{description}</span>
          </li>
        ))}
      </ul>
    </section>
  );
}
