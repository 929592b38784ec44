import { currentScreen } from '../../navigation/navigation';

let panel = {};

/** For the screens that lead into the app, whenever another panel is shown there. */
export const leavePanel = () => void (panel = {});

/**
 * Whether the panel on which a sign-in began still waits for it: `const isWaiting = waitingPanel();` before the wait.
 * Somebody else may hold the phone by the time a late answer comes.
 */
export function waitingPanel() {
  const begunOn = panel;
  const isInFront = currentScreen();
  return () => panel === begunOn && isInFront();
}
