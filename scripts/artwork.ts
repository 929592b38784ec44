/**
 * Paints the app's bitmaps from the drawings in assets/artwork: `npm run artwork`.
 * A drawing may hold others: <include href="marks/qav.svg" x="10" y="10" size="40" color="#fff"/>.
 */
import { mkdirSync, readFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';

import sharp from 'sharp';

const root = fileURLToPath(new URL('../', import.meta.url));
const violet = '#7335C0';

const attributesOf = (tag: string): Record<string, string> =>
  Object.fromEntries([...tag.matchAll(/([\w-]+)="([^"]*)"/g)].map(([, key, value]) => [key!, value!]));

/** The text of a drawing with all that it holds, as one SVG. */
function drawing(file: string): string {
  const svg = readFileSync(`${root}assets/artwork/${file}`, 'utf8').replace(/<!--.*?-->\s*/gs, '');
  return svg.replace(/<include ([^>]*)\/>/g, (_, text: string) => {
    const {
      href = '',
      size = '100%',
      color = violet,
      x = '0',
      y = '0',
      width = size,
      height = size,
    } = attributesOf(text);
    return drawing(href).replace(
      '<svg ',
      `<svg x="${x}" y="${y}" width="${width}" height="${height}" color="${color}" `,
    );
  });
}

type Bitmap = { file: string; svg: string; width: number; opaque?: boolean };

/** A mark on a square; `share` is the part of the side that it takes. */
function mark(
  file: string,
  width: number,
  share: number,
  color: string,
  background = '',
  corner = 0,
): Bitmap {
  const inset = (50 * (1 - share)).toFixed(2);
  const tile = background && `<rect width="100" height="100" rx="${corner}" fill="${background}"/>`;
  const svg = drawing('marks/talvimo.svg').replace(
    '<svg ',
    `<svg x="${inset}" y="${inset}" width="${100 * share}" height="${100 * share}" color="${color}" `,
  );
  return {
    file: `assets/images/${file}`,
    svg: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100">${tile}${svg}</svg>`,
    width,
    opaque: background !== '' && corner === 0,
  };
}

const launcher = [
  mark('appIcon.png', 1024, 0.72, '#fff', violet),
  // Launchers cut the outer third of these two.
  mark('adaptiveForeground.png', 1024, 0.48, '#fff'),
  mark('adaptiveMonochrome.png', 1024, 0.48, '#fff'),
  mark('splash.png', 640, 1, violet),
  mark('favicon.png', 64, 0.8, '#fff', violet, 24),
  mark('notificationIcon.png', 96, 1, '#fff'),
];

async function paint({ file, svg, width, opaque }: Bitmap): Promise<number> {
  const box = /viewBox="0 0 ([\d.]+) /.exec(svg)?.[1];
  if (!box) throw new Error(`${file}: the drawing has no box`);
  mkdirSync(dirname(root + file), { recursive: true });
  // Drawn at twice the size, so that thin edges stay smooth.
  const picture = sharp(Buffer.from(svg), { density: (72 * 2 * width) / Number(box) }).resize(width);
  if (opaque) picture.removeAlpha();
  const { size } = await picture.png({ palette: true, quality: 90, effort: 10 }).toFile(root + file);
  return size;
}

const sizes = await Promise.all(launcher.map(paint));
console.log(`${sizes.length} pictures, ${Math.round(sizes.reduce((sum, size) => sum + size, 0) / 1024)} kB`);
