import { makeMutable, withTiming } from 'react-native-reanimated';

import { dimension } from '../../baseComponents/dimension';

/** How far the logo row is folded away, and how far the whole header is gone. Neither draws anything anew. */
export const folded = makeMutable(0);
export const gone = makeMutable(0);

/** Follows the offset of the feed. */
export const foldHeader = (y: number) => {
  folded.value = Math.min(Math.max(y, 0), dimension.homeHeaderLogoHeight);
};
export const unfoldHeader = () => {
  folded.value = withTiming(0, { duration: 200 });
};
export const slideHeader = (isShown: boolean) => {
  gone.value = withTiming(isShown ? 0 : 1, { duration: 200 });
};
