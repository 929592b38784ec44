import { throttleByKey } from '../../utils/throttleByKey';

const atEnd = 400;
const pause = 500;

/**
 * Asks for a page again where a list stands at its end, as one may have failed. Called while the list scrolls, it looks
 * now and then only, because that costs browsers a layout.
 */
export const createEndCheck = () =>
  throttleByKey(
    (pointsLeft: () => number, onEndReached?: () => void) => {
      if (pointsLeft() < atEnd) onEndReached?.();
    },
    pause,
    () => 'end',
  );
