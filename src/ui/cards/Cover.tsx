import { memo } from 'react';
import { Icon } from '../kit/base/Icon.tsx';
import { joinClasses } from '../kit/base/joinClasses.ts';
import './cover.css';

interface CoverProps {
  /** "medium", "small" or "extra-small" sizes the book. */
  classname?: string;
  coverPicture?: string | null;
}

/** A book, seen from the front. */
export const Cover = memo(function Cover({ classname, coverPicture }: CoverProps) {
  return (
    <div
      className={joinClasses('book', classname)}
      style={coverPicture ? { backgroundImage: `url(${JSON.stringify(coverPicture)})` } : undefined}
    >
      {!coverPicture && <Icon name="menu-book-outline" />}
    </div>
  );
});
