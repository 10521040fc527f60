import { useRef, useState } from 'react';
import { hasNewPictures, noText, type UserText } from './records.ts';

/** Holds what is being written. A dialog is drawn again only when one of the two answers changes, not for each letter. */
export function useUserText() {
  const written = useRef(noText);
  const [hasText, setHasText] = useState(false);
  const [hasPictures, setHasPictures] = useState(false);
  return {
    hasText,
    hasNewPictures: hasPictures,
    readText: () => written.current,
    onChange: (now: UserText) => {
      written.current = now;
      setHasText(now.text.trim() !== '');
      setHasPictures(hasNewPictures(now));
    },
  };
}
