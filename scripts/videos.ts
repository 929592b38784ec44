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

import { drawScene } from '../backend/pictures/scenes.ts';

const folder = fileURLToPath(new URL('../backend/pictures/videos/', import.meta.url));
const clips = [
  { name: 'harbour', scene: 'travel-1', width: 640, height: 360, tone: 220 },
  { name: 'kitchen', scene: 'food-0', width: 640, height: 360, tone: 262 },
  { name: 'street', scene: 'neighbourhood-9', width: 360, height: 640, tone: 196 },
];

mkdirSync(folder, { recursive: true });
for (const { name, scene, width, height, tone } of clips) {
  const still = join(tmpdir(), `${name}.png`);
  writeFileSync(
    still,
    await sharp(Buffer.from(drawScene(scene, width * 2, height * 2)))
      .png()
      .toBuffer(),
  );
  const motion = `zoompan=z='1+0.002*on':x='iw/2-iw/zoom/2+on':d=1:s=${width}x${height}:fps=24`;
  const encoding = '-c:v libx264 -crf 30 -pix_fmt yuv420p -c:a aac -b:a 32k -movflags +faststart'.split(' ');
  execFileSync(
    'ffmpeg',
    [
      ['-y', '-loglevel', 'error', '-loop', '1', '-i', still],
      ['-f', 'lavfi', '-i', `sine=frequency=${tone}`, '-t', '7', '-vf', motion],
      [...encoding, join(folder, `${name}.mp4`)],
    ].flat(),
    { stdio: 'inherit' },
  );
  rmSync(still);
}
