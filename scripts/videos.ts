/**
 * Films the short videos that the local backend shows: `npm run videos`. They stand in the project, so only
 * who wants others needs ffmpeg.
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

import sharp from 'sharp';

import { drawFilm, type Film, films } from '../backend/pictures/films.ts';

const folder = fileURLToPath(new URL('../backend/pictures/videos/', import.meta.url));
const tones: Record<Film, number> = { harbour: 220, kitchen: 262, street: 196 };

mkdirSync(folder, { recursive: true });
for (const name of Object.keys(films) as Film[]) {
  const { width, height } = films[name];
  const still = join(tmpdir(), `${name}.png`);
  writeFileSync(
    still,
    await sharp(Buffer.from(drawFilm(name)))
      .png()
      .toBuffer(),
  );
  const motion = `zoompan=z='1+0.002*on':x='iw/2-iw/zoom/2+on':d=1:s=${width}x${height}:fps=24`;
  const encoding = '-c:v libx264 -crf 30 -pix_fmt yuv420p -c:a aac -b:a 32k -movflags +faststart'.split(' ');
  execFileSync(
    'ffmpeg',
    [
      ['-y', '-loglevel', 'error', '-loop', '1', '-i', still],
      ['-f', 'lavfi', '-i', `sine=frequency=${tones[name]}`, '-t', '7', '-vf', motion],
      [...encoding, join(folder, `${name}.mp4`)],
    ].flat(),
    { stdio: 'inherit' },
  );
  rmSync(still);
}
