/*
 * Draws the host's waiting room: a QR code and a room code for joining, the grid of players, and a
 * footer that starts the game. The room and the loading flag come from the store, the players from
 * `incomingData`. No state is kept here: removing a player and starting the game both dispatch an
 * action with the room's code, and the screen follows whatever the store and the props hold next.
 */
import { useDispatch, useSelector } from 'react-redux';
import { FRONTEND_URL } from '../../../core/settings.ts';
import { Trans, useTranslation } from '../../../core/translation/useTranslation.tsx';
import { PageMain } from '../../../ui/page/PageMain.tsx';
import { SHARE_GROUP_IMAGE_URL } from '../../../ui/pictures/illustrations.ts';
import { QRCode } from '../../../ui/pictures/QRCode.tsx';
import { checkOutBattle, startBattle } from '../../actions.ts';
import { selectLiveBattle } from '../../room/selectors.ts';
import { LiveFooter } from '../frame/LiveFooter.tsx';
import { LiveHeader } from '../frame/LiveHeader.tsx';
import type { ScreenProps } from '../screenProps.ts';
import { PlayerGrid } from './PlayerGrid.tsx';
import './hostLobby.css';

/** With more players the picture would push them off the screen. */
const playersBesidePicture = 12;
/**
 * People read and type this text, so the scheme is cut off; the QR code keeps the full address.
 */
const shortAddress = `${FRONTEND_URL.replace(/^https?:\/\//, '')}/live`;

/** How to join, who has joined, and the button that starts the game. */
export function HostLobbyScreen({ incomingData: { participants } }: ScreenProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { battleRoomData: room, loadingNextQuestion } = useSelector(selectLiveBattle);
  // Without a room the code is empty, which keeps the slices below valid. The code `123456` shows
  // as `123` and `456`, and its label is `1 2 3 4 5 6`, so that screen readers say single
  // characters.
  const code = room?.code ?? '';
  // A missing list counts as no players: the grid is empty, the picture shows and the start button
  // is disabled. The picture is still there with 12 players and goes with the 13th.
  return (
    <PageMain className="page-wrap live-page host-page with-footer">
      <LiveHeader type="host" title={room?.title} subject={room?.subject} backBtn />
      <div className="live-content">
        <section className="join-card">
          <QRCode className="hide-xs" url={`${FRONTEND_URL}/learn/live/${code}`} width={210} />
          <div className="join-texts">
            <h2 className="room-code" aria-label={[...code].join(' ')}>
              <span>{code.slice(0, 3)}</span>
              <span className="code-divider" />
              <span>{code.slice(3)}</span>
            </h2>
            <p>
              <Trans
                i18nKey="live_battle.link_to_battle"
                values={{ linkToBattle: shortAddress }}
                components={[<span key="address" className="link" />]}
              />
            </p>
          </div>
        </section>
        <PlayerGrid
          players={participants ?? []}
          onRemove={(id) => dispatch(checkOutBattle(id, code))}
          removeTitle={t('live_battle.user_remove_tooltip')}
        />
        {(participants?.length ?? 0) <= playersBesidePicture && (
          <img className="lobby-picture" src={SHARE_GROUP_IMAGE_URL} alt="" />
        )}
      </div>
      <LiveFooter
        isHost
        players={participants}
        btnTitle={t('live_battle.footer.start_btn')}
        disabled={!participants?.length}
        loading={loadingNextQuestion}
        onClick={() => dispatch(startBattle(code))}
        roomInfo={!room?.host_can_play}
        remoteInfo={room?.remote_option_available}
      />
    </PageMain>
  );
}
