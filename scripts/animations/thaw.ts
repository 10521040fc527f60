/*
 * Tells the story on one timeline of 412 frames and cuts three animations out of it. All keyframes
 * count from the start of the whole story, and a part only sets which frames play, so the end of
 * one part and the beginning of the next show the same picture. Layers are built once, when the
 * module loads, and story stacks them from front to back. Eyes, wings and happy face are drawn in
 * the bird's coordinates and follow it by name. The ice before and behind the bird shares one
 * changing outline.
 */
import { draw, outlineShape, paint, spark } from './drawing.ts';
import { compose, eased, fixed, group, type LayerParts, type Outline, type Point, sampled } from './lottie.ts';

/* One story in three parts: a bird in a block of ice, the ice melts, the bird is free and has a snowflake of its own. */

const thawMarkers = [90, 180, 261, 351, 411];
/**
 * Lottie stops before this frame, so 411 is the last one seen, just as the parts that stop at 91
 * and 262 show up to 90 and 261.
 */
const end = 412;
export const thawParts = {
  freeze_1: { name: 'f', from: 0, to: 91, markers: thawMarkers },
  freeze_2: { name: 'Vorp - DEFROST 2 (stage 2)', from: 90, to: 262, markers: thawMarkers, isFlat: true },
  freeze_3: { name: 'd', from: 261, to: end, markers: thawMarkers },
};

/**
 * Each part holds all layers. A layer that starts earlier is moved up to the start of the part:
 * the ice starts at 261 in the third, the shards keep their 267. One that is over by then, like
 * the shine, gets a span without frames and does not appear.
 */
export const composeThaw = (part: (typeof thawParts)[keyof typeof thawParts]) =>
  compose(
    part,
    story.map((layer) => ({ ...layer, shownFrom: Math.max(part.from, layer.shownFrom ?? 0) })),
  );

/**
 * Drawn around 0,0 with the feet about 56 units below it, a distance the jump needs to put the
 * bird on the ground.
 */
const body =
  '<path fill="none" stroke="#ff8a2b" stroke-width="4.5" d="M-13 38v13m26-13v13"/><ellipse cx="-15" cy="53" fill="#ff8a2b" rx="8.5" ry="3.6"/><ellipse cx="15" cy="53" fill="#ff8a2b" rx="8.5" ry="3.6"/>' +
  '<path fill="none" stroke="#f2a900" stroke-width="6" d="M0-38c-1-7 2-12 7-14M-4-38c-4-5-7-7-11-7"/><path fill="#ffcf1f" d="M0-41c25 0 40 18 41 44 1 25-16 39-41 39S-42 28-41 3c1-26 16-44 41-44z"/>' +
  '<path fill="#ffeeb0" d="M0 8c16 0 27 9 27 19-7 10-17 12.5-27 12.5S-20 37-27 27C-27 17-16 8 0 8z"/><ellipse cx="-27" cy="4" fill="#ff9a6b" rx="5.5" ry="3.8"/><ellipse cx="27" cy="4" fill="#ff9a6b" rx="5.5" ry="3.8"/>' +
  '<path fill="#ff8a2b" d="M-7.5 3.5a8.88 8.88 0 0 1 15 0C8.5 5.5 3 12 0 12s-8.5-6.5-7.5-8.5z"/>';
/**
 * Around its own middle, because it is moved sideways and squeezed for a blink.
 */
const eye =
  '<circle cx="0" cy="-1.2" r="9" fill="#fff"/><circle cx="0" cy="0" r="5" fill="#2f0f53"/><circle cx="1.6" cy="-2" r="1.7" fill="#fff"/>';
/**
 * The left wing, in the bird's coordinates, with its shoulder near -36,-2. The right one is made
 * from it by mirroring.
 */
const wing =
  '<path fill="#f2a900" d="M-36.88-4.97c9.54 3.15 9.23 16.15 2.52 26.3-4.98 8.72-14.22 12.27-18.48 7.09-4.36-7.41-.9-20.1 4.58-27.51 3.36-5.08 6.81-7.92 11.38-5.88z"/>';
const happyFace =
  '<path fill="none" stroke="#2f0f53" stroke-width="3.6" d="M-21-5q6-9 12 0M9-5q6-9 12 0"/><path fill="#c8323f" d="M-6 5Q0 20 6 5z"/><path fill="#ff8a2b" d="M-8.5 5q5.5-9 8.5-9t8.5 9Q0 8.5-8.5 5z"/>';
