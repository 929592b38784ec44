import { drawScene } from './scenes.ts';

/** The short films of the platform's world: each moves over a drawing. */
export const films = {
  harbour: { scene: 'travel-b', width: 640, height: 360 },
  kitchen: { scene: 'food-kitchen', width: 640, height: 360 },
  street: { scene: 'neighbourhood-street', width: 360, height: 640 },
} as const;
export type Film = keyof typeof films;

/** What a film begins with, in twice its size: coming closer stays sharp. */
export function drawFilm(film: Film) {
  const { scene, width, height } = films[film];
  return drawScene(scene, width * 2, height * 2);
}
