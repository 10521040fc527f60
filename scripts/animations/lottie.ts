/* The few parts of the Lottie format that the animations use. */

export type Point = readonly [number, number];
interface Keyframe {
  t: number;
  s: unknown[];
  i?: { x: number; y: number };
  o?: { x: number; y: number };
}
export type Value = { a: 0; k: unknown } | { a: 1; k: Keyframe[] };
export interface Outline {
  v: Point[];
  i: Point[];
  o: Point[];
  c: boolean;
}
export type Shape = Record<string, unknown>;
export interface Place {
  position?: Value;
  anchor?: Point;
  scale?: Value;
  rotation?: Value;
  opacity?: Value;
}
export interface Layer extends Record<string, unknown> {
  ind: number;
}

export const fixed = (value: unknown): Value => ({ a: 0, k: value });

/** Values at frames, with a soft start and end between them. */
export const eased = (...steps: (readonly [frame: number, value: number | readonly number[] | Outline])[]): Value =>
  keyed(steps, { i: { x: 0.6, y: 1 }, o: { x: 0.4, y: 0 } });

/** Values at frames, with the same speed from one to the next. */
export const linear = (...steps: (readonly [frame: number, value: number | readonly number[] | Outline])[]): Value =>
  keyed(steps, { i: { x: 0.8, y: 0.8 }, o: { x: 0.2, y: 0.2 } });

const keyed = (
  steps: (readonly [number, number | readonly number[] | Outline])[],
  curve: Pick<Keyframe, 'i' | 'o'>,
): Value => ({ a: 1, k: steps.map(([t, value]) => ({ t, s: [value].flat(), ...curve })) });

/** A value that follows a function of time, measured every few frames. */
export function sampled(
  from: number,
  to: number,
  every: number,
  value: (frame: number) => number | number[] | Outline,
) {
  const frames: number[] = [];
  for (let frame = from; frame < to; frame += every) frames.push(frame);
  return linear(...[...frames, to].map((frame) => [frame, value(frame)] as const));
}

const place = ({ position, anchor = [0, 0], scale, rotation, opacity }: Place) => ({
  p: position ?? fixed([0, 0]),
  a: fixed(anchor),
  s: scale ?? fixed([100, 100]),
  r: rotation ?? fixed(0),
  o: opacity ?? fixed(100),
});

/** Several shapes as one. The first one lies on top. */
export const group = (shapes: Shape[], how: Place = {}): Shape => ({
  ty: 'gr',
  it: [...shapes, { ty: 'tr', ...place(how) }],
});

interface Composition {
  name: string;
  from: number;
  to: number;
  markers?: readonly number[];
  isFlat?: boolean;
}

/** A whole animation. The first layer lies on top; a layer names its parent by number, counted from 1. */
export const compose = ({ name, from, to, markers = [], isFlat }: Composition, layers: LayerParts[]) => ({
  v: '5.10.1',
  fr: 30,
  ip: from,
  op: to,
  w: 500,
  h: 350,
  nm: name,
  ...(isFlat && { ddd: 0 }),
  assets: [],
  layers: layers.map(
    ({ name, shapes, parent, shownFrom = from, shownTo = to, ...how }, index): Layer => ({
      ty: 4,
      nm: name,
      ind: index + 1,
      parent: parent ? layers.findIndex((layer) => layer.name === parent) + 1 : undefined,
      sr: 1,
      ks: place(how),
      shapes,
      ip: shownFrom,
      op: shownTo,
      st: 0,
    }),
  ),
  markers: markers.map((tm) => ({ tm, cm: '', dr: 0 })),
});
export interface LayerParts extends Place {
  name: string;
  shapes: Shape[];
  /** The name of the layer that it moves with. */
  parent?: string;
  shownFrom?: number;
  shownTo?: number;
}
