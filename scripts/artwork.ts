/**
 * Paints the app's bitmaps from the drawings in assets/artwork: `npm run artwork`, or
 * `npm run artwork -- images/logo` for those whose path begins so.
 *
 * assets/artwork/images/logo.svg becomes assets/images/logo.png, as wide in pixels as its `width` says;
 * a name that ends in `.webp.svg` becomes a WebP file, one in `.gif.svg` a film that moves as its
 * `data-motion` says. `marks` and `parts` are only held by other drawings:
 * <include href="marks/qav.svg" x="10" y="10" size="40" color="#fff"/>.
 */
import { mkdirSync, readdirSync, readFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';

import sharp from 'sharp';

import { attributesOf } from './svgShapes.ts';

const assets = fileURLToPath(new URL('../assets/', import.meta.url));

/** A drawing with all that it holds, as one text. */
function drawing(file: string): string {
  const svg = readFileSync(`${assets}artwork/${file}`, 'utf8').replace(/<!--.*?-->\s*/gs, '');
  return svg.replace(/<include ([^>]*)\/>/g, (_, text: string) => {
    const { href = '', x = '0', y = '0', size = '100%', color = '#7335C0', ...rest } = attributesOf(text);
    const place = { x, y, width: size, height: size, color, ...rest };
    const attributes = Object.entries(place).map(([key, value]) => `${key}="${value}"`);
    return drawing(href)
      .replace(/^(<svg [^>]*) width="\d+"/, '$1')
      .replace('<svg ', `<svg ${attributes.join(' ')} `);
  });
}

const frames = 12;

/** How a moving picture looks at a time from 0 to 1: a transform about the middle of its box. */
const motions: Record<string, (time: number) => string> = {
  pulse: (time) => `scale(${0.96 + 0.08 * Math.sin(2 * Math.PI * time)})`,
  grow: (time) => `scale(${0.6 + 0.45 * Math.sin(Math.PI * time)})`,
  sway: (time) => `rotate(${7 * Math.sin(2 * Math.PI * time)})`,
  float: (time) => `translate(0 ${10 * Math.sin(2 * Math.PI * time)})`,
};

function frameOf(svg: string, motion: string, time: number): string {
  const [, , width, height] = attributesOf(svg).viewBox!.split(' ').map(Number) as [
    number,
    number,
    number,
    number,
  ];
  const [x, y] = [width / 2, height / 2];
  return svg
    .replace(
      /^<svg [^>]*>/,
      `$&<g transform="translate(${x} ${y}) ${motions[motion]!(time)} translate(${-x} ${-y})">`,
    )
    .replace(/<\/svg>\s*$/, '</g></svg>');
}

async function paint(file: string): Promise<number> {
  const svg = drawing(file);
  const { width, viewBox = '', 'data-motion': motion } = attributesOf(/<svg [^>]*>/.exec(svg)![0]);
  const [, , boxWidth, boxHeight] = viewBox.split(' ').map(Number);
  if (!width || !boxWidth || !boxHeight) throw new Error(`${file} needs a width and a viewBox`);

  const [, name, format = 'png'] = /^(.*?)(?:\.(webp|gif))?\.svg$/.exec(file)!;
  const target = `${assets}${name}.${format}`;
  mkdirSync(dirname(target), { recursive: true });
  const size = { width: Number(width), height: Math.round((Number(width) * boxHeight) / boxWidth) };
  // Drawn at twice the size, so that thin edges stay smooth.
  const draw = (text: string) => sharp(Buffer.from(text), { density: 144 }).resize({ ...size, fit: 'fill' });

  if (format === 'gif') {
    const times = Array.from({ length: frames }, (_, frame) => frame / frames);
    const pages = await Promise.all(
      times.map((time) =>
        draw(frameOf(svg, motion!, time))
          .png()
          .toBuffer(),
      ),
    );
    return (
      await sharp(pages, { join: { animated: true } })
        .gif({ delay: 80, loop: 0 })
        .toFile(target)
    ).size;
  }
  const picture =
    format === 'webp'
      ? draw(svg).flatten().webp({ quality: 75, effort: 6 })
      : draw(svg).png({ palette: true, quality: 92, effort: 10 });
  return (await picture.toFile(target)).size;
}

const wanted = process.argv[2] ?? '';
const files = readdirSync(`${assets}artwork`, { recursive: true, encoding: 'utf8' }).filter(
  (file) => file.endsWith('.svg') && !/^(marks|parts)\b/.test(file) && file.startsWith(wanted),
);
let bytes = 0;
for (const file of files) bytes += await paint(file);
console.log(`${files.length} pictures, ${Math.round(bytes / 1024)} kB`);
