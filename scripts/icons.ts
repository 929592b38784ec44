/**
 * Compiles the vector icons into path data: `npm run icons`.
 * assets/icons/sources.json gives each name its drawing, of the icon family or (`own:`) beside it,
 * and says which icons are seen before the sign-in, and which on the first screens after it.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

import type { Picture } from '../src/baseComponents/icons/pictures.ts';
import { svgShapes } from './svgShapes.ts';

const root = fileURLToPath(new URL('../', import.meta.url));
const read = (path: string) => readFileSync(root + path, 'utf8');

function familyPath(file: string): string {
  const weight = /-(fill|bold|light)$/.exec(file)?.[1] ?? 'regular';
  const svg = read(`node_modules/@phosphor-icons/core/assets/${weight}/${file}.svg`);
  const paths = [...svg.matchAll(/<path d="([^"]+)"/g)];
  if (paths.length !== 1) throw new Error(`${file} is not one path`);
  return paths[0]![1]!;
}

function picture(source: string): Picture {
  if (!source.startsWith('own:')) return familyPath(source);
  const file = `assets/icons/${source.slice(4)}.svg`;
  try {
    return svgShapes(read(file));
  } catch (cause) {
    throw new Error(`${file} cannot be compiled`, { cause });
  }
}

/** Icons that share a drawing share its text in the file. */
function moduleText(table: string, icons: Record<string, string>): string {
  const sources = [...new Set(Object.values(icons))];
  const drawings = sources.map((source, index) => `const p${index} = ${JSON.stringify(picture(source))};`);
  const entries = Object.entries(icons).map(([name, source]) => `  ${name}: p${sources.indexOf(source)},`);
  return [
    '// Made by `npm run icons`; do not edit.',
    ...drawings,
    '',
    `export const ${table} = {`,
    ...entries,
    '};\n',
  ].join('\n');
}

const groups = JSON.parse(read('assets/icons/sources.json')) as Record<string, Record<string, string>>;
for (const [group, icons] of Object.entries(groups)) {
  const text = moduleText(`${group}Pictures`, icons);
  writeFileSync(`${root}src/baseComponents/icons/${group}Pictures.ts`, text);
  console.log(`${group}: ${Object.keys(icons).length} icons, ${Math.round(text.length / 1024)} kB`);
}
