import { CONTENT_CLASSES, type FigureData } from '../../../ui/richText/pageContent/documentFormat.ts';

/** A picture with its caption. `alt` is the caption that it was added with; the one below can change since. */
export function createFigure({ url, text }: FigureData, alt = text, element = document.createElement('figure')) {
  element.className = CONTENT_CLASSES.figure;
  element.setAttribute('contenteditable', 'false');
  const image = document.createElement('img');
  image.setAttribute('src', url);
  image.alt = alt;
  const caption = document.createElement('figcaption');
  caption.setAttribute('contenteditable', 'true');
  caption.textContent = text;
  const remove = document.createElement('button');
  remove.type = 'button';
  remove.className = 'remove-btn';
  remove.innerHTML = '<span class="icon icon-trash-can"></span>';
  element.replaceChildren(image, caption, remove);
  return element;
}
