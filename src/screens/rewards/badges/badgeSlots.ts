import { maxColumnWidth } from '../../../baseComponents/dimension';
import type { OwnedBadge } from '../../../store/session/userBadge';

type Slots = readonly (OwnedBadge | undefined)[];

const slotCount = 3;
/** Every place beside the name is taken. */
export const checkIsDisabled = (slots: Slots) =>
  slots.length >= slotCount && slots.every((badge) => badge?.id !== undefined);

export const checkIsSelected = (slots: Slots, { id }: Pick<OwnedBadge, 'id'>) =>
  slots.some((badge) => badge?.id === id);

export const cellWidth = 60;
/** What stands beside a grid: the screen's edges, the border of its box, and the box's own edges. */
const beside = 2 * (16 + 1 + 16);
/** Of a grid, in a window as wide as this. */
export const columnsIn = (windowWidth: number) =>
  Math.floor((Math.min(windowWidth, maxColumnWidth) - beside) / cellWidth);
