// Draws the pictures of the platform's world: each address always shows the same one.
import { random, type Random, seedOf } from '../world/random.ts';
import { balcony, number, playroom, type Scene, screen, shade, shelf, table } from './stillLifes.ts';

/** A soft ridge across the picture, closed at its foot. */
function ridge(r: Random, width: number, height: number, top: number, swing: number) {
  const steps = 4 + r.int(4);
  const points = Array.from({ length: steps + 1 }, (_, step) => ({
    x: (width / steps) * step,
    y: top + (r.int(1000) / 1000 - 0.5) * swing,
  }));
  let path = `M0 ${height}L0 ${number(points[0]!.y)}`;
  for (let step = 1; step < points.length; step++) {
    const [from, to] = [points[step - 1]!, points[step]!];
    const middle = number((from.x + to.x) / 2);
    path += `C${middle} ${number(from.y)} ${middle} ${number(to.y)} ${number(to.x)} ${number(to.y)}`;
  }
  return `${path}L${width} ${height}Z`;
}

const skies = [
  ['#f9d29d', '#f27d72', '#5b4b8a'],
  ['#fdebd0', '#f5b7b1', '#7fb3d5'],
  ['#d6eaf8', '#85c1e9', '#2e86c1'],
  ['#fef5e7', '#f8c471', '#d35400'],
  ['#d5f5e3', '#76d7c4', '#1f618d'],
  ['#e8daef', '#a569bd', '#4a235a'],
] as const;

const sky = (id: string, [low, middle, high]: (typeof skies)[number]) =>
  `<linearGradient id="${id}" x2="0" y2="1"><stop stop-color="${high}"/>` +
  `<stop offset=".6" stop-color="${middle}"/><stop offset="1" stop-color="${low}"/></linearGradient>`;

const hills: Scene = (r, width, height) => {
  const tones = r.pick(skies);
  const ground = r.pick(['#2e5e4e', '#3b5b7a', '#5c4b7d', '#6b5a3c', '#24614f']);
  const layers = Array.from({ length: 4 }, (_, layer) => {
    const top = height * (0.45 + layer * 0.13);
    return `<path d="${ridge(r, width, height, top, height * 0.2)}" fill="${shade(ground, 0.5 - layer * 0.2)}"/>`;
  });
  const sun = `<circle cx="${r.int(width)}" cy="${height * 0.3}" r="${height * 0.08}" fill="#fff" opacity=".85"/>`;
  return `<defs>${sky('s', tones)}</defs><rect width="100%" height="100%" fill="url(#s)"/>${sun}${layers.join('')}`;
};

const sea: Scene = (r, width, height) => {
  const tones = r.pick(skies);
  const horizon = height * 0.55;
  const x = width * (0.25 + r.int(50) / 100);
  const glints = Array.from({ length: 26 }, (_, row) => {
    const y = horizon + (row / 26) * (height - horizon);
    const length = width * (0.04 + row * 0.012) * (0.5 + r.int(100) / 100);
    return `<rect x="${number(x - length / 2 + r.int(40) - 20)}" y="${number(y)}" width="${number(length)}" height="${2 + row / 6}" rx="2" fill="#fff" opacity="${0.5 - row * 0.012}"/>`;
  });
  const boat = { x: width * (r.int(70) / 100 + 0.1), y: horizon + height * 0.09, size: height * 0.09 };
  return (
    `<defs>${sky('s', tones)}</defs><rect width="100%" height="100%" fill="url(#s)"/>` +
    `<circle cx="${x}" cy="${horizon - height * 0.12}" r="${height * 0.07}" fill="#fff7e6"/>` +
    `<rect y="${horizon}" width="100%" height="100%" fill="${shade(tones[2], -0.25)}" opacity=".92"/>${glints.join('')}` +
    `<g transform="translate(${number(boat.x)} ${number(boat.y)}) scale(${boat.size / 100})" fill="#fdfefe">` +
    '<path d="M0-100L62-12H0ZM-6-84L-6-12H-46Z"/><path d="M-60 0H74L52 26H-40Z" fill="#34313d"/></g>'
  );
};

