// Builds the icon font and its rules from src/ui/kit/icons/names.ts and the pictures in glyphs/ beside it, and the rules
// of the country flags from the files in public/static/flags/.
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import svg2ttf from 'svg2ttf';
import svgpath from 'svgpath';
import { compress } from 'wawoff2';

const folder = new URL('../src/ui/kit/icons', import.meta.url);
const read = (file) => readFileSync(new URL(file, folder), 'utf8');

const names = [...read('names.ts').matchAll(/^ {2}'(.+)',$/gm)].map(([, name]) => name);
// <name>-mark.svg is the white mark on the coloured disc <name>.svg.
const layers = names.flatMap((name) =>
  existsSync(new URL(`glyphs/${name}-mark.svg`, folder))
    ? [
        { file: name, selector: `.icon-${name}::before` },
        { file: `${name}-mark`, selector: `.icon-${name}::after` },
      ]
    : [{ file: name, selector: `.icon-${name}::before` }],
);
const glyphs = layers.map((layer, index) => ({ ...layer, code: (0xe900 + index).toString(16) }));

// 960 units an em: one pixel at 24 px is 40 units, and the pictures' grid falls on whole ones.
const outline = (file) => {
  const [, path] = read(`glyphs/${file}.svg`).match(/ d="([^"]+)"/);
  return svgpath(path).scale(40, -40).translate(0, 960).abs().round(0).toString();
};
const font = svg2ttf(
  `<svg xmlns="http://www.w3.org/2000/svg"><defs><font id="icons" horiz-adv-x="960">
  <font-face font-family="icons" units-per-em="960" ascent="960" descent="0"/><missing-glyph/>
  ${glyphs.map(({ file, code }) => `<glyph unicode="&#x${code};" d="${outline(file)}"/>`).join('\n')}
  </font></defs></svg>`,
  { ts: 0 },
);
const glyphRules = glyphs.map(({ selector, code }) => `${selector} {\n  content: "\\${code}";\n}\n`);

const flagRules = readdirSync(new URL('../public/static/flags', import.meta.url))
  .sort()
  .map((file) => `.country-${file.replace('.svg', '')} {\n  background-image: url("/static/flags/${file}");\n}\n`);

const note = '/* Written by scripts/icons.js. */\n';
writeFileSync(new URL('icons.woff2', folder), await compress(font.buffer));
writeFileSync(new URL('glyphs.css', folder), note + glyphRules.join(''));
writeFileSync(new URL('countries.css', folder), note + flagRules.join(''));