/**
 * One arm, pointing up from the middle of the flake, so that turning it gives the others.
 */
const arm = '<path fill="none" stroke="#b6e9ff" stroke-width="4.5" d="M0 0v-27M-7.5-24l7.5 7.5 7.5-7.5"/>';
const drop = '<path fill="#8fdcff" d="M0-9c4 6 6 9 6 12a6 6 0 0 1-12 0c0-3 2-6 6-12z"/>';
/**
 * Built once and shared by the large snowflake and the falling ones, which differ only in scale
 * and movement.
 */
const flake = Array.from({ length: 6 }, (_, index) => group(draw(arm), { rotation: fixed(index * 60) }));

const ground = 306;
/** From here on the bird is free, and glad of it. */
const freed = 274;
/** The bird's own size is 100 units from crest to feet. */
const size = 150;

/** The block, whose foot stays on the ground: how high it is at five places, from left to right. */
function shapeIce(halfWidth: number, ...heights: [number, number, number, number, number]): Outline {
  // Never more than half the lowest height, so that the rounding at the foot and at the top cannot
  // overlap. The last puddle, 4 high, gets corners of 2 instead of 26.
  const corner = Math.min(26, ...heights.map((height) => height / 2));
  // Handles of about 0.55 of the radius bring a curve close to a quarter of a circle.
  const bow = corner * 0.55;
  const inner = halfWidth - corner;
  const [left, , , , right] = heights;
  const still: Point = [0, 0];
  // Starts at the bottom left, goes up, along the top and down the right side; up is negative.
  // There are always 11 corners in the same order, and that lets Lottie move each corner from one
  // shape to the next. With a half width of 94 and corners of 26 the five places on top lie at
  // -68, -34, 0, 34 and 68.
  const points: [at: Point, handleBefore: Point, handleAfter: Point][] = [
    [[-inner, 0], still, [-bow, 0]],
    [[-halfWidth, -corner], [0, bow], still],
    [[-halfWidth, corner - left], still, [0, -bow]],
    ...heights.map((height, place): [Point, Point, Point] => [
      [(place / 2 - 1) * inner, -height],
      [place === 0 ? -bow : -16, 0],
      [place === 4 ? bow : 16, 0],
    ]),
    [[halfWidth, corner - right], [0, -bow], still],
    [[halfWidth, -corner], still, [0, bow]],
    [[inner, 0], [bow, 0], still],
  ];
  return { v: points.map(([at]) => at), i: points.map(([, i]) => i), o: points.map(([, , o]) => o), c: true };
}

const whole = shapeIce(94, 206, 206, 206, 206, 206);
const rest = shapeIce(92, 58, 62, 48, 60, 54);
/**
 * Whole until 102, then down to a block around the bird's lower half by 170. It changes a little
 * up to 262 and comes back to the same shape. It holds still until 270, just before the bird
 * jumps, and then collapses into something wide and flat by 285, where both ice layers end.
 */
const melting = eased(
  [0, whole],
  [102, whole],
  [122, shapeIce(94, 182, 200, 176, 196, 186)],
  [144, shapeIce(93, 108, 136, 112, 134, 104)],
  [170, rest],
  [216, shapeIce(92, 62, 50, 58, 52, 60)],
  [262, rest],
  [270, rest],
  [285, shapeIce(116, 4, 4, 4, 4, 4)],
);

const jump = sampled(0, end, 3, (frame) => {
  // Twelve small swings in the first 90 frames, 1.4 units to either side, and none from frame 100
  // on.
  const shiver = frame < 100 ? Math.sin((frame / 90) * 24 * Math.PI) * 1.4 : 0;
  // The bird's middle has to be 84 units above the ground, 56 at a scale of 150 percent, for its
  // feet to touch it: that is y 222 at rest.
  return [250 + shiver, ground - 56 * (size / 100) - heightOfJump(frame)];
});

/** One high jump out of the ice, then two small ones in each pass of the end. */
function heightOfJump(frame: number) {
  // Half a sine wave: it leaves the ground at 272, is 62 units up at 297 and lands at 322.
  if (frame > 272 && frame < 322) return Math.sin(((frame - 272) / 50) * Math.PI) * 62;
  // The absolute value folds one full wave into two hops of 33 frames, with their tops near 362
  // and 395. Frame 412 is on the ground like frame 346, so the pass can repeat.
  if (frame >= 346) return Math.abs(Math.sin(((frame - 346) / 66) * 2 * Math.PI)) * 16;
  return 0;
}

