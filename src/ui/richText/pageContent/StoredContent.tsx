import { type ReactPortal, useState } from 'react';
import { joinClasses } from '../../kit/base/joinClasses.ts';
import { RichText, type RichTextProps } from '../RichText.tsx';
import { mountAudioBlocks, mountVideoBlocks } from './players.tsx';
import './storedContent.css';

const noPlayers: ReactPortal[] = [];

/** Content written by people, with everything it can contain: formulas, tables, pictures, videos and sounds. */
export function StoredContent({ className, ...props }: Omit<RichTextProps, 'hasFormulas' | 'onDraw'>) {
  const [players, setPlayers] = useState(noPlayers);
  const mountPlayers = (content: Element) => {
    const mounted = [...mountVideoBlocks(content), ...mountAudioBlocks(content)];
    if (!mounted.length) return;
    setPlayers(mounted);
    return () => setPlayers(noPlayers);
  };
  return (
    <>
      <RichText {...props} className={joinClasses('wysiwyg-content', className)} hasFormulas onDraw={mountPlayers} />
      {players}
    </>
  );
}
