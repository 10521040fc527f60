/*
 * Draws a video's chapters as buttons with title and start time, in a swiper or in a column, and
 * hands the chosen chapter to the caller, which does the seeking.
 */
import { formatPlayingTime } from '../../../core/dates/durations.ts';
import { useIsMobile } from '../../../core/device/platform.ts';
import { Icon } from '../../kit/base/Icon.tsx';
import { Swiper } from '../../kit/scrolling/Swiper.tsx';
import type { Chapter } from './videoHost.ts';

interface ChaptersProps {
  chapters: readonly Chapter[];
  /** Side by side at any width; else only on phones. */
  isRow: boolean;
  onChoose: (chapter: Chapter) => void;
}

export function Chapters({ chapters, isRow, onChoose }: ChaptersProps) {
  const isMobile = useIsMobile();
  // One set of buttons serves both layouts. The key must stay on the button itself, because the
  // list below reads it again for its own items.
  const buttons = chapters.map((chapter) => (
    <button key={chapter.index} type="button" className="video-chapters-btn" onClick={() => onChoose(chapter)}>
      <Icon name="play-circle-filled" />
      <span className="text">{chapter.title}</span>
      <span className="time">({formatPlayingTime(chapter.startTime)})</span>
    </button>
  ));
  return (
    <div className="video-chapters-block">
      {isRow || isMobile ? (
        <Swiper className="video-chapters" items={buttons} />
      ) : (
        <ul className="video-chapters">
          {buttons.map((button) => (
            <li key={button.key}>{button}</li>
          ))}
        </ul>
      )}
    </div>
  );
}
