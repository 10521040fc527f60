import { useState } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../buttons/Button.tsx';
import { Icon } from '../../kit/base/Icon.tsx';
import { joinClasses } from '../../kit/base/joinClasses.ts';
import { useOnChange } from '../../kit/base/useOnChange.ts';
import { Chapters } from './Chapters.tsx';
import { EndedBanner, type EndedBannerData } from './EndedBanner.tsx';
import { useVideo, type VideoReports } from './useVideo.ts';
import './videoPlayer.css';

export interface VideoPlayerProps extends VideoReports {
  /** The host's number for the video, or the address of its page. */
  id: string | number;
  /** Stands in a side panel. */
  drawer?: boolean;
  /** What lies over the picture at the end. Without it and without `shareVideo` nothing does. */
  endedBanner?: EndedBannerData;
  /** Shows the banner already when this becomes true. */
  showImmediateEndedBanner?: boolean;
  shareVideo?: () => void;
  onClose?: () => void;
  onRemove?: () => void;
}

/** A hosted video with its chapters. The key gives each video its own player, which counts from the start. */
export const VideoPlayer = (props: VideoPlayerProps) => <Player key={props.id} {...props} />;

function Player(props: VideoPlayerProps) {
  const { id, drawer = false, endedBanner, showImmediateEndedBanner = false, shareVideo, onClose, onRemove } = props;
  const { t } = useTranslation();
  const [hasEnded, setHasEnded] = useState(showImmediateEndedBanner);
  useOnChange(showImmediateEndedBanner, (isShown) => {
    if (isShown) setHasEnded(true);
  });
  const { place, video, chapters } = useVideo(id, props, () => setHasEnded(true));
  const playAgain = () => {
    setHasEnded(false);
    video.current?.play();
  };
  return (
    <div className={joinClasses('video-block', drawer && 'drawer', chapters.length > 0 && 'with-chapters')}>
      <div className="video-wrap">
        {shareVideo && (
          <Button
            type="link"
            iconName="share"
            className="share-btn"
            color="white"
            title={t('components.video_player.share_btn')}
            tabIndex={0}
            onClick={shareVideo}
          />
        )}
        {onClose && (
          <Button
            type="close"
            small
            iconName="close"
            className="media-modal-close-btn"
            aria-label={t('general.close')}
            tabIndex={0}
            onClick={onClose}
          />
        )}
        {onRemove && (
          <button type="button" className="remove-btn" aria-label={t('general.remove')} onClick={onRemove}>
            <Icon name="trash-can" />
          </button>
        )}
        <div className="video">
          <div ref={place} className="video-iframe" />
          {hasEnded && (endedBanner || shareVideo) && (
            <EndedBanner {...endedBanner} shareVideo={shareVideo} playAgain={playAgain} />
          )}
        </div>
      </div>
      {chapters.length > 0 && (
        <Chapters chapters={chapters} isRow={drawer} onChoose={({ startTime }) => video.current?.moveTo(startTime)} />
      )}
    </div>
  );
}