const city: Scene = (r, width, height) => {
  const tones = r.pick(skies);
  let houses = '';
  for (const [depth, color] of [
    [0.42, shade(tones[2], 0.1)],
    [0.58, shade(tones[2], -0.45)],
  ] as const) {
    for (let x = -20; x < width;) {
      const wide = width * (0.06 + r.int(60) / 1000);
      const top = height * (depth + r.int(260) / 1000);
      houses += `<rect x="${number(x)}" y="${number(top)}" width="${number(wide)}" height="${height}" fill="${color}"/>`;
      if (depth > 0.5) {
        const side = wide / 7;
        for (let row = 0; row < 9; row++) {
          for (let column = 0; column < 3; column++) {
            if (r.chance(0.45)) {
              houses += `<rect x="${number(x + side * (1 + column * 2))}" y="${number(top + side * (1.4 + row * 2))}" width="${number(side)}" height="${number(side)}" fill="#ffe9a8" opacity=".8"/>`;
            }
          }
        }
      }
      x += wide + r.int(14);
    }
  }
  return `<defs>${sky('s', tones)}</defs><rect width="100%" height="100%" fill="url(#s)"/>${houses}`;
};

const wood: Scene = (r, width, height) => {
  const tones = r.pick(skies);
  let trees = '';
  for (let layer = 0; layer < 4; layer++) {
    const color = shade(r.pick(['#1e5945', '#2c5f6e', '#3f6b3a']), 0.45 - layer * 0.22);
    const size = height * (0.28 + layer * 0.1);
    for (let x = -size / 3; x < width + size; x += size * (0.28 + r.int(25) / 100)) {
      const foot = height * (0.72 + layer * 0.12);
      const tall = size * (0.8 + r.int(50) / 100);
      const wide = tall * 0.3;
      trees += `<path d="M${number(x)} ${number(foot - tall)}l${number(wide)} ${number(tall)}h${number(-wide * 2)}Z" fill="${color}"/>`;
    }
    trees += `<rect y="${number(height * (0.72 + layer * 0.12) - 1)}" width="100%" height="100%" fill="${color}"/>`;
  }
  return `<defs>${sky('s', tones)}</defs><rect width="100%" height="100%" fill="url(#s)"/>${trees}`;
};

/** Where people run: a way into the hills. */
const way: Scene = (r, width, height) => {
  const far = { x: width * (0.3 + r.int(40) / 100), y: height * 0.6 };
  const near = width * (0.2 + r.int(30) / 100);
  const wide = width * 0.42;
  const path =
    `M${number(near)} ${height}C${number(near)} ${number(height * 0.8)} ${number(far.x + wide * 0.5)} ${number(height * 0.76)} ${number(far.x)} ${far.y}` +
    `h${number(width * 0.02)}C${number(far.x + wide * 0.8)} ${number(height * 0.76)} ${number(near + wide)} ${number(height * 0.82)} ${number(near + wide)} ${height}Z`;
  const ground = r.pick(['#5f8f5a', '#7a9a4f', '#4f7f6a', '#a08a4f']);
  const bushes = Array.from({ length: 12 }, () => {
    const depth = r.int(100) / 100;
    const x = r.chance(0.5)
      ? r.int(Math.round(near * 0.9))
      : near + wide * 1.15 + r.int(Math.round(width * 0.4));
    const size = height * (0.015 + depth * 0.05);
    return `<circle cx="${number(x)}" cy="${number(far.y + depth * height * 0.34)}" r="${number(size)}" fill="${shade(ground, -0.2 - depth * 0.25)}"/>`;
  });
  return (
    `${hills(r, width, height)}<rect y="${far.y}" width="100%" height="100%" fill="${ground}"/>` +
    `<path d="${path}" fill="${r.pick(['#c9b79c', '#8a8d91', '#b5654a'])}"/>${bushes.join('')}`
  );
};

