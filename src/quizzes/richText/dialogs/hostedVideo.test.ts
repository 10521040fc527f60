/*
 * Checks that eight leading digits make an id, alone or after the last slash of a host address,
 * and that a query is kept.
 */
import { expect, test } from 'vitest';
import { findVideoId } from './hostedVideo.ts';

test.each([
  ['82480422', '82480422'],
  ['8248042', undefined],
  ['https://vimeo.com/82480422', '82480422'],
  ['https://vimeo.com/82480422?share=copy', '82480422?share=copy'],
  ['https://vimeo.com/82480422/', undefined],
  ['https://vimeo.com/82480422/0a1b2c3d4e', undefined],
  ['https://elsewhere.test/82480422', undefined],
])('the video that %j means', (text, id) => expect(findVideoId(text)).toBe(id));
