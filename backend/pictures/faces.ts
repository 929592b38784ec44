// The moving faces that members answer with, and the badges that communities award.
import { random, seedOf } from '../world/random.ts';

const frames = 12;
const colors = ['#ffd166', '#ef476f', '#06d6a0', '#118ab2', '#f78c6b', '#c77dff'];

/** The drawings of one round of a face that hops, tilts and blinks. */
export function drawFace(name: string) {
  const r = random(seedOf(name));
  const [ground, skin] = r.some(colors, 2) as [string, string];
  const [tilt, hop] = [8 + r.int(14), 10 + r.int(18)];
  const mouth = r.pick([
    'M-22 12q22 26 44 0',
    'M-18 16q18 18 36 0Z',
    'M-12 20a12 12 0 1 0 24 0a12 12 0 1 0-24 0',
  ]);
  return Array.from({ length: frames }, (_, frame) => {
    const turn = (frame / frames) * Math.PI * 2;
    const y = 92 - Math.abs(Math.sin(turn)) * hop;
    const eye = frame === frames - 2 ? 1 : 6;
    return (
      `<svg xmlns="http://www.w3.org/2000/svg" width="240" height="180"><rect width="240" height="180" fill="${ground}"/>` +
      `<ellipse cx="120" cy="156" rx="${44 - (92 - y) / 2}" ry="6" opacity=".2"/>` +
      `<g transform="translate(120 ${y.toFixed(1)}) rotate(${(Math.sin(turn) * tilt).toFixed(1)})">` +
      `<circle r="54" fill="${skin}"/><g fill="#22223b"><ellipse cx="-18" cy="-10" rx="6" ry="${eye}"/><ellipse cx="18" cy="-10" rx="6" ry="${eye}"/></g>` +
      `<path d="${mouth}" fill="none" stroke="#22223b" stroke-width="6" stroke-linecap="round"/></g></svg>`
    );
  });
}

const signs = [
  'M100 62l12 26 28 3-21 19 6 28-25-14-25 14 6-28-21-19 28-3Z',
  'M100 136c-46-30-42-62-20-62 12 0 18 8 20 14 2-6 8-14 20-14 22 0 26 32-20 62Z',
  'M68 104l22 22 44-48-10-10-34 38-12-12Z',
  'M72 68h56v44l-28 24-28-24Z',
];
export function drawBadge(name: string) {
  const r = random(seedOf(name));
  const [high, low] = r.some(colors, 2) as [string, string];
  const sign = signs[Number(/(\d)\.png$/.exec(name)?.[1] ?? 0) % signs.length]!;
  return (
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" width="200" height="200">' +
    `<defs><linearGradient id="b" x2="1" y2="1"><stop stop-color="${high}"/><stop offset="1" stop-color="${low}"/></linearGradient></defs>` +
    '<path d="M100 10l78 45v90l-78 45-78-45V55Z" fill="url(#b)"/>' +
    `<path d="M100 26l64 37v74l-64 37-64-37V63Z" fill="none" stroke="#fff" stroke-width="4" opacity=".6"/><path d="${sign}" fill="#fff"/></svg>`
  );
}
