import { useEffect, useEffectEvent, useRef } from 'react';

import type { SignedInPageProps } from './signedInPage';

/** A frame can't send a header with its request: the page gets the token as a message, which no other page can read. */
export function SignedInPage({ uri, title, refreshToken, onMessage }: SignedInPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const { origin } = new URL(uri);
  const hear = useEffectEvent((event: MessageEvent) => {
    const isOwn = event.source === frame.current?.contentWindow && event.origin === origin;
    if (isOwn && typeof event.data === 'string') onMessage(event.data);
  });
  useEffect(() => {
    const listen = (event: MessageEvent) => hear(event);
    addEventListener('message', listen);
    return () => removeEventListener('message', listen);
  }, []);
  return (
    <iframe
      ref={frame}
      title={title}
      src={uri}
      onLoad={() => refreshToken && frame.current?.contentWindow?.postMessage({ refreshToken }, origin)}
      sandbox="allow-scripts allow-same-origin"
      style={{ border: 0, flex: 1, width: '100%', minHeight: 0 }}
    />
  );
}
