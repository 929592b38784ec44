/** An avatar of 32 points and the gap behind it. */
const slot = 34;
/** The row's sides, its menu button and the gap before that. */
const taken = 68;

/** How many actors stand in a row of this width, and for how many the last of them stands, if for more than one. */
export function avatarsThatFit(width: number, actors: number, actorCount: number) {
  const room = Math.floor((width - taken) / slot);
  const total = Math.max(actors, actorCount);
  const shown = actorCount ? Math.min(actors, room) : 0;
  return { shown, more: shown === room && total > room ? total - room + 1 : 0 };
}