/** By the topics of communities. */
const scenes: Record<string, readonly Scene[]> = {
  food: [table],
  running: [way, way, sea],
  photography: [sea, hills, city, wood],
  parents: [playroom],
  books: [shelf],
  gardening: [balcony],
  programming: [screen],
  neighbourhood: [city, city, wood, balcony],
  any: [hills, sea, city, wood],
};

/** A picture of a topic, as the text of a drawing. */
export function drawScene(name: string, width: number, height: number) {
  const r = random(seedOf(name));
  const topic = name.split('-')[0] ?? '';
  const scene = r.pick(Object.hasOwn(scenes, topic) ? scenes[topic]! : scenes.any!);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${scene(r, width, height)}</svg>`;
}

/** A member's portrait. */
export function drawPortrait(name: string) {
  const r = random(seedOf(name));
  const [low, middle] = r.pick(skies);
  const skin = r.pick(['#f6d3b8', '#eab991', '#c98e63', '#9a6440', '#6f4527', '#f2c6a0']);
  const hair = r.pick(['#2b1d16', '#4a2f1d', '#7a4b2a', '#c08a4b', '#1b1b1f', '#8d8f97', '#a23b2a']);
  const shirt = r.pick(['#7335c0', '#2e86c1', '#17a589', '#d35400', '#c0392b', '#34495e', '#f4d03f']);
  const cut = r.pick([
    // short, long, bun, curls
    `<path d="M62 92c-6-52 82-64 76 2-8-22-22-30-38-30S70 72 62 92Z" fill="${hair}"/>`,
    `<path d="M56 160c-10-30-6-108 44-108s56 78 46 108c-16 8-18-30-16-64-8-16-18-22-30-22s-22 8-30 22c2 32 2 72-14 64Z" fill="${hair}"/>`,
    `<circle cx="100" cy="40" r="18" fill="${hair}"/><path d="M60 98c-4-60 84-60 80 0-8-22-24-30-40-30s-32 8-40 30Z" fill="${hair}"/>`,
    `<g fill="${hair}"><circle cx="70" cy="70" r="18"/><circle cx="90" cy="56" r="18"/><circle cx="112" cy="56" r="18"/><circle cx="130" cy="70" r="18"/><circle cx="100" cy="66" r="22"/></g>`,
  ]);
  const isLong = cut.startsWith('<path d="M56');
  const head =
    `<path d="M86 124h28v26a14 14 0 0 1-28 0Z" fill="${shade(skin, -0.12)}"/>` +
    `<ellipse cx="100" cy="100" rx="34" ry="40" fill="${skin}"/>`;
  const face =
    '<g fill="#2a2024"><circle cx="87" cy="100" r="3.4"/><circle cx="113" cy="100" r="3.4"/></g>' +
    `<path d="M89 118q11 9 22 0" fill="none" stroke="${shade(skin, -0.45)}" stroke-width="3" stroke-linecap="round"/>`;
  const glasses = r.chance(0.2)
    ? '<g fill="none" stroke="#2a2024" stroke-width="3"><circle cx="87" cy="100" r="10"/><circle cx="113" cy="100" r="10"/><path d="M97 100h6"/></g>'
    : '';
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="200" viewBox="0 0 200 200">` +
    `<defs><linearGradient id="b" x2="1" y2="1"><stop stop-color="${low}"/><stop offset="1" stop-color="${middle}"/></linearGradient></defs>` +
    `<rect width="200" height="200" fill="url(#b)"/><path d="M30 210c0-46 30-62 70-62s70 16 70 62Z" fill="${shirt}"/>` +
    `${isLong ? cut : ''}${head}${isLong ? cut.replace('M56 160', 'M64 96').replace(/c-10-30.*$/, `c-2-40 74-40 72 0-8-16-20-24-36-24s-28 8-36 24Z" fill="${hair}"/>`) : cut}${face}${glasses}</svg>`
  );
}
