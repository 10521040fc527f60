import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { MediaModal } from '../../dialogs/MediaModal.tsx';
import { VideoPlayer, type VideoPlayerProps } from './VideoPlayer.tsx';

interface VideoModalProps
  extends Pick<VideoPlayerProps, 'id' | 'sendEventRequest' | 'sendCloseVideoEvent' | 'shareVideo' | 'endedBanner'> {
  open: boolean;
  /** Called with false when it has closed. */
  setIsVideoModalOpen: (isOpen: boolean) => void;
}

/** A video over the whole window. Each time it opens, the watched time starts at 0. */
export function VideoModal({ open, setIsVideoModalOpen, ...video }: VideoModalProps) {
  const { t } = useTranslation();
  return (
    <MediaModal
      open={open}
      onClosed={() => setIsVideoModalOpen(false)}
      className="video-modal"
      aria-label={t('video_banner.title')}
    >
      {(close) => <VideoPlayer {...video} onClose={close} />}
    </MediaModal>
  );
}
