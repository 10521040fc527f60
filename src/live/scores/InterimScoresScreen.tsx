/*
 * Shows the scores between two questions. The host and a player with `with_results` see the list
 * of leaders and a footer; any other player sees their own place and the gap to the one ahead,
 * without a footer. The button dispatches `goToNextScreen`, which makes the reducer clear the
 * remaining time and mark the next question as loading; this screen then stays until the server
 * names another.
 */
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { PageMain } from '../../ui/page/PageMain.tsx';
import { goToNextScreen } from '../actions.ts';
import { LiveFooter } from '../page/frame/LiveFooter.tsx';
import { LiveHeader } from '../page/frame/LiveHeader.tsx';
import type { ScreenProps } from '../page/screenProps.ts';
import { selectLiveBattle } from '../room/selectors.ts';
import { InterimScoreList } from './InterimScoreList.tsx';
import { findOwnPlace, isOwnScreen } from './ownScreen.ts';
import { ParticipantPosition } from './ParticipantPosition.tsx';
import './scores.css';

/** Who leads so far. Players who look at the host's screen see only their own place on their device. */
export default function InterimScoresScreen({ incomingData }: ScreenProps) {
  const { result, results, with_results } = incomingData;
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // The flag is set by the button's own action and taken back on success or error, so the footer
  // is not left loading after a failure.
  const { battleRoomData: room, loadingNextQuestion } = useSelector(selectLiveBattle);
  const isHost = Boolean(room?.host);
  // Decides between list and own place, and also whether there is a footer at all.
  const seesAll = isHost || with_results;
  const placeTitle = t('live_battle.interim_score.participant_title');
  const withResults = isOwnScreen(room, incomingData);
  // Needs both an own screen and a standing; until `result` has come there is no badge.
  const ownBadge =
    withResults && result
      ? {
          message: `${placeTitle} ${result.position}`,
          points: t('live_battle.interim_score.score', { count: result.points }),
        }
      : undefined;
  // The server's footer goes first and the own place fills in when it is missing. With
  // `with_results` the server's footer is passed over, so such a player gets the own place or
  // nothing.
  return (
    <PageMain className="page-wrap live-page with-footer content-center">
      <LiveHeader type={isHost ? 'host' : 'user'} battleInProgress />
      <div className="live-content scores">
        {seesAll ? (
          <section className="score-section">
            <h2 className="live-big-title">{t('live_battle.interim_score.score_list_title')}</h2>
            <InterimScoreList users={results?.interim_scores_top_room_users} own={findOwnPlace(room, incomingData)} />
          </section>
        ) : (
          result && (
            <ParticipantPosition {...result} title={placeTitle} precedingRoomUser={result.preceding_room_user} />
          )
        )}
      </div>
      {seesAll && (
        <LiveFooter
          isHost={isHost}
          btnTitle={t('live_battle.footer.next_btn')}
          loading={loadingNextQuestion}
          onClick={() => room && dispatch(goToNextScreen(room.code))}
          withResults={withResults}
          badge={(with_results ? undefined : results?.footer) ?? ownBadge}
        />
      )}
    </PageMain>
  );
}
