/*
 * Builds three looping campfires from one set of drawings and a table of settings. Each entry
 * gives its length, size, embers and the fires behind it, and composeFlame stacks the layers from
 * front to back. Fire and walls are drawn with their foot at 120,172, which is anchored to the
 * ground of the canvas, so they grow from the ground up. The face hangs on the fire and the eyes
 * hang on the face, by layer name. Every movement ends in the state it began in, so a pass can
 * follow another without a jump.
 */
import { draw, outlineShape, paint, readOutlines, spark } from './drawing.ts';
import { compose, eased, fixed, group, type LayerParts, type Outline, type Point, sampled } from './lottie.ts';

/* A campfire with a face, in three sizes. */

/** Where the drawings of fire stand. */
const foot = 172;

/**
 * From the outermost to the innermost. Each path has to stay a single outline, because only the
 * first one is read.
 */
const layersOfFire = [
  [
    '#ff5b3a',
    'M120 16c8 26 52 44 52 94 0 38-24 62-52 62s-52-24-52-62c0-22 12-34 20-46 4 10 8 14 14 16 6-18 4-44 18-64z',
  ],
  ['#ff9a2b', 'M122 74c6 18 28 28 28 54 0 22-14 36-30 36s-30-14-30-36c0-12 6-20 12-26 2 6 6 8 8 8 4-10 4-22 12-36z'],
  ['#ffe27a', 'M120 118c10 10 18 16 18 28 0 10-8 18-18 18s-18-8-18-18c0-12 8-18 18-28z'],
] as const;
/** Tongues of fire that stand behind the flame. */
const wall =
  'M78 172C42 172 22 150 25 122C27 106 37 96 33 72C50 84 58 98 60 112C67 92 58 66 72 38C79 62 96 74 98 98C104 78 112 60 120 44C128 60 138 78 142 98C146 74 160 62 168 34C182 64 174 92 180 112C184 98 194 84 208 68C203 96 214 106 215 122C217 150 198 172 162 172z';
/**
 * Drawn around its own middle, so that it can be turned and mirrored in place.
 */
const log =
  '<path fill="none" stroke="#8a5638" stroke-width="19" d="M-62 0h118"/><path fill="none" stroke="#a56b48" stroke-width="4" d="M-50-4h34m12 7h38"/><ellipse cx="59" cy="0" rx="7" ry="9.5" fill="#f0c48a"/><ellipse cx="59" cy="0" rx="3" ry="4.5" fill="#d69a5f"/>';
/**
 * Drawn around 0,0, so that a blink squeezes it towards its own middle.
 */
const eye = '<ellipse cx="0" cy="0" rx="5.5" ry="7.5" fill="#2f0f53"/><circle cx="2" cy="-3" r="2.3" fill="#fff"/>';
/**
 * The mouth and the sunglasses use the coordinates of the fire and need no placing of their own.
 */
const mouth =
  '<path fill="#2f0f53" d="M110 134h20c0 8-4 13-10 13s-10-5-10-13z"/><path fill="#ff6a6c" d="M114 143c3-3 9-3 12 0-2 3-4 4-6 4s-4-1-6-4z"/>';
const sunglasses =
  '<path fill="#2f0f53" d="M88 112h64v5c0 12-6 18-15 18s-14-7-15-15h-4c-1 8-6 15-15 15s-15-6-15-18z"/>' +
  '<path fill="#a678f0" d="M95 117h11l-6 12c-4-2-5-7-5-12z"/><path fill="#a678f0" d="M128 117h11l-6 12c-4-2-5-7-5-12z"/>';

/**
 * One row of settings. The frames play at 30 a second, so 70 of them last about 2.3 seconds.
 */
interface Flame {
  name: string;
  frames: number;
  /** In percent of the drawing. */
  size: number;
  /** The fires behind the flame, the nearest first. */
  walls: readonly { fill: string; width: number; height: number }[];
  embers: number;
  /**
   * Puts sunglasses in place of the eyes and turning rays behind the fire.
   */
  isCool?: boolean;
}

export const flames: Record<string, Flame> = {
  flame_1: { name: 'Vorp - STREAK (stage 1) 4', frames: 70, size: 118, walls: [], embers: 4 },
  flame_2: {
    name: 'Vorp - STREAK (stage 2) 2',
    frames: 80,
    size: 138,
    walls: [{ fill: '#ff8a3d', width: 122, height: 118 }],
    embers: 8,
  },
  flame_3: {
    name: 'c',
    frames: 40,
    size: 158,
    walls: [
      { fill: '#ff8a3d', width: 142, height: 142 },
      { fill: '#ffb52e', width: 172, height: 166 },
    ],
    embers: 12,
    isCool: true,
  },
};

/**
 * Where the foot of the fire comes to stand, on a canvas 350 high.
 */
const ground = 312;

/**
 * The first layer lies on top: sparks, logs, face, fire, walls, rays and last the shadow. The
 * second log is the first one mirrored, by a negative width and the opposite turn. The names
 * 'face' and 'fire' are what the parents are looked up by, so they have to stay the same in both
 * places.
 */
