import { useEffect, useState } from 'react';
import type { StudySong } from './records.ts';

/** Whether the song can show: its cover is there and one of its pictures, or there are none to wait for. */
export function useLoadedPictures(song: StudySong | undefined) {
  const [loaded, setLoaded] = useState<StudySong>();
  useEffect(() => {
    if (!song) return;
    let isReplaced = false;
    const pictures = Object.values(song.word_images).map(loadPicture);
    void Promise.all([
      song.cover_image_url && loadPicture(song.cover_image_url),
      Promise.race([...pictures, atOnce(pictures)]),
    ]).then(() => {
      if (!isReplaced) setLoaded(song);
    });
    return () => {
      isReplaced = true;
    };
  }, [song]);
  return song !== undefined && loaded === song;
}

/** Nobody waits for the first of no pictures. */
const atOnce = ({ length }: unknown[]) => (length ? new Promise<void>(() => {}) : undefined);

/** A picture that is missing counts as loaded. */
const loadPicture = (address: string) =>
  new Promise<void>((resolve) => {
    const picture = new Image();
    picture.onload = picture.onerror = () => resolve();
    picture.src = address;
  });
