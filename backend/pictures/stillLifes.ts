// What members photograph at home: their tables, shelves, desks, balconies and playrooms.
import type { Random } from '../world/random.ts';

export type Scene = (r: Random, width: number, height: number) => string;

export const number = (value: number) => Math.round(value * 10) / 10;

/** The colour, darker or lighter by a part of it. */
export function shade(color: string, by: number) {
  const parts = [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16));
  const mixed = parts.map((part) => Math.round(by < 0 ? part * (1 + by) : part + (255 - part) * by));
  return `#${mixed.map((part) => part.toString(16).padStart(2, '0')).join('')}`;
}

const box = (x: number, y: number, width: number, height: number, fill: string, more = '') =>
  `<rect x="${number(x)}" y="${number(y)}" width="${number(width)}" height="${number(height)}" fill="${fill}" ${more}/>`;
const disc = (x: number, y: number, radius: number, fill: string, more = '') =>
  `<circle cx="${number(x)}" cy="${number(y)}" r="${number(radius)}" fill="${fill}" ${more}/>`;
const times = (count: number, draw: (place: number) => string) =>
  Array.from({ length: count }, (_, place) => draw(place)).join('');

const food = ['#e74c3c', '#f5b041', '#58a55c', '#f7dc6f', '#a04000', '#ec7063', '#7dcea0', '#fdf2e9'];
/** Where plates stand, in parts of the table, and their size in parts of its shorter side. */
const laid = [
  [
    [0.42, 0.5, 0.33],
    [0.86, 0.24, 0.16],
    [0.88, 0.78, 0.13],
  ],
  [
    [0.6, 0.56, 0.35],
    [0.13, 0.2, 0.18],
  ],
  [
    [0.28, 0.36, 0.25],
    [0.73, 0.66, 0.27],
    [0.8, 0.14, 0.1],
  ],
  [[0.5, 0.5, 0.4]],
] as const;

export const table: Scene = (r, width, height) => {
  const ground = r.pick(['#8d6748', '#3e4a59', '#b7885e', '#5f7161', '#c9b79c']);
  const side = Math.min(width, height);
  const plate = (x: number, y: number, radius: number) => {
    const soup = r.pick(['#efe9df', '#efe9df', '#d98e4a', '#c65d3b', '#e8c468']);
    const bites = times(16, () => {
      const [angle, away] = [r.int(628) / 100, (r.int(70) / 100) * radius * 0.66];
      const size = radius * (0.08 + r.int(12) / 100);
      return disc(x + Math.cos(angle) * away, y + Math.sin(angle) * away, size, r.pick(food));
    });
    return (
      disc(x + 6, y + 10, radius, '#000', 'opacity=".25"') +
      disc(x, y, radius, '#fbfaf7') +
      disc(x, y, radius * 0.78, soup) +
      bites
    );
  };
  return (
    times(7, (row) =>
      box(0, (height / 7) * row, width, height / 7 - 2, shade(ground, r.int(14) / 100 - 0.07)),
    ) +
    r
      .pick(laid)
      .map(([x, y, size]) => plate(width * x, height * y, side * size))
      .join('')
  );
};

export const shelf: Scene = (r, width, height) => {
  const wood = r.pick(['#8d6748', '#a9825a', '#5b4636', '#d8c3a5']);
  const rows = height > width ? 4 : 3;
  const high = height / rows;
  const spines = ['#b03a2e', '#1f618d', '#117864', '#d4ac0d', '#f2e8d5', '#4a235a', '#34495e', '#ca6f1e'];
  return (
    box(0, 0, width, height, shade(wood, -0.5)) +
    times(rows, (row) => {
      const foot = high * (row + 1) - high * 0.09;
      let books = '';
      for (let x = width * 0.02; x < width * 0.96;) {
        const wide = high * (0.09 + r.int(12) / 100);
        const tall = high * (0.58 + r.int(26) / 100);
        const color = r.pick(spines);
        books += box(x, foot - tall, wide, tall, color, 'rx="3"');
        books += box(x, foot - tall * 0.84, wide, tall * 0.05, shade(color, 0.45));
        books += box(x, foot - tall * 0.2, wide, tall * 0.03, shade(color, 0.45));
        x += wide + 2 + (r.chance(0.08) ? high * 0.35 : 0);
      }
      return books + box(0, foot, width, high * 0.09, wood);
    })
  );
};