/**
 * A side of -1 mirrors the drawing, its place and its turn together; leaving one out would put the
 * right wing in the wrong spot or flap it the wrong way. From 346 on the wings are highest at 362
 * and 395, along with the hops, and frame 412 has the same 108 degrees as frame 346.
 */
const wings: LayerParts[] = [1, -1].map((side) => ({
  name: `wing ${side}`,
  parent: 'bird',
  shapes: draw(wing),
  anchor: [-36, -2],
  position: fixed([-36 * side, -2]),
  scale: fixed([100 * side, 100]),
  rotation: eased(
    ...(
      [
        [0, 0],
        [272, 0],
        [284, 130],
        [292, 80],
        [300, 130],
        [308, 80],
        [318, 135],
        [346, 108],
        [362, 138],
        [379, 108],
        [395, 138],
        [end, 108],
      ] as const
    ).map(([frame, turn]) => [frame, turn * side] as const),
  ),
}));

/**
 * The open eyes end at the very frame where the happy face begins, so there is never a moment with
 * both or with neither. They blink around frames 44, 130 and 217, each time down to 8 percent of
 * their height.
 */
const eyes: LayerParts[] = [-14.5, 14.5].map((x) => ({
  name: `eye ${x}`,
  parent: 'bird',
  shapes: draw(eye),
  // It looks around once its head is free.
  position: eased(
    [0, [x, -6]],
    [180, [x, -6]],
    [192, [x - 3, -6]],
    [212, [x - 3, -6]],
    [222, [x + 3, -6]],
    [244, [x + 3, -6]],
    [254, [x, -6]],
  ),
  scale: eased(
    ...[44, 130, 217].flatMap(
      (blink) =>
        [
          [blink - 4, [100, 100]],
          [blink, [100, 8]],
          [blink + 4, [100, 100]],
        ] as const,
    ),
  ),
  shownTo: freed,
}));

/**
 * Just outside the ice, which is about 92 to 94 wide on either side while it drips.
 */
const drops: LayerParts[] = [-104, 105, -101, 102].map((x, index) => {
  // Each layer falls six times, 5 frames later than the layer before it. It fades out on arrival
  // and goes back up unseen, so two starts need more than 16 frames between them, or the keyframes
  // of one fall would run into those of the next.
  const starts = [118, 141, 172, 195, 218, 240].map((start) => start + index * 5);
  return {
    name: `drop ${index}`,
    shapes: draw(drop),
    position: eased(
      ...starts.flatMap(
        (start) =>
          [
            [start, [250 + x, 250]],
            [start + 15, [250 + x, ground - 6]],
          ] as const,
      ),
    ),
    opacity: eased(
      ...starts.flatMap(
        (start) =>
          [
            [start - 1, 0],
            [start, 100],
            [start + 13, 100],
            [start + 15, 0],
          ] as const,
      ),
    ),
    shownFrom: 112,
    shownTo: 262,
  };
});

/** Pieces of the block, thrown out by the bird. */
const shards: LayerParts[] = [-150, -95, -48, 52, 100, 156].map((x, index) => ({
  name: `shard ${index}`,
  shapes: draw('<path fill="#d8f3ff" stroke="#fff" stroke-width="3" d="M-14 8L-4-14L14-6L8 12z"/>'),
  position: eased(
    [268, [250 + x * 0.4, 270]],
    [284, [250 + x, 190 - ((index * 31) % 60)]],
    [306, [250 + x * 1.25, ground]],
  ),
  rotation: eased([268, 0], [306, x * 2]),
  opacity: eased([268, 0], [270, 100], [300, 100], [316, 0]),
  shownFrom: 267,
  shownTo: 318,
}));

/** Six arms: a sixth of a turn looks like none, so the passes meet. */
const prize: LayerParts = {
  name: 'snowflake',
  shapes: [
    ...flake,
    ...draw('<circle cx="0" cy="0" r="46" fill="#d8f3ff"/><circle cx="0" cy="0" r="39" fill="#20b6f8"/>'),
  ],
  position: eased([300, [250, 120]], [322, [250, 70]], [346, [250, 66]], [379, [250, 58]], [end, [250, 66]]),
  scale: eased([300, [0, 0]], [318, [112, 112]], [326, [92, 92]], [346, [96, 96]]),
  rotation: eased([300, -120], [346, 0], [end, 60]),
  shownFrom: 300,
};

