import { VideoPlayer } from '../../../ui/media/video/VideoPlayer.tsx';
import { CONTENT_CLASSES, readAudio, readVideo } from '../../../ui/richText/pageContent/documentFormat.ts';
import type { AddEmbedBlock } from '../embeds.ts';
import { AudioBlockEditor } from './AudioBlockEditor.tsx';

/** The player of a video or sound, with what its author can do. Without anything to play there is none. */
export function BlockPlayer(props: { block: HTMLElement; addEmbedBlock: AddEmbedBlock; onRemove: () => void }) {
  const { block, onRemove } = props;
  if (block.matches(`.${CONTENT_CLASSES.video}`)) {
    const { videoId } = readVideo(block);
    return videoId && <VideoPlayer id={videoId} onRemove={onRemove} />;
  }
  const data = readAudio(block);
  return data.src && <AudioBlockEditor data={data} {...props} />;
}
