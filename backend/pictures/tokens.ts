import { random, seedOf } from '../world/random.ts';

const colors: Record<string, [high: string, low: string]> = {
  TVM: ['#7335c0', '#7335c0'],
  USDL: ['#34d399', '#047857'],
};
const signs: Record<string, string> = {
  // As the app draws it.
  TVM: '<circle cx="100" cy="100" r="91" fill="none" stroke="#4f2485" stroke-width="18"/><path transform="translate(48.4 48.4) scale(.403)" d="M128 32a96 96 0 1 0 0 192h84a12 12 0 0 0 12-12v-84a96 96 0 0 0-96-96zm0 52a44 44 0 1 1 0 88 44 44 0 1 1 0-88z" fill="#fff"/>',
  USDL: '<path d="M91 48h18v12c15 3 25 12 27 27h-20c-2-7-7-11-16-11-10 0-16 4-16 11 0 6 5 9 18 12 22 4 36 11 36 28 0 15-11 25-29 27v12H91v-12c-17-3-27-13-29-29h21c2 8 8 13 18 13s17-4 17-11c0-6-6-9-20-12-20-4-34-11-34-28 0-14 10-24 27-27Z" fill="#fff"/>',
};

/** The sign of a token, on a round coin. */
export function drawToken(symbol: string) {
  const [high, low] = colors[symbol] ?? ['#94a3b8', '#334155'];
  return (
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" width="200" height="200">' +
    `<defs><linearGradient id="c" x2="1" y2="1"><stop stop-color="${high}"/><stop offset="1" stop-color="${low}"/></linearGradient></defs>` +
    '<circle cx="100" cy="100" r="100" fill="url(#c)"/><circle cx="100" cy="100" r="84" fill="none" stroke="#fff" stroke-width="4" opacity=".35"/>' +
    `${signs[symbol] ?? ''}</svg>`
  );
}

const escaped = (text: string) =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;').replaceAll('"', '&quot;');

/** The picture of a name that somebody owns. */
export function drawName(symbol: string, name: string) {
  const r = random(seedOf(`${symbol} ${name}`));
  const hue = r.int(360);
  const size = Math.min(44, Math.floor(560 / Math.max(name.length, 1)));
  const kind = { u: '@', c: '#', p: '★' }[symbol[1] ?? ''] ?? '';
  return (
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="-140 0 680 400" width="680" height="400">' +
    `<defs><linearGradient id="n" x2="1" y2="1"><stop stop-color="hsl(${hue} 70% 62%)"/><stop offset="1" stop-color="hsl(${(hue + 70) % 360} 65% 32%)"/></linearGradient></defs>` +
    '<rect x="-140" width="680" height="400" fill="url(#n)"/>' +
    '<path d="M200 84l112 65v130l-112 65-112-65V149Z" fill="#fff" opacity=".16"/><path d="M200 108l91 53v106l-91 53-91-53V161Z" fill="none" stroke="#fff" stroke-width="3" opacity=".5"/>' +
    `<text x="200" y="246" font-family="sans-serif" font-size="96" font-weight="700" fill="#fff" text-anchor="middle">${kind}</text>` +
    `<text x="200" y="58" font-family="sans-serif" font-size="${size}" font-weight="700" fill="#fff" text-anchor="middle">${escaped(name)}</text></svg>`
  );
}
