/*
 * Translates small SVG pictures into the shapes of a Lottie animation. Each element becomes a
 * group of its outlines followed by its paint, and paths are first reduced to corners with curve
 * handles. The outline reader and the paint are also used on their own, for outlines that change
 * over time.
 */
import svgpath from 'svgpath';
import { fixed, group, type Outline, type Point, type Shape, type Value } from './lottie.ts';

/** Pictures are drawn as SVG, like the other illustrations. The last element lies on top. */
export const draw = (picture: string): Shape[] =>
  [...picture.matchAll(/<(\w+) ([^>]*?)\/>/g)]
    .map(([, element, attributes]) => {
      // Only attributes in double quotes are read, and only elements that close themselves, so
      // there is no nesting.
      const read = Object.fromEntries(
        [...String(attributes).matchAll(/([\w-]+)="([^"]*)"/g)].map(([, key, value]) => [key, value]),
      );
      // Paint in a Lottie group applies to the outlines that come before it, so the order matters.
      return group([...outlinesOf(String(element), read), ...paint(read)]);
    })
    .reverse();

export const spark = '<path fill="#ffd600" d="M0-9q1.62 7.38 9 9-7.38 1.62-9 9-1.62-7.38-9-9 7.38-1.62 9-9z"/>';

type Attributes = Record<string, string>;

function outlinesOf(element: string, { d = '', cx, cy, r, rx, ry, x, y, width, height }: Attributes): Shape[] {
  const numbers = (...values: (string | undefined)[]) => values.map((value) => Number(value ?? 0));
  if (element === 'path') return readOutlines(d).map((outline) => outlineShape(fixed(outline)));
  if (element === 'rect') {
    const [left = 0, top = 0, w = 0, h = 0, corner = 0] = numbers(x, y, width, height, rx);
    // Lottie places a rectangle by its middle: x 10 with width 20 gives 20.
    return [{ ty: 'rc', p: fixed([left + w / 2, top + h / 2]), s: fixed([w, h]), r: fixed(corner) }];
  }
  // Every element that is not a path or a rect is read as an ellipse. A circle's r serves as both
  // radii, and Lottie wants whole diameters.
  const [centreX = 0, centreY = 0, radiusX = 0, radiusY = 0] = numbers(cx, cy, r ?? rx, r ?? ry);
  return [{ ty: 'el', p: fixed([centreX, centreY]), s: fixed([radiusX * 2, radiusY * 2]) }];
}

/**
 * The outline may be fixed or keyed over time, which is why it comes in as a Value.
 */
export const outlineShape = (outline: Value): Shape => ({ ty: 'sh', ks: outline });

export function paint(attributes: Attributes): Shape[] {
  const { fill = '#000', stroke, 'stroke-width': width = '1', 'fill-opacity': opacity = '1' } = attributes;
  const line = { ty: 'st', c: fixed(colour(stroke ?? '')), w: fixed(Number(width)), o: fixed(100), lc: 2, lj: 2 };
  const area = { ty: 'fl', c: fixed(colour(fill)), o: fixed(Number(opacity) * 100), r: 1 };
  // The stroke goes first to lie on top of the fill, as in SVG. Both are built above even if they
  // are dropped here, so a meaningless colour made from 'none' does no harm.
  return [...(stroke ? [line] : []), ...(fill === 'none' ? [] : [area])];
}

const colour = (hex: string) => {
  // Short colours get each digit doubled. '#ff8a3d' becomes 1, 0.541, 0.239 and an alpha of 1.
  const digits = hex.length === 4 ? [...hex.slice(1)].map((digit) => digit + digit) : (hex.slice(1).match(/../g) ?? []);
  return [...digits.map((pair) => round(Number.parseInt(pair, 16) / 255, 3)), 1];
};

/** The curves of a path: every corner with its handles, which are relative to it. */
export function readOutlines(path: string): Outline[] {
  const outlines: Outline[] = [];
  let outline: Outline = { v: [], i: [], o: [], c: false };
  const add = (handle: Point, next: Point, back: Point) => {
    const from = outline.v.at(-1) as Point;
    // The last corner got an empty outgoing handle when it was added; only now is it known where
    // the curve leaves it.
    outline.o[outline.o.length - 1] = [round(handle[0] - from[0]), round(handle[1] - from[1])];
    outline.v.push([round(next[0]), round(next[1])]);
    outline.i.push([round(back[0] - next[0]), round(back[1] - next[1])]);
    outline.o.push([0, 0]);
  };
  // After these steps only M, L, H, V, C, Q and Z are left, all with absolute coordinates, and the
  // branches below rely on that. x and y are the point where the command starts.
  svgpath(path)
    .abs()
    .unarc()
    .unshort()
    .iterate(([command, ...numbers], _index, x, y) => {
      const [a = 0, b = 0, c = 0, d = 0, e = 0, f = 0] = numbers as number[];
      if (command === 'M') {
        outline = { v: [[round(a), round(b)]], i: [[0, 0]], o: [[0, 0]], c: false };
        outlines.push(outline);
      } else if (command === 'C') add([a, b], [e, f], [c, d]);
      else if (command === 'Q')
        add([x + (2 / 3) * (a - x), y + (2 / 3) * (b - y)], [c, d], [c + (2 / 3) * (a - c), d + (2 / 3) * (b - d)]);
      else if (command === 'Z') close(outline);
      else {
        // H and V carry a single number, which is in a for both. Handles that lie on their own
        // corners make the side straight.
        const next: Point = command === 'H' ? [a, y] : command === 'V' ? [x, a] : [a, b];
        add([x, y], next, next);
      }
    });
  return outlines;
}

/** The last corner of a closed path is its first one. */
function close(outline: Outline) {
  outline.c = true;
  const [first, last] = [outline.v[0], outline.v.at(-1)] as [Point, Point];
  // If the ends lie apart, the closing flag draws the last side. The tolerance absorbs small
  // differences from rounding.
  if (outline.v.length < 2 || Math.hypot(first[0] - last[0], first[1] - last[1]) > 0.05) return;
  outline.v.pop();
  outline.o.pop();
  // The curve into the removed corner now ends at the first one, so its handle has to move along
  // or the join would lose its bend.
  outline.i[0] = outline.i.pop() as Point;
}

/**
 * Converting back to a number drops trailing zeros, which keeps the JSON short.
 */
const round = (value: number, digits = 2) => Number(value.toFixed(digits));