/** They twinkle around the snowflake, twice in each pass of the end. */
const glints: LayerParts[] = [
  [192, 48, 130],
  [312, 40, 100],
  [304, 104, 150],
].map(([x = 0, y = 0, size = 0], index) => ({
  name: `glint ${index}`,
  shapes: draw(spark),
  position: fixed([x, y]),
  scale: eased(
    ...[318, 346, 379].flatMap(
      (start) =>
        [
          [start + index * 5, [0, 0]],
          [start + 10 + index * 5, [size, size]],
          [start + 20 + index * 5, [0, 0]],
        ] as const,
    ),
  ),
  shownFrom: 318,
}));

/** They turn and float, and are where they were after 90 frames. */
const snow: LayerParts[] = [
  [58, 96, 70],
  [96, 214, 42],
  [438, 82, 52],
  [404, 190, 74],
  [462, 262, 36],
].map(([x = 0, y = 0, scale = 0], index) => ({
  name: `snow ${index}`,
  shapes: flake,
  position: sampled(0, end, 15, (frame) => [
    x,
    Number((y + 9 * Math.sin((frame / 90) * 2 * Math.PI + index)).toFixed(1)),
  ]),
  scale: fixed([scale, scale]),
  rotation: sampled(0, 450, 90, (frame) => (frame / 90) * 60),
  opacity: eased([0, 100], [180, 100], [262, 100], [300, 70], [end, 70]),
}));

/**
 * Shows only a part of the line it shares a group with, counted from its start: nothing at 88, 30
 * percent at 96, a pause until 104 and all of it at 116. It has to come after the line in the
 * group, since Lottie trims what stands before it.
 */
const crack = {
  ty: 'tm',
  s: fixed(0),
  e: eased([88, 0], [96, 30], [104, 30], [116, 100]),
  o: fixed(0),
  m: 1,
};

/**
 * The bird stands between two layers of ice: a blue one behind it, and in front a faint white one
 * with the outline, through which it stays visible. Eyes, wings and happy face come before the
 * bird, because the earlier layer lies on top. Renaming 'bird' would cut them loose from its jump
 * and its scale. Large snowflake, glints, puddle and falling snow lie behind all of that.
 */
const story: LayerParts[] = [
  ...shards,
  {
    name: 'crack',
    shapes: [
      group([
        ...draw('<path fill="none" stroke="#fff" stroke-width="5" d="M-30-205l16 34-20 22 26 30-12 26"/>'),
        crack,
      ]),
    ],
    position: fixed([250, ground]),
    opacity: eased([112, 100], [134, 0]),
    shownFrom: 88,
    shownTo: 136,
  },
  {
    name: 'shine',
    shapes: draw('<path fill="none" stroke="#fff" stroke-width="9" d="M-70-142v-22q0-14 14-14h22m18 0h8"/>'),
    position: fixed([250, ground]),
    opacity: eased([100, 100], [116, 0]),
    shownTo: 118,
  },
  {
    name: 'snow drift',
    shapes: draw(
      '<path fill="#fff" fill-opacity="0.8" d="M-90-30q22 18 44 2t46 4 44-8 46 4v10c0 12-10 14-22 14h-136c-12 0-22-2-22-14z"/>',
    ),
    position: fixed([250, ground]),
    opacity: eased([100, 100], [140, 0]),
    shownTo: 141,
  },
  {
    name: 'ice',
    shapes: [
      group([
        outlineShape(melting),
        ...paint({ fill: '#fff', 'fill-opacity': '0.24', stroke: '#9fdcff', 'stroke-width': '7' }),
      ]),
    ],
    position: fixed([250, ground]),
    shownTo: 285,
  },
  { name: 'happy face', parent: 'bird', shapes: draw(happyFace), shownFrom: freed },
  ...eyes,
  ...wings,
  { name: 'bird', shapes: draw(body), position: jump, scale: fixed([size, size]) },
  ...drops,
  {
    name: 'ice behind',
    shapes: [group([outlineShape(melting), ...paint({ fill: '#a9e1ff', 'fill-opacity': '0.5' })])],
    position: fixed([250, ground]),
    shownTo: 285,
  },
  ...glints,
  prize,
  {
    name: 'puddle',
    shapes: draw('<ellipse cx="0" cy="0" rx="130" ry="13" fill="#8fdcff" fill-opacity="0.7"/>'),
    position: fixed([250, ground + 4]),
    scale: eased(
      [0, [82, 80]],
      [110, [82, 80]],
      [175, [120, 110]],
      [262, [120, 110]],
      [300, [130, 115]],
      [346, [110, 100]],
    ),
  },
  ...snow,
];
