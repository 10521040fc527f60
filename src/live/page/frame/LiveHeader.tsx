import { memo } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { navigateReplace } from '../../../core/addresses/navigation.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { RichText } from '../../../ui/richText/RichText.tsx';
import { toggleCloseRoomModal } from '../../actions.ts';
import type { LiveBattleRoom } from '../../records.ts';
import { selectBattleRoom } from '../../room/selectors.ts';
import { HostControls } from './HostControls.tsx';
import './liveHeader.css';

interface LiveHeaderProps {
  /** "host" on the host's screens. */
  type?: 'host' | 'user';
  /** HTML. */
  title?: string;
  subject?: LiveBattleRoom['subject'];
  /** How many play; stands in place of the back button. */
  players?: number;
  backBtn?: boolean;
  backBtnOnClick?: () => void;
  backBtnTitle?: string;
  /** Leaves at once, without asking. */
  close?: boolean;
  /** Replaces what the close button does. */
  customOnClose?: () => void;
  /** The host too has only a close button. */
  onlyCloseOption?: boolean;
  /** The host has the menu for a running game. */
  battleInProgress?: boolean;
  titleLeft?: boolean;
}

/**
 * What is played, who is in, and the way out; for the host also what can be done with the room. It stays as it is while players
 * join.
 */
export const LiveHeader = memo(function LiveHeader(props: LiveHeaderProps) {
  const { type, title, subject, players, onlyCloseOption, battleInProgress, titleLeft } = props;
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const room = useSelector(selectBattleRoom);
  const leave = () => {
    if (props.customOnClose) props.customOnClose();
    else if (props.close) navigateReplace('/live');
    else dispatch(toggleCloseRoomModal({ open: true, type }));
  };
  return (
    <header className={joinClasses('live-header', type === 'host' && 'admin', titleLeft && 'title-left')}>
      <div className="live-title">
        {subject?.icon_url && <img className="subject-icon" src={subject.icon_url} alt="" />}
        {title && <RichText as="h1" html={title} hasFormulas />}
      </div>
      <div className="live-navigation">
        {players !== undefined ? (
          <span key={players} className="players-count">
            {t('live_battle.connected_users', { count: players })}
          </span>
        ) : (
          props.backBtn && (
            <button type="button" className="live-back" onClick={props.backBtnOnClick ?? leave}>
              <i aria-hidden="true" className="icon icon-arrow-back" />
              <span className="back-title">{props.backBtnTitle ?? t('general.back')}</span>
            </button>
          )
        )}
      </div>
      <div className="live-actions">
        {type === 'host' && !onlyCloseOption ? (
          <HostControls
            code={room?.code ?? ''}
            isLocked={Boolean(room?.locked)}
            isPlaying={Boolean(battleInProgress)}
          />
        ) : (
          <Button
            type="icon-link"
            btnType="button"
            iconName="close"
            tabIndex={0}
            aria-label={t('general.close')}
            onClick={leave}
          />
        )}
      </div>
    </header>
  );
});
