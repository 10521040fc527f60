/*
 * Draws the glyph of each listed name on a canvas and compares the pixels, so a name fails if it
 * has no style rule or its character gives an empty picture.
 */
import { expect, test } from 'vitest';
import './icons.css';
import { glyphNames } from './names.ts';

test('draws every pictogram that a record may name', async () => {
  // A canvas does not wait for a font; it would draw with a fallback.
  await document.fonts.load('24px icons', '\ue900');
  const canvas = document.createElement('canvas');
  const pen = canvas.getContext('2d') as CanvasRenderingContext2D;
  pen.font = '24px icons';
  pen.textBaseline = 'top';
  const draw = (text: string) => {
    pen.clearRect(0, 0, canvas.width, canvas.height);
    pen.fillText(text, 0, 0);
    return canvas.toDataURL();
  };
  const nothing = [draw(''), draw('\uf8ff')];

  const element = document.body.appendChild(document.createElement('i'));
  const isMissing = (name: string) => {
    element.className = `icon icon-${name}`;
    const { content } = getComputedStyle(element, '::before');
    return content === 'none' || nothing.includes(draw(content.slice(1, -1)));
  };

  // The made-up name proves that the check can find a gap at all.
  expect(['no-such-name', ...glyphNames].filter(isMissing)).toEqual(['no-such-name']);
});
