import { columnWidth } from '../../baseComponents/dimension';

/** Two tiles fill a row. */
export const tileGap = 8;
const width = (columnWidth - 32 - tileGap) / 2;
export const tileSize = { width, height: width / 1.65 };
