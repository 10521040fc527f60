import { useEffect, useId, useRef, useState } from 'react';
import { formatPlayingTime } from '../../core/durations.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Icon } from '../kit/base/Icon.tsx';
import { joinClasses } from '../kit/base/joinClasses.ts';
import { RTooltip } from '../tooltips/RTooltip.tsx';
import { SpeedMenu } from './SpeedMenu.tsx';
import { Timeline } from './Timeline.tsx';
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

/** The finger has to rest so long before the sound jumps to it. */
const REST_MS = 500;
/** The sound needs so long to report its new place. */
const JUMP_MS = 300;

/** A sound that an author put into a text. Another sound is another player. */
export const AudioPlayer = (props: AudioPlayerProps) => <Player key={props.src} {...props} />;

function Player({ src, options = {}, setCanModalClose, onRemove }: AudioPlayerProps) {
  const { replay = true, rewinding = true, speed = true } = options;
  const { t } = useTranslation();
  const tooltipId = useId();
  const timeId = useId();
  const audio = useRef<HTMLAudioElement>(null);
  const [isPlaying, setIsPlaying] = useState(false);
  const [hasEnded, setHasEnded] = useState(false);
  const [currentTime, setCurrentTime] = useState(0);
  const [duration, setDuration] = useState(0);
  /** Where the finger is, while the sound is still elsewhere. */
  const [target, setTarget] = useState<number>();

  useEffect(() => {
    if (target === undefined) return;
    const jump = setTimeout(() => {
      if (audio.current) audio.current.currentTime = target;
    }, REST_MS);
    const arrive = setTimeout(() => setTarget(undefined), REST_MS + JUMP_MS);
    return () => {
      clearTimeout(jump);
      clearTimeout(arrive);
    };
  }, [target]);
  // Played again, the sound has to be back at its start before the bar moves smoothly.
  useEffect(() => {
    if (!isPlaying || !hasEnded) return;
    const restart = setTimeout(() => setHasEnded(false), JUMP_MS);
    return () => clearTimeout(restart);
  }, [isPlaying, hasEnded]);

  const isOver = hasEnded && !replay;
  const toggle = () => {
    const { current: sound } = audio;
    if (isOver || !sound) return;
    if (isPlaying) return sound.pause();
    // It could not be fetched before; perhaps the line is back.
    if (sound.error || sound.networkState === sound.NETWORK_NO_SOURCE) sound.load();
    sound.play().catch(() => {});
  };
  const giveUp = () => audio.current?.pause();
  const move = (seconds: number) => {
    setTarget(seconds);
    if (replay) setHasEnded(false);
  };
  return (
    <div className="audio-player">
      <RTooltip id={tooltipId} place="top" />
      {src && (
        // biome-ignore lint/a11y/useMediaCaption: authors upload sounds alone
        <audio
          ref={audio}
          className="audio-player-default"
          onDurationChange={({ currentTarget }) =>
            setDuration(Number.isFinite(currentTarget.duration) ? currentTarget.duration : 0)
          }
          onTimeUpdate={({ currentTarget }) => setCurrentTime(currentTarget.currentTime)}
          onPlay={() => setIsPlaying(true)}
          onPause={() => setIsPlaying(false)}
          onEnded={() => setHasEnded(true)}
          onError={giveUp}
        >
          <source src={src} onError={giveUp} />
        </audio>
      )}
      <button
        type="button"
        className={joinClasses('audio-player-btn', isOver && 'disabled')}
        aria-label={isPlaying ? t('exercise.pause_btn') : t('general.listen')}
        aria-disabled={isOver}
        data-tooltip-id={isOver ? tooltipId : undefined}
        data-tooltip-content={t('components.audio_player.disabled_replay_notification')}
        onClick={toggle}
      >
        <Icon name={isPlaying ? 'pause' : hasEnded && replay ? 'replay' : 'play'} />
      </button>
      <div
        className="audio-player-timeline"
        data-tooltip-id={rewinding ? undefined : tooltipId}
        data-tooltip-content={t('components.audio_player.disabled_time_range_notification')}
      >
        <span id={timeId} className="time-count">
          {formatPlayingTime(currentTime)} / {formatPlayingTime(duration)}
        </span>
        <Timeline
          value={target ?? currentTime}
          duration={duration}
          disabled={!rewinding}
          isStill={target !== undefined || hasEnded}
          labelId={timeId}
          onChange={move}
        />
      </div>
      {speed && (
        <SpeedMenu
          setCanModalClose={setCanModalClose}
          onChange={(factor) => {
            // The default is what counts after a sound has been loaded anew.
            if (audio.current) audio.current.defaultPlaybackRate = audio.current.playbackRate = factor;
          }}
        />
      )}
      {onRemove && (
        <button type="button" className="remove-btn" aria-label={t('general.remove')} onClick={onRemove}>
          <Icon name="trash-can" />
        </button>
      )}
    </div>
  );
}
