import { CONTENT_CLASSES, readAudio, readFigure, readVideo } from '../../../ui/richText/pageContent/documentFormat.ts';
import { createAudioBlockNode, createVideoBlockNode } from './elements.ts';
import { createFigure } from './figure.ts';
import { writeTable } from './staticTable.ts';

/** A picture, table, video or sound as it is stored, whatever stands in its element at the moment. */
export function writeBlockEmbed(element: HTMLElement): string {
  const { classList } = element;
  if (classList.contains(CONTENT_CLASSES.figure))
    return createFigure(readFigure(element), element.querySelector('img')?.alt).outerHTML;
  if (classList.contains(CONTENT_CLASSES.table)) return writeTable(element);
  if (classList.contains(CONTENT_CLASSES.video)) return createVideoBlockNode(readVideo(element)).outerHTML;
  if (classList.contains(CONTENT_CLASSES.audio)) return createAudioBlockNode(readAudio(element)).outerHTML;
  return '';
}
