import { EVENT_SHOW_BOTTOM_BAR } from '../../navigation/navigation';
import { deviceEvents } from '../../platform/deviceEvents';

/** Raised with true or false: the header over a feed comes and goes as the tab bar does. */
export const SHOW_HEADER = 'showHeader';

export const showHeader = (isShown: boolean) => deviceEvents.emit(SHOW_HEADER, isShown);
export const showBottomBar = (isShown: boolean) => deviceEvents.emit(EVENT_SHOW_BOTTOM_BAR, isShown);
export function showBars(isShown: boolean) {
  showHeader(isShown);
  showBottomBar(isShown);
}

/** Reading on takes the bars away, going back brings them: fast moves both, slow ones the nearer. */
export function createScrollRule(windowHeight: number) {
  let last = 0;
  return (y: number) => {
    if (y < 0) return;
    const down = y - last;
    const share = (Math.abs(down) * 100) / windowHeight;
    last = y;
    if (y === 0) showBars(true);
    else if (down > 0) {
      if (share >= 5) showBars(false);
      else if (down > 2 && y > 92) showHeader(false);
    } else if (share >= 5) {
      showBars(true);
    } else if (down < -2) {
      showBottomBar(true);
      if (y < 50) showHeader(true);
    }
  };
}
