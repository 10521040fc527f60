import type { AudioData, InlineAnswerData, VideoData } from '../../../ui/richText/pageContent/documentFormat.ts';
import { CONTENT_CLASSES } from '../../../ui/richText/pageContent/documentFormat.ts';

/** A blank in a text; fills the element when one is given. */
export function createInlineAnswerNode(data: Partial<InlineAnswerData>, element = document.createElement('span')) {
  element.className = CONTENT_CLASSES.inlineAnswer;
  keepRecord(element, data);
  element.dataset.id = String(data.id ?? '');
  element.replaceChildren(
    ...(data.hint ? [createText('hint-text', data.hint)] : []),
    createText('answer-text', data.answer ?? ''),
  );
  return element;
}

/** The place of a sound's player. */
export const createAudioBlockNode = (data: AudioData, element = document.createElement('div')) =>
  createBlock(CONTENT_CLASSES.audio, data, element);

/** The place of a video's player. */
export const createVideoBlockNode = (data: VideoData, element = document.createElement('div')) =>
  createBlock(CONTENT_CLASSES.video, data, element);

export function createBlock(className: string, data: { id: string }, element: HTMLElement) {
  element.classList.add(className);
  element.id = data.id;
  keepRecord(element, data);
  return element;
}

/** Writes the record of an element into it. */
export function keepRecord(element: HTMLElement, data: object) {
  element.setAttribute('contenteditable', 'false');
  // The sanitiser takes away attributes in which something looks like the end of a comment or a script.
  element.dataset.val = JSON.stringify(data).replaceAll('<', '\\u003c').replaceAll('>', '\\u003e');
}

function createText(className: string, text: string) {
  const element = document.createElement('span');
  element.className = className;
  element.textContent = text;
  return element;
}