export const screen: Scene = (r, width, height) => {
  const inks = ['#c792ea', '#82aaff', '#c3e88d', '#f78c6c', '#89ddff', '#ffcb6b'];
  const [left, top, wide, high] = [width * 0.08, height * 0.1, width * 0.84, height * 0.7];
  const line = high / 17;
  let depth = 0;
  const code = times(14, (row) => {
    depth = Math.max(0, Math.min(4, depth + r.int(3) - 1));
    const y = top + line * (row + 2);
    let x = left + line * (1.6 + depth * 1.2);
    if (r.chance(0.12)) return '';
    return times(1 + r.int(4), () => {
      const length = line * (1 + r.int(50) / 10);
      const word =
        x + length < left + wide - line ? box(x, y, length, line * 0.42, r.pick(inks), 'rx="4"') : '';
      x += length + line * 0.5;
      return word;
    });
  });
  const desk = r.pick(['#b7885e', '#d8c3a5', '#6b4f3a']);
  return (
    box(0, 0, width, height, r.pick(['#dfe6e9', '#cad3c8', '#e8daef', '#f3e5d8'])) +
    box(0, height * 0.86, width, height * 0.14, desk) +
    box(width * 0.44, height * 0.78, width * 0.12, height * 0.1, '#7f8c8d') +
    box(left - 12, top - 12, wide + 24, high + 24, '#20232a', 'rx="18"') +
    box(left, top, wide, high, '#282c3f', 'rx="8"') +
    ['#ff5f56', '#ffbd2e', '#27c93f']
      .map((color, place) => disc(left + line * (1 + place), top + line, line * 0.28, color))
      .join('') +
    code +
    box(
      width * 0.84,
      height * 0.8,
      height * 0.08,
      height * 0.1,
      r.pick(['#e74c3c', '#f4d03f', '#fff']),
      'rx="6"',
    )
  );
};

export const balcony: Scene = (r, width, height) => {
  const foot = height * 0.84;
  const bars = times(14, (place) =>
    box((width / 14) * (place + 0.4), height * 0.42, 8, height * 0.44, '#5d6d7e'),
  );
  const count = width > height ? 4 : 3;
  const plants = times(count, (place) => {
    const x = (width / count) * (place + 0.5);
    const size = Math.min((width / count) * 0.34, height * 0.14);
    const green = r.pick(['#2e7d4f', '#4c9a52', '#7cb05b', '#1e6b52']);
    const fruit = r.pick(['#e74c3c', '#f5b041', '#ec87c0', '#f7f1e3']);
    const tall = size * (1.7 + r.int(14) / 10);
    const top = foot - size * 1.3;
    const leaves = times(13, () => {
      const [dx, up] = [(r.int(200) / 100 - 1) * size * 0.8, r.int(100) / 100];
      const turn = Math.round((dx / size) * 60);
      const at = `translate(${number(x + dx * (0.4 + up * 0.6))} ${number(top - tall * up)}) rotate(${turn})`;
      return `<ellipse transform="${at}" rx="${number(size * 0.2)}" ry="${number(size * 0.46)}" fill="${shade(green, r.int(40) / 100 - 0.15)}"/>`;
    });
    const ripe = times(5, () =>
      disc(x + (r.int(140) / 100 - 0.7) * size, top - (r.int(90) / 100) * tall, size * 0.13, fruit),
    );
    const clay = r.pick(['#c0693c', '#a04000', '#d7ccc8', '#566573']);
    const pot = `<path d="M${number(x - size * 0.8)} ${number(top)}h${number(size * 1.6)}l${number(-size * 0.25)} ${number(size * 1.3)}h${number(-size * 1.1)}Z" fill="${clay}"/>`;
    return (
      leaves + ripe + pot + box(x - size * 0.9, top - size * 0.1, size * 1.8, size * 0.28, shade(clay, -0.15))
    );
  });
  return (
    box(0, 0, width, height, r.pick(['#cfe8f5', '#fbe3c8', '#d6eadf', '#e3dff2'])) +
    disc(width * (0.15 + r.int(70) / 100), height * 0.18, height * 0.08, '#fff7dc') +
    bars +
    box(0, height * 0.4, width, 14, '#34495e') +
    box(0, foot, width, height, r.pick(['#b7a48b', '#a3a9ad', '#c9b79c'])) +
    plants
  );
};

export const playroom: Scene = (r, width, height) => {
  const colors = ['#ef476f', '#ffd166', '#06d6a0', '#118ab2', '#f78c6b', '#9b5de5'];
  const floor = height * 0.74;
  const side = Math.min(width, height) * 0.13;
  const towers = times(Math.floor(width / (side * 1.7)), (place) => {
    const x = side * (0.5 + place * 1.7) + r.int(20);
    const foot = floor + height * (0.06 + r.int(12) / 100);
    if (r.chance(0.25)) return disc(x + side / 2, foot - side * 0.55, side * 0.55, r.pick(colors));
    return times(1 + r.int(4), (level) => {
      const color = r.pick(colors);
      const [at, top] = [x + r.int(14) - 7, foot - side * (level + 1)];
      return (
        box(at, top, side, side, color, 'rx="8"') +
        disc(at + side / 2, top + side / 2, side * 0.24, shade(color, 0.45))
      );
    });
  });
  const flags = times(9, (place) => {
    const x = (width / 9) * place;
    const y = height * (0.08 + 0.05 * Math.sin((place / 8) * Math.PI));
    return `<path d="M${number(x)} ${number(y)}h${number(width / 10)}l${number(-width / 20)} ${number(height * 0.1)}Z" fill="${r.pick(colors)}"/>`;
  });
  return (
    box(0, 0, width, height, r.pick(['#fdf0d5', '#e0f2f1', '#fce4ec', '#e8eaf6'])) +
    flags +
    box(0, floor, width, height, r.pick(['#d9b38c', '#c8b6a6', '#e6ccb2'])) +
    towers
  );
};
