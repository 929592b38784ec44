import type { OpenLayer } from './layers';

const open = new Set<OpenLayer & { element: HTMLElement }>();
const topLayer = (fits = ({ modal }: OpenLayer) => modal) =>
  [...open]
    .reverse() // of two on one level the newer lies above
    .filter(fits)
    .sort((one, other) => other.level - one.level)[0];
const update = () => {
  const held = topLayer()?.level ?? 0;
  for (const layer of open) layer.element.inert = layer.isLeaving || layer.level < held;
};
const historyIndex = () => window.navigation?.currentEntry?.index;
const focusable = 'input, button, a, [tabindex="0"]';
let lastLeft: HTMLElement | null = null;
let padded = false;
let returning = false;
/** The last step through the history was the member's, and led back: the app also goes through it, to follow its pages. */
let isBackButton = true;

/** For each surface above the screens while it is open, and for the navigators as level 0. */
export function enterLayer(entered: OpenLayer) {
  const layer = entered as OpenLayer & { element: HTMLElement };
  const active = document.activeElement as HTMLElement | null;
  const isWithin = layer.element.contains(active); // a field that takes the focus by itself
  const before = isWithin ? lastLeft : active;
  open.add(layer);
  update();
  if (layer.modal) {
    if (!isWithin) layer.element.querySelector<HTMLElement>(focusable)?.focus({ preventScroll: true });
    // On the app's first page back would leave it, so that page gets a second entry.
    if (historyIndex() === 0) {
      history.pushState(history.state, '');
      padded = true;
    }
  }
  return () => {
    open.delete(layer);
    update();
    // Whoever already types in the next page goes on there.
    const { activeElement } = document;
    const isFree = activeElement === document.body || layer.element.contains(activeElement);
    if (layer.modal && isFree) before?.focus({ preventScroll: true });
  };
}

/** What is held is inert here, which readers know by themselves. */
export const useReaderProps = () => ({});

function closeTop() {
  const top = topLayer(({ modal, closable }) => modal || Boolean(closable));
  top?.close();
  return top !== undefined;
}

function onBack(event: PopStateEvent) {
  if (!isBackButton && !returning) return;
  if (returning || closeTop()) {
    // The browser has already gone back, so it is sent forward again.
    if (!returning) history.forward();
    returning = !returning;
    event.stopImmediatePropagation();
  } else if (padded && historyIndex() === 0) history.back();
}

if (typeof window !== 'undefined') {
  window.navigation?.addEventListener('navigate', ({ navigationType, userInitiated, destination }) => {
    if (navigationType === 'push' && returning) {
      // A page that opens on the way forward ends it, and takes the place of the entry that it led to.
      returning = false;
      if (historyIndex() === 0) padded = false;
    }
    if (navigationType !== 'traverse') return;
    isBackButton = userInitiated && destination.index < (historyIndex() ?? 0);
  });
  window.addEventListener('popstate', onBack, { capture: true }); // before the navigation library
  window.addEventListener('focusin', (event) => {
    lastLeft = event.relatedTarget as HTMLElement | null;
  });
  // Fields keep their keys to themselves, so they are heard on their way in.
  const onKey = (event: KeyboardEvent) => {
    if (event.key === 'Escape' && !event.isComposing && closeTop()) event.preventDefault();
  };
  window.addEventListener('keydown', onKey, { capture: true });
}
