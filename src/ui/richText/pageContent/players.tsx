import type { ReactNode, ReactPortal } from 'react';
import { createPortal } from 'react-dom';
import { AudioPlayer } from '../../media/audio/AudioPlayer.tsx';
import { VideoPlayer } from '../../media/video/VideoPlayer.tsx';
import { CONTENT_CLASSES, readAudio, readVideo } from './documentFormat.ts';

/*
 * The players of stored content, each inside its block. They are portals of the component that shows the content: so
 * they can use the store, the theme and the language, and are unmounted with the content. Called again after the
 * content has changed, the functions give the players of all blocks that it now has; those that were there play on.
 */

/** With it a player has a button that calls it with the player's block. */
type OnRemove = (block: HTMLElement) => void;

export const mountVideoBlocks = (content: Element, onRemove?: OnRemove) =>
  fillBlocks(content, CONTENT_CLASSES.video, (block) => {
    const { videoId } = readVideo(block);
    return videoId && <VideoPlayer id={videoId} onRemove={onRemove && (() => onRemove(block))} />;
  });

export const mountAudioBlocks = (content: Element, onRemove?: OnRemove) =>
  fillBlocks(content, CONTENT_CLASSES.audio, (block) => {
    const { src, options } = readAudio(block);
    return src && <AudioPlayer src={src} options={options} onRemove={onRemove && (() => onRemove(block))} />;
  });

/** The blocks that belong to a player, with its key. */
const keys = new WeakMap<Element, string>();
let keyCount = 0;

function fillBlocks(content: Element, className: string, draw: (block: HTMLElement) => ReactNode): ReactPortal[] {
  return [...content.querySelectorAll<HTMLElement>(`.${className}`)].map((block) => {
    let key = keys.get(block);
    if (!key) {
      key = `player ${++keyCount}`;
      keys.set(block, key);
      // Older editors have stored their own player in the block.
      block.replaceChildren();
    }
    return createPortal(draw(block), block, key);
  });
}
