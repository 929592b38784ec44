import { dimension } from '../../baseComponents/dimension';
import { AppConfig } from '../../config/appConfig';

const { homeHeaderLogoHeight } = dimension;

// Only these elements are touched while one scrolls. A variable of the whole document would cost a new look at all of it.
type Move = (state: typeof current, duration: number) => void;
const current = { fold: 0, isShown: true };
const moves = new Set<Move>();

function change(next: Partial<typeof current>, duration = 0) {
  const isSame = Object.entries(next).every(([key, value]) => current[key as keyof typeof current] === value);
  if (isSame) return;
  Object.assign(current, next);
  for (const move of moves) move(current, duration);
}

export const foldHeader = (y: number) => change({ fold: Math.min(Math.max(y, 0), homeHeaderLogoHeight) });
export const unfoldHeader = () => change({ fold: 0 }, 200);
export const slideHeader = (isShown: boolean) => change({ isShown }, 200);

const moving = (move: Move) => {
  moves.add(move);
  move(current, 0);
  return () => {
    moves.delete(move);
  };
};
const shift = ({ style }: HTMLElement, y: number, duration: number) => {
  style.transition = `transform ${duration}ms, visibility ${duration}ms`;
  style.transform = `translateY(${y}px)`;
};

const noticeOffset = ({ isShown, fold }: typeof current) =>
  isShown ? Math.max(homeHeaderLogoHeight - fold, AppConfig.tabBarHeight) : 0;

/** Refs: the header slides as a whole and its first part folds away; what hangs below the logo follows it. */
export const moveHeader = (element: HTMLElement | null) =>
  element
    ? moving(({ isShown, fold }, duration) => {
        shift(element, isShown ? -fold : -100 - fold, duration);
        element.style.visibility = isShown ? '' : 'hidden';
      })
    : undefined;
export const hangBelowLogo = (element: HTMLElement | null) =>
  element ? moving((state, duration) => shift(element, noticeOffset(state), duration)) : undefined;
