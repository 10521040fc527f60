import type { ReactNode } from 'react';
import { createPortal } from 'react-dom';
import { AudioPlayer } from '../../media/audio/AudioPlayer.tsx';
import { VideoPlayer } from '../../media/video/VideoPlayer.tsx';
import { CONTENT_CLASSES, readAudio, readVideo } from './documentFormat.ts';

/*
 * The players of stored content, each inside its block. They are portals of the component that shows the content: so
 * they can use the store, the theme and the language, and are unmounted with the content.
 */

export const mountVideoBlocks = (content: Element) =>
  fillBlocks(content, CONTENT_CLASSES.video, (block) => {
    const { videoId } = readVideo(block);
    return videoId && <VideoPlayer id={videoId} />;
  });

export const mountAudioBlocks = (content: Element) =>
  fillBlocks(content, CONTENT_CLASSES.audio, (block) => {
    const { src, options } = readAudio(block);
    return src && <AudioPlayer src={src} options={options} />;
  });

function fillBlocks(content: Element, className: string, draw: (block: Element) => ReactNode) {
  return [...content.querySelectorAll(`.${className}`)].map((block, index) => {
    // Older editors have stored their own player in the block.
    block.replaceChildren();
    return createPortal(draw(block), block, `${className} ${index}`);
  });
}
