export const BADGE_WIDTH = 48;
/** What a slot takes up, with the space around it. */
export const slotWidth = BADGE_WIDTH + 16;

/** Moves what stands at one place to another; what lies between moves up. Each slot's place, by its index. */
export function reorder(places: readonly number[], from: number, to: number) {
  'worklet';
  return places.map((place) => {
    if (place === from) return to;
    if (from < to && place > from && place <= to) return place - 1;
    if (to < from && place >= to && place < from) return place + 1;
    return place;
  });
}

/** The places once a dragged slot has come so far from the left. It takes the place that its left edge lies in. */
export function placesWhile(places: readonly number[], slot: number, left: number) {
  'worklet';
  const to = places.find(
    (place, index) => index !== slot && place * slotWidth < left && left < (place + 1) * slotWidth,
  );
  return to === undefined ? places : reorder(places, places[slot]!, to);
}
