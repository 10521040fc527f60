import { draw, outlineShape, paint, readOutlines } from './drawing.ts';
import { compose, eased, fixed, group, type LayerParts, type Outline, type Point, sampled } from './lottie.ts';

/* A flame with a face, in three sizes. Its foot stands at 120, 172 of its drawing. */

const layersOfFire = [
  [
    '#ff5b3a',
    'M120 16c8 26 52 44 52 94 0 38-24 62-52 62s-52-24-52-62c0-22 12-34 20-46 4 10 8 14 14 16 6-18 4-44 18-64z',
  ],
  ['#ff9a2b', 'M122 74c6 18 28 28 28 54 0 22-14 36-30 36s-30-14-30-36c0-12 6-20 12-26 2 6 6 8 8 8 4-10 4-22 12-36z'],
  ['#ffe27a', 'M120 118c10 10 18 16 18 28 0 10-8 18-18 18s-18-8-18-18c0-12 8-18 18-28z'],
] as const;
const sideTongue = 'M0 0c-14-10-26-28-22-52 4 8 8 10 12 12-2-16 6-30 16-40 0 18 18 26 18 50 0 16-10 26-24 30z';
const eye = '<ellipse cx="0" cy="0" rx="5.5" ry="7.5" fill="#2f0f53"/><circle cx="2" cy="-3" r="2.3" fill="#fff"/>';
const mouth =
  '<path fill="#2f0f53" d="M110 134h20c0 8-4 13-10 13s-10-5-10-13z"/><path fill="#ff6a6c" d="M114 143c3-3 9-3 12 0-2 3-4 4-6 4s-4-1-6-4z"/>';
const sunglasses =
  '<path fill="#2f0f53" d="M88 112h64v5c0 12-6 18-15 18s-14-7-15-15h-4c-1 8-6 15-15 15s-15-6-15-18z"/>' +
  '<path fill="#a678f0" d="M95 117h11l-6 12c-4-2-5-7-5-12z"/><path fill="#a678f0" d="M128 117h11l-6 12c-4-2-5-7-5-12z"/>';
const spark = '<path fill="#ffd600" d="M0-9q1.62 7.38 9 9-7.38 1.62-9 9-1.62-7.38-9-9 7.38-1.62 9-9z"/>';

interface Flame {
  name: string;
  frames: number;
  /** In percent of the drawing. */
  size: number;
  tongues: readonly { x: number; size: number; turn: number }[];
  embers: number;
  isCool?: boolean;
}

export const flames: Record<string, Flame> = {
  flame_1: { name: 'Vorp - STREAK (stage 1) 4', frames: 70, size: 118, tongues: [], embers: 4 },
  flame_2: {
    name: 'Vorp - STREAK (stage 2) 2',
    frames: 80,
    size: 145,
    tongues: [
      { x: -62, size: 105, turn: -14 },
      { x: 62, size: 95, turn: 12 },
    ],
    embers: 8,
  },
  flame_3: {
    name: 'c',
    frames: 40,
    size: 165,
    tongues: [
      { x: -72, size: 165, turn: -12 },
      { x: 74, size: 150, turn: 12 },
      { x: -118, size: 95, turn: -24 },
      { x: 118, size: 85, turn: 24 },
    ],
    embers: 12,
    isCool: true,
  },
};

export const composeFlame = (flame: Flame) =>
  compose({ name: flame.name, from: 0, to: flame.frames }, [
    ...Array.from({ length: flame.embers }, (_, index) => ember(flame, index)),
    ...face(flame),
    ...fire(flame),
    ...flame.tongues.map((tongue, index) => sideFire(flame, tongue, index)),
    ...(flame.isCool ? [rays(flame)] : []),
    {
      name: 'shadow',
      shapes: draw('<ellipse cx="0" cy="0" rx="64" ry="7" fill="#2f0f53" fill-opacity="0.16"/>'),
      position: fixed([250, 322]),
      scale: eased(
        [0, [flame.size, 100]],
        [flame.frames / 2, [flame.size * 1.06, 100]],
        [flame.frames, [flame.size, 100]],
      ),
    },
  ]);

