import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch } from 'react-redux';
import { navigate } from '../../../core/addresses/navigation.ts';
import { EVENT_NAMES, sendEventRequest } from '../../../core/events/events.ts';
import { LiveLessonBanner } from '../../../tutoring/shared/LiveLessonBanner.tsx';
import type { Chapter, LessonBanner } from '../../records.ts';
import { hideLessonBanner, isLessonBannerHidden } from './hiddenBanners.ts';
import { getTutorImage } from './tutorImage.ts';

interface ChapterLiveBannerProps {
  chapter: Chapter;
  /** The class that it announces. */
  banner: LessonBanner;
}

/** A class about the chapter, or the user's registration for it. Closed, it stays away for as long as the tab lives. */
export function ChapterLiveBanner({ chapter, banner }: ChapterLiveBannerProps) {
  const dispatch = useDispatch();
  const { id, subject_name } = chapter;
  const { lesson_id, scheduled_lesson_id, starts_soon } = banner;
  const [isHidden, setIsHidden] = useState(() => isLessonBannerHidden(id));
  const report = (event_name: string) =>
    dispatch(
      sendEventRequest({
        event_name,
        chapter_id: String(id),
        subject: subject_name,
        signed_up: Boolean(scheduled_lesson_id),
      }),
    );
  const reportSeen = useEffectEvent(() => report(EVENT_NAMES.LIVE_CLASS_BANNER_VIEWED));
  useEffect(() => void reportSeen(), []);
  const open = () => {
    report(EVENT_NAMES.LIVE_CLASS_BANNER_CLICKED);
    if (scheduled_lesson_id && starts_soon) navigate(`/lesson/attend/${scheduled_lesson_id}`);
    else if (lesson_id) navigate(`/lessons/${lesson_id}`);
  };
  const close = () => {
    hideLessonBanner(id);
    setIsHidden(true);
  };
  return (
    <LiveLessonBanner
      type="live"
      className="announced-lesson"
      data={banner}
      show={!isHidden}
      // Whoever comes to the class keeps the way to it.
      toggleShow={lesson_id && !scheduled_lesson_id ? close : undefined}
      img={getTutorImage(id)}
      onClick={open}
    />
  );
}
