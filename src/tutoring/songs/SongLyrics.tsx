/*
 * Lists the lyric lines as buttons that jump to their start, and marks the ones that SongDetails
 * points out with `sung` and `next`. Whether `seek` is present also tells if the song has begun.
 */
import { useEffect, useRef, useState } from 'react';
import { useIsMobile } from '../../core/device/platform.ts';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { RichText } from '../../ui/richText/RichText.tsx';
import type { LyricLine } from './records.ts';

interface Props {
  lyrics: readonly LyricLine[];
  sung: number;
  next: number;
  /** Present while the song can jump to a line. */
  seek?: (seconds: number) => void;
}

/** On phones the text follows the song, until the learner scrolls it. */
export function SongLyrics({ lyrics, sung, next, seek }: Props) {
  const list = useRef<HTMLOListElement>(null);
  const isMobile = useIsMobile();
  const [isLeftAlone, setIsLeftAlone] = useState(true);
  const isFollowing = isMobile && isLeftAlone;
  useEffect(() => {
    // The items stand in the order of `lyrics`, so `next` also finds the element. A negative
    // `next` means there is no line to scroll to.
    if (isFollowing && next >= 0) list.current?.children[next]?.scrollIntoView({ behavior: 'smooth', block: 'start' });
  }, [isFollowing, next]);
  useEffect(() => {
    const stop = () => setIsLeftAlone(false);
    // These events come from the learner's hand or wheel; scrollIntoView does not fire them, so
    // following does not stop itself. Once stopped, it stays off until the component is mounted
    // again.
    for (const type of ['touchmove', 'wheel']) addEventListener(type, stop, { passive: true });
    return () => {
      for (const type of ['touchmove', 'wheel']) removeEventListener(type, stop);
    };
  }, []);
  const hasBegun = seek !== undefined;
  useEffect(() => {
    // Runs on mounting and whenever `seek` is withdrawn, which happens when the position returns
    // to 0.
    if (!hasBegun && isMobile) scrollTo({ top: 0, behavior: 'smooth' });
  }, [hasBegun, isMobile]);
  return (
    <ol ref={list} className="song-lyrics">
      {lyrics.map(({ text, start }, index) => (
        <li
          key={start}
          className={joinClasses(
            index === sung && 'highlighted',
            index === next && 'next-line',
            seek && 'cursor-pointer',
          )}
        >
          <button type="button" disabled={!seek} onClick={() => seek?.(start)}>
            <RichText as="span" html={text} />
          </button>
        </li>
      ))}
    </ol>
  );
}
