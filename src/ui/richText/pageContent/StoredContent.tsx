import { type ReactNode, type ReactPortal, useState } from 'react';
import { createPortal } from 'react-dom';
import { joinClasses } from '../../kit/base/joinClasses.ts';
import { RichText, type RichTextProps } from '../RichText.tsx';
import { mountAudioBlocks, mountVideoBlocks } from './players.tsx';
import './storedContent.css';

interface StoredContentProps extends Omit<RichTextProps, 'hasFormulas' | 'isBox' | 'onDraw'> {
  /**
   * What the screen puts into elements of the content, by their ids: `<span id="blank0"></span>` in the text, and a
   * field as `blank0`. They are drawn with the screen, the text around them only when `html` changes.
   */
  elements?: Readonly<Record<string, ReactNode>>;
}

interface Drawn {
  players: ReactPortal[];
  /** The elements of the text that have an id. */
  places: Map<string, Element>;
}
const nothing: Drawn = { players: [], places: new Map() };

/** Content written by people, with everything it can contain: formulas, tables, pictures, videos and sounds. */
export function StoredContent({ className, elements = {}, ...props }: StoredContentProps) {
  const [{ players, places }, setDrawn] = useState(nothing);
  const fill = (content: Element) => {
    const players = [...mountVideoBlocks(content), ...mountAudioBlocks(content)];
    const places = new Map([...content.querySelectorAll('[id]')].map((place) => [place.id, place]));
    if (!players.length && !places.size) return;
    setDrawn({ players, places });
    return () => setDrawn(nothing);
  };
  return (
    <>
      <RichText {...props} className={joinClasses('wysiwyg-content', className)} hasFormulas isBox onDraw={fill} />
      {players}
      {Object.entries(elements).map(([id, element]) => {
        const place = places.get(id);
        return place && createPortal(element, place, id);
      })}
    </>
  );
}
