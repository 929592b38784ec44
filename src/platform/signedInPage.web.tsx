import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { useFrameMessages } from './frameMessages';
import type { SignedInPageProps } from './signedInPage';

/** A frame can't send a header with its request: the page gets the token as a message, which no other page can read. */
export function SignedInPage({ uri, title, refreshToken, onMessage }: SignedInPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [isLoaded, setLoaded] = useState(false);
  const { origin } = new URL(uri);
  useFrameMessages(frame, origin, onMessage);
  const greet = () => {
    setLoaded(true);
    if (refreshToken) frame.current?.contentWindow?.postMessage({ refreshToken }, origin);
  };
  return (
    <>
      <iframe
        ref={frame}
        title={title}
        src={uri}
        onLoad={greet}
        sandbox="allow-scripts allow-same-origin"
        style={{ border: 0, flex: 1, width: '100%', minHeight: 0 }}
      />
      {!isLoaded && <ActivityIndicator color="#BABEC9" style={StyleSheet.absoluteFill} />}
    </>
  );
}
