import { useId } from 'react';
import { formatPlayingTime } from '../../../core/dates/durations.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Icon } from '../../kit/base/Icon.tsx';
import { joinClasses } from '../../kit/base/joinClasses.ts';
import { RTooltip } from '../../tooltips/RTooltip.tsx';
import { SpeedMenu } from './SpeedMenu.tsx';
import { Timeline } from './Timeline.tsx';
import { useSound } from './useSound.ts';
import './audioPlayer.css';

/** What listeners may do; everything unless the author said otherwise. */
export interface AudioOptions {
  /** Play the sound again after its end. */
  replay?: boolean;
  /** Move about in it. */
  rewinding?: boolean;
  /** Change how fast it plays. */
  speed?: boolean;
}

export interface AudioPlayerProps {
  src?: string;
  options?: AudioOptions;
  /** False while the speed menu is open, so that a dialog around the player stays. */
  setCanModalClose?: (canClose: boolean) => void;
  onRemove?: () => void;
}

/** A sound that an author has put into a text. The key gives each sound its own player. */
export const AudioPlayer = (props: AudioPlayerProps) => <Player key={props.src} {...props} />;

function Player({ src, options = {}, setCanModalClose, onRemove }: AudioPlayerProps) {
  const { replay = true, rewinding = true, speed = true } = options;
  const { t } = useTranslation();
  const tooltipId = useId();
  const timeId = useId();
  const sound = useSound(replay);
  const { isPlaying, hasEnded, isOver, target } = sound;
  return (
    <div className="audio-player">
      <RTooltip id={tooltipId} place="top" />
      {src && (
        <audio ref={sound.ref} className="audio-player-default" {...sound.events}>
          <source src={src} onError={sound.giveUp} />
        </audio>
      )}
      <button
        type="button"
        className={joinClasses('audio-player-btn', isOver && 'disabled')}
        aria-label={isPlaying ? t('exercise.pause_btn') : t('general.listen')}
        aria-disabled={isOver}
        data-tooltip-id={isOver ? tooltipId : undefined}
        data-tooltip-content={t('components.audio_player.disabled_replay_notification')}
        onClick={sound.toggle}
      >
        <Icon name={isPlaying ? 'pause' : hasEnded && replay ? 'replay' : 'play'} />
      </button>
      <div
        className="audio-player-timeline"
        data-tooltip-id={rewinding ? undefined : tooltipId}
        data-tooltip-content={t('components.audio_player.disabled_time_range_notification')}
      >
        <span id={timeId} className="time-count">
          {formatPlayingTime(sound.currentTime)} / {formatPlayingTime(sound.duration)}
        </span>
        <Timeline
          value={target ?? sound.currentTime}
          duration={sound.duration}
          disabled={!rewinding}
          isStill={target !== undefined || hasEnded}
          labelId={timeId}
          onChange={sound.move}
        />
      </div>
      {speed && <SpeedMenu setCanModalClose={setCanModalClose} onChange={sound.setSpeed} />}
      {onRemove && (
        <button type="button" className="remove-btn" aria-label={t('general.remove')} onClick={onRemove}>
          <Icon name="trash-can" />
        </button>
      )}
    </div>
  );
}