export const composeFlame = (flame: Flame) =>
  compose({ name: flame.name, from: 0, to: flame.frames }, [
    ...Array.from({ length: flame.embers }, (_, index) => ember(flame, index)),
    ...[9, -9].map((turn, index) => ({
      name: `log ${index}`,
      shapes: draw(log),
      position: fixed([250, ground + 6]),
      scale: fixed([flame.size * (index ? -0.9 : 0.9), flame.size * 0.86]),
      rotation: fixed(turn),
    })),
    ...face(flame),
    ...fire(flame),
    ...flame.walls.map((one, index) => wallOfFire(flame, one, index)),
    ...(flame.isCool ? [rays(flame)] : []),
    {
      name: 'shadow',
      shapes: draw('<ellipse cx="0" cy="0" rx="76" ry="7" fill="#2f0f53" fill-opacity="0.16"/>'),
      position: fixed([250, ground + 19]),
      scale: fixed([flame.size, 100]),
    },
  ]);

/** The fire breathes, and its tips swing further than its foot. */
function fire({ frames, size }: Flame): LayerParts[] {
  const shapes = layersOfFire.map(([fill, path], index) => {
    const [outline] = readOutlines(path) as [Outline];
    // The inner layers swing less, with strengths 13, 10 and 7, and each runs a little out of step
    // with the one around it. With 70 frames this gives 15 measurements, the last one at frame 70
    // itself, equal to the first.
    const swing = sampled(0, frames, 5, (frame) => flicker(outline, 13 - index * 3, frame / frames, index * 0.9));
    return group([outlineShape(swing), ...paint({ fill })]);
  });
  return [
    {
      name: 'fire',
      shapes: shapes.reverse(),
      anchor: [120, foot],
      position: fixed([250, ground]),
      scale: eased([0, [size, size]], [frames / 2, [size * 0.97, size * 1.05]], [frames, [size, size]]),
    },
  ];
}

function wallOfFire({ frames }: Flame, { fill, width, height }: Flame['walls'][number], index: number): LayerParts {
  const [outline] = readOutlines(wall) as [Outline];
  // The smaller breadth sets neighbouring tongues apart: tips at x 33 and 72 differ by 1.3 radians
  // here, and would differ by 0.39 with the default.
  const swing = sampled(0, frames, 5, (frame) => flicker(outline, 10, frame / frames, 2 + index * 2.5, 30));
  return {
    name: `wall ${index}`,
    shapes: [group([outlineShape(swing), ...paint({ fill })])],
    anchor: [120, foot],
    position: fixed([250, ground]),
    scale: fixed([width, height]),
  };
}

/**
 * The higher, the further it swings; over a `breadth`, the tips swing one after another. Two whole swings a pass, so
 * that its end meets its start.
 */
function flicker({ v, i, o, c }: Outline, strength: number, part: number, phase: number, breadth = 100): Outline {
  const move = ([x, y]: Point): Point => {
    // Points at or below the foot get 0 and stay where they are; a negative height would also give
    // no number when raised to 1.6. The highest tip, at y 16, has height 1.56 and with strength 13
    // swings about 26 units to either side.
    const height = Math.max(0, foot - y) / 100;
    // Subtracting the height makes the upper points follow the lower ones with a delay.
    const swing = part * 4 * Math.PI + phase - height * 2 + x / breadth;
    const round = (value: number) => Number(value.toFixed(2));
    return [
      round(x + strength * height ** 1.6 * Math.sin(swing)),
      round(y - strength * 0.5 * height * Math.sin(swing + 1)),
    ];
  };
  // The handles are relative to their corners, so they move along unchanged.
  return { v: v.map(move), i, o, c };
}

function face(flame: Flame): LayerParts[] {
  const { frames, isCool } = flame;
  // One blink a pass, a little past the half: with 80 frames the eyes start to close at 40, are
  // shut at 44 and are open again at 48.
  const middle = Math.round(frames * 0.55);
  const blink = eased(
    [0, [100, 100]],
    [middle - 4, [100, 100]],
    [middle, [100, 8]],
    [middle + 4, [100, 100]],
    [frames, [100, 100]],
  );
  // The anchor and the starting position are the same point, so the face stays where it was drawn
  // and rises 5 units halfway.
  const nod = eased([0, [120, foot]], [frames / 2, [120, foot - 5]], [frames, [120, foot]]);
  const eyes: LayerParts[] = [104, 136].map((x) => ({
    name: `eye ${x}`,
    parent: 'face',
    shapes: draw(eye),
    position: fixed([x, 122]),
    scale: blink,
  }));
  return [
    ...(isCool ? [{ name: 'sunglasses', parent: 'face', shapes: draw(sunglasses) }] : eyes),
    { name: 'face', parent: 'fire', shapes: draw(mouth), anchor: [120, foot], position: nod },
  ];
}

/** Sparks rise, shrink and go out, each at its own time and place. */
function ember({ frames, size }: Flame, index: number): LayerParts {
  // The start falls before 0.48 of the pass for each index in use, and a spark lives for 0.48 of
  // it. So each has gone out before the pass ends, and none is cut off where the loop closes.
  const start = Math.round(((index * 0.37) % 0.5) * frames);
  const end = start + Math.round(frames * 0.48);
  const side = index % 2 ? 1 : -1;
  // Odd sparks go to the right and even ones to the left, at least 0.55 of the size from the
  // middle. The multiplications with a remainder scatter them the same way at every build, where
  // random numbers would change the files.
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
  shapes: [
    ...Array.from({ length: 12 }, (_, index) =>
      group(draw('<path fill="#ffa62b" fill-opacity="0.2" d="M0 0L-21-158.6A160 160 0 0 1 21-158.6z"/>'), {
        rotation: fixed(index * 30),
      }),
    ),
    ...draw('<circle cx="0" cy="0" r="160" fill="#ffa62b" fill-opacity="0.14"/>'),
  ],
  position: fixed([250, 172]),
  rotation: sampled(0, frames, frames, (frame) => (frame / frames) * 30),
});
