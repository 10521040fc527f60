import { parseJsonSafely } from '../../../core/text/json.ts';
import type { AudioOptions } from '../../media/audio/AudioPlayer.tsx';

/*
 * Texts that people write are stored as HTML. Everything except paragraphs, headings and lists is an element with a
 * class of its own and a record. The record of a picture is its image and caption; all others are JSON in `data-val`.
 * Formulas are part of the text: `$x^2$`, or `@x^2@` in the record of a table.
 */
export const CONTENT_CLASSES = {
  inlineAnswer: 'inline-answer',
  figure: 'attachment',
  table: 'table-block',
  video: 'video-content',
  audio: 'audio-content',
} as const;

/** A blank in a question, with what belongs into it. */
export interface InlineAnswerData {
  id: string | number;
  answer: string | null;
  /** Further answers that count as right. */
  answer_variations: { id?: string | number; answer_text: string }[];
  case_sensitive: boolean;
  punctuation_sensitive: boolean;
  hint: string | null;
}
export interface FigureData {
  url: string;
  /** The caption. */
  text: string;
}
export interface TableData {
  id: string;
  /** The first row is a header. */
  withHeader: boolean;
  /** Rows of cells, each a piece of HTML. */
  body: string[][];
}
export interface VideoData {
  id: string;
  /** The host's number for the video, or the address of its page. */
  videoId: string;
}
export interface AudioData {
  id: string;
  src: string;
  options: AudioOptions;
}
export function readVideo(element: Element): VideoData {
  const { id, videoId } = readRecord(element);
  return { id: toText(id), videoId: toText(videoId) };
}

export function readAudio(element: Element): AudioData {
  const { id, src, options } = readRecord(element);
  const { replay, rewinding, speed } = toRecord(options);
  return {
    id: toText(id),
    src: toText(src),
    options: { replay: replay !== false, rewinding: rewinding !== false, speed: speed !== false },
  };
}

export function readTable(element: Element): TableData {
  const { id, withHeader, body } = readRecord(element);
  return { id: toText(id), withHeader: withHeader === true, body: toList(body).map((row) => toList(row).map(toText)) };
}

export function readFigure({ children: [image, caption] }: Element): FigureData {
  return { url: image?.getAttribute('src') ?? '', text: caption?.textContent ?? '' };
}

/** The record as it was written, with whatever else the server gave for that blank. */
export const readInlineAnswer = (element: Element): Partial<InlineAnswerData> => readRecord(element);

/* Anything may have been stored. What cannot be read counts as empty, so that the rest of the page still shows. */
const readRecord = (element: Element) => toRecord(parseJsonSafely(element.getAttribute('data-val')));
const toRecord = (value: unknown) => (value && typeof value === 'object' ? (value as Record<string, unknown>) : {});
const toList = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);
const toText = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');