/** The fire breathes, and its tips swing further than its foot. */
function fire({ frames, size }: Flame): LayerParts[] {
  const shapes = layersOfFire.map(([fill, path], index) => {
    const [outline] = readOutlines(path) as [Outline];
    const swing = sampled(0, frames, 5, (frame) => bend(outline, 172, 13 - index * 3, frame / frames, index * 0.9));
    return group([outlineShape(swing), ...paint({ fill })]);
  });
  return [
    {
      name: 'fire',
      shapes: shapes.reverse(),
      anchor: [120, 172],
      position: fixed([250, 322]),
      scale: eased([0, [size, size]], [frames / 2, [size * 0.97, size * 1.05]], [frames, [size, size]]),
    },
  ];
}

function sideFire({ frames }: Flame, { x, size, turn }: Flame['tongues'][number], index: number): LayerParts {
  const [outline] = readOutlines(sideTongue) as [Outline];
  const swing = sampled(0, frames, 5, (frame) => bend(outline, 0, 12, frame / frames, 1 + index * 1.7));
  return {
    name: `tongue ${index}`,
    shapes: [group([outlineShape(swing), ...paint({ fill: index > 1 ? '#ff9a2b' : '#ff7a33' })])],
    position: fixed([250 + x, 318]),
    rotation: fixed(turn),
    scale: eased([0, [size, size]], [frames / 2, [size, size * 1.12]], [frames, [size, size]]),
  };
}

/** Two whole swings a pass, so that its end meets its start. */
function bend({ v, i, o, c }: Outline, foot: number, strength: number, part: number, phase: number): Outline {
  const move = ([x, y]: Point): Point => {
    const height = Math.max(0, foot - y) / 100;
    const shift = strength * height ** 1.6 * Math.sin(part * 4 * Math.PI + phase - height * 2);
    return [Number((x + shift).toFixed(2)), y];
  };
  return { v: v.map(move), i, o, c };
}

function face(flame: Flame): LayerParts[] {
  const { frames, isCool } = flame;
  const middle = Math.round(frames * 0.55);
  const blink = eased(
    [0, [100, 100]],
    [middle - 4, [100, 100]],
    [middle, [100, 8]],
    [middle + 4, [100, 100]],
    [frames, [100, 100]],
  );
  const nod = eased([0, [120, 172]], [frames / 2, [120, 167]], [frames, [120, 172]]);
  const eyes: LayerParts[] = [104, 136].map((x) => ({
    name: `eye ${x}`,
    parent: 'face',
    shapes: draw(eye),
    position: fixed([x, 122]),
    scale: blink,
  }));
  return [
    ...(isCool ? [{ name: 'sunglasses', parent: 'face', shapes: draw(sunglasses) }] : eyes),
    { name: 'face', parent: 'fire', shapes: draw(mouth), anchor: [120, 172], position: nod },
  ];
}

/** Sparks rise, shrink and go out, each at its own time and place. */
function ember({ frames, size }: Flame, index: number): LayerParts {
  const start = Math.round(((index * 0.37) % 0.5) * frames);
  const end = start + Math.round(frames * 0.48);
  const side = index % 2 ? 1 : -1;
  const x = 250 + side * (size * 0.55 + ((index * 37) % 60));
  const y = 250 - ((index * 53) % 90);
  const scale = 70 + ((index * 41) % 70);
  return {
    name: `spark ${index}`,
    shapes: draw(spark),
    position: eased([start, [x, y]], [end, [x + side * 14, y - 90]]),
    rotation: eased([start, 0], [end, side * 60]),
    scale: eased([start, [20, 20]], [start + 6, [scale, scale]], [end, [scale * 0.4, scale * 0.4]]),
    opacity: eased([start, 0], [start + 4, 100], [end - 6, 100], [end, 0]),
  };
}

/** Twelve rays: a twelfth of a turn looks like none. */
const rays = ({ frames }: Flame): LayerParts => ({
  name: 'rays',
  shapes: Array.from({ length: 12 }, (_, index) =>
    group(draw('<path fill="#ffd600" fill-opacity="0.28" d="M-8 0L-21-166L21-166L8 0z"/>'), {
      rotation: fixed(index * 30),
    }),
  ),
  position: fixed([250, 180]),
  rotation: sampled(0, frames, frames, (frame) => (frame / frames) * 30),
});
