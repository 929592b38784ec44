import type { SheetMotion } from './sheetMotion.web';

/** Whether the finger is in something that can still scroll up. */
function isScrolled(target: EventTarget | null, panel: HTMLElement) {
  for (let element = target as Element | null; element && element !== panel; element = element.parentElement)
    if (element.scrollTop > 0) return true;
  return false;
}

/** Lets fingers pull the sheet by any part of it, unless they scroll there, and a mouse by its handle. */
export function dragSheet(panel: HTMLElement, handle: HTMLElement, motion: SheetMotion) {
  const ending = new AbortController();
  const { signal } = ending;
  let drag: { x: number; y: number; from: number; isOn?: boolean };
  // Two of the last places; the speed at the end is that since the older one.
  let [older, newer] = [
    { y: 0, time: 0 },
    { y: 0, time: 0 },
  ];

  const begin = (x: number, y: number, time: number) => {
    drag = { x, y, from: motion.place().offset };
    older = newer = { y, time };
  };
  const follow = (y: number, time: number) => {
    if (newer.time - older.time > 50) older = newer;
    newer = { y, time };
    motion.drag(drag.from, y - drag.y);
  };
  const end = (time: number) => {
    if (drag.isOn) motion.settle((newer.y - older.y) / Math.max(time - older.time, 1));
    drag.isOn = false;
  };

  panel.addEventListener(
    'touchstart',
    (event) => {
      const touch = event.touches[0]!;
      begin(touch.clientX, touch.clientY, event.timeStamp);
    },
    { passive: true, signal },
  );
  panel.addEventListener(
    'touchmove',
    (event) => {
      const touch = event.touches[0]!;
      // The first step decides: afterwards the browser scrolls, and can't be stopped.
      if (drag.isOn === undefined) {
        const [across, down] = [touch.clientX - drag.x, touch.clientY - drag.y];
        const isUpright = Math.abs(down) > Math.abs(across);
        drag.isOn =
          event.touches.length === 1 &&
          isUpright &&
          (motion.place().canRise || (down > 0 && !isScrolled(event.target, panel)));
      }
      if (!drag.isOn) return;
      if (event.cancelable) event.preventDefault();
      follow(touch.clientY, event.timeStamp);
    },
    { passive: false, signal },
  );
  for (const name of ['touchend', 'touchcancel'] as const)
    panel.addEventListener(name, (event) => end(event.timeStamp), { signal });

  handle.addEventListener(
    'pointerdown',
    (event) => {
      if (event.pointerType !== 'mouse' || event.button !== 0) return;
      begin(event.clientX, event.clientY, event.timeStamp);
      const moving = new AbortController();
      const options = { signal: AbortSignal.any([signal, moving.signal]) };
      window.addEventListener(
        'pointermove',
        ({ clientY, timeStamp }) => {
          drag.isOn ||= Math.abs(clientY - drag.y) > 3;
          if (drag.isOn) follow(clientY, timeStamp);
        },
        options,
      );
      window.addEventListener(
        'pointerup',
        ({ timeStamp }) => {
          moving.abort();
          // The click that ends a drag is none.
          if (drag.isOn)
            window.addEventListener('click', (click) => click.stopPropagation(), {
              capture: true,
              once: true,
            });
          end(timeStamp);
        },
        options,
      );
    },
    { signal },
  );
  return () => ending.abort();
}
