import { dimension } from '../../baseComponents/dimension';

const set = (name: string, value: string) =>
  document.documentElement.style.setProperty(`--home-header-${name}`, value);

/** The browser moves the header by itself: these only tell it how far. Nothing is drawn anew. */
export const foldHeader = (y: number) => {
  set('fold-time', '0s');
  set('fold', `${-Math.min(Math.max(y, 0), dimension.homeHeaderLogoHeight)}px`);
};
export const unfoldHeader = () => {
  set('fold-time', '0.2s');
  set('fold', '0px');
};
export const slideHeader = (isShown: boolean) => {
  set('slide', isShown ? '0px' : '-100px');
  set('shown', isShown ? 'visible' : 'hidden');
};
