import type { MouseEvent } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { BarButton } from '../../../practice/shared/bars/BarButtons.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { Tooltip } from '../../../ui/tooltips/Tooltip.tsx';
import type { LiveBattleBadge, LiveBattleParticipant } from '../../records.ts';
import { LiveResultBadge } from './LiveResultBadge.tsx';
import './liveFooter.css';

interface LiveFooterProps {
  /** Shows the main button. */
  isHost?: boolean;
  btnTitle?: string;
  onClick?: () => void;
  disabled?: boolean;
  loading?: boolean;
  /** How many are in shows as soon as there is a list, even an empty one. */
  players?: LiveBattleParticipant[] | null;
  /** Reminds the host to share the screen. */
  roomInfo?: boolean;
  /** Explains remote play beside it. */
  remoteInfo?: boolean;
  /** Opens the question once more. */
  viewQuestion?: () => void;
  badge?: LiveBattleBadge;
  /** A player who sees the results on an own device. */
  withResults?: boolean;
}

const impatienceMs = 1000;
/** When the button was last pressed while it waited for the next screen. Time begins anew with each load. */
let pressedInVainAt = Number.NEGATIVE_INFINITY;

/** The main button of a live screen, with what there is to know beside it. */
export function LiveFooter(props: LiveFooterProps) {
  const { players, badge, withResults } = props;
  const { t } = useTranslation();
  // Whoever goes on pressing the button that waits, and the second click of a double click, would skip the next screen.
  const press = ({ detail, timeStamp }: MouseEvent) => {
    if (detail < 2 && timeStamp - pressedInVainAt > impatienceMs) props.onClick?.();
  };
  const result = badge && (
    <LiveResultBadge
      iconName={badge.icon_type}
      title={badge.message}
      points={badge.points}
      className={withResults ? 'result-info' : undefined}
    />
  );
  return (
    <footer
      className="live-footer"
      onClickCapture={({ timeStamp }) => {
        if (props.loading) pressedInVainAt = timeStamp;
      }}
    >
      <div className="live-footer-info">
        {props.roomInfo && (
          <span className="room-info hide-xs">
            {t('live_battle.footer.host_footer_description')}
            {props.remoteInfo && (
              <Tooltip title={t('live_battle.footer.host_footer_tooltip')} position="top" arrow width={280}>
                <Icon name="info" />
              </Tooltip>
            )}
          </span>
        )}
        {players !== undefined && (
          <span className="footer-players">{t('live_battle.connected_users', { count: players?.length ?? 0 })}</span>
        )}
        {props.viewQuestion && (
          <Button
            type="link"
            btnType="button"
            color="purple"
            iconName="visibility"
            tabIndex={0}
            title={t('live_battle.footer.view_question_btn')}
            onClick={props.viewQuestion}
          />
        )}
        {withResults ? result : result && <span className="footer-badge-wrap hide-xs">{result}</span>}
      </div>
      {props.isHost && (
        <BarButton title={props.btnTitle} disabled={props.disabled} loading={props.loading} onClick={press} />
      )}
    </footer>
  );
}
