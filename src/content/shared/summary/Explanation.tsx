import { type ReactNode, useState } from 'react';
import { useDispatch } from 'react-redux';
import { type AnalyticsEvent, sendEventRequest } from '../../../core/events/events.ts';
import { toggleShareModal } from '../../../ui/dialogs/share/actions.ts';
import { VideoModal } from '../../../ui/media/video/VideoModal.tsx';
import { VideoBanner } from '../../questions/explanation/VideoBanner.tsx';
import type { Summary } from '../../records.ts';
import './explanation.css';

interface ExplanationProps {
  summary: Partial<Summary>;
  type: 'topic' | 'chapter';
  /** Counted when the video is played for the first time. */
  viewed: AnalyticsEvent;
  /** Counted when it is closed, with the time for which it was watched. */
  closed?: AnalyticsEvent;
  /** The text below the way to the video. */
  children: ReactNode;
  isPublic?: boolean;
  setIsOpenRegisterModal?: (isOpen: boolean) => void;
}

/** What a topic or chapter is about: the way to its video, which visitors sign up for, and the summary. */
export function Explanation({ summary, type, viewed, closed, children, ...view }: ExplanationProps) {
  const dispatch = useDispatch();
  const [isVideoOpen, setIsVideoOpen] = useState(false);
  const { id, video_identifier, video_thumbnail_url } = summary;
  const share = () => {
    if (id) dispatch(toggleShareModal({ open: true, type: 'video', sharedObject: { id, subType: type } }));
  };
  const reportClosing = (time_spent_in_seconds: number) => {
    if (closed) dispatch(sendEventRequest({ ...closed, time_spent_in_seconds }));
  };
  return (
    <section className="explanation">
      {/* Visitors may get the picture alone. */}
      {(video_identifier || (view.isPublic && video_thumbnail_url)) && (
        <VideoBanner
          compact
          thumbnailUrl={video_thumbnail_url}
          onClick={() => (view.isPublic ? view.setIsOpenRegisterModal?.(true) : setIsVideoOpen(true))}
        />
      )}
      {children}
      {video_identifier && (
        <VideoModal
          id={video_identifier}
          open={isVideoOpen}
          setIsVideoModalOpen={setIsVideoOpen}
          sendEventRequest={() => dispatch(sendEventRequest(viewed))}
          sendCloseVideoEvent={reportClosing}
          shareVideo={share}
        />
      )}
    </section>
  );
}
