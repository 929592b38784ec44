/**
 * For what a long press opens below the finger. Browsers follow a touch with a click on what lies there by then,
 * and so would close it again at once.
 */
export function spareOpened() {
  const listening = new AbortController();
  const options = { capture: true, signal: listening.signal };
  const endTouch = (event: TouchEvent) => {
    event.preventDefault(); // no click follows
    listening.abort();
  };
  document.addEventListener('touchend', endTouch, { ...options, passive: false });
  // It was a mouse, or the touch was taken away.
  for (const name of ['touchstart', 'touchcancel', 'mouseup'] as const) {
    document.addEventListener(name, () => listening.abort(), options);
  }
}
