import { type RefObject, useEffect, useEffectEvent } from 'react';

/** Hears what the page in a frame says, as long as it is still the page of this origin. */
export function useFrameMessages(
  frame: RefObject<HTMLIFrameElement | null>,
  origin: string,
  onMessage: (text: string) => void,
) {
  const hear = useEffectEvent((event: MessageEvent) => {
    const isOwn = event.source === frame.current?.contentWindow && event.origin === origin;
    if (isOwn && typeof event.data === 'string') onMessage(event.data);
  });
  useEffect(() => {
    const listen = (event: MessageEvent) => hear(event);
    addEventListener('message', listen);
    return () => removeEventListener('message', listen);
  }, []);
}
