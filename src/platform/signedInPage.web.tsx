import { useRef } from 'react';

import { useFrameMessages } from './frameMessages';
import type { SignedInPageProps } from './signedInPage';

/** A frame can't send a header with its request: the page gets the token as a message, which no other page can read. */
export function SignedInPage({ uri, title, refreshToken, onMessage }: SignedInPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const { origin } = new URL(uri);
  useFrameMessages(frame, origin, onMessage);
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
