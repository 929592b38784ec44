import { useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { useFrameMessages } from './frameMessages';
import type { RenderFailed, TalkingPageProps } from './talkingPage';

interface WebViewProps {
  source: { uri?: string; html?: string };
  title?: string;
  style?: object;
  onLoadEnd?: () => void;
  renderFailed: RenderFailed;
}

/** Players need their own origin. A page of this one would leave the sandbox with it. */
const isElsewhere = ({ uri }: WebViewProps['source']) =>
  uri !== undefined && new URL(uri, location.href).origin !== location.origin;

/** Shows a page or a text of its own, without the right to touch the app around it. */
export const WebView = ({ source, title, style, onLoadEnd }: WebViewProps) => (
  <iframe
    title={title}
    src={source.uri}
    srcDoc={source.html}
    onLoad={onLoadEnd}
    sandbox={`allow-scripts allow-forms allow-popups allow-presentation ${isElsewhere(source) ? 'allow-same-origin' : ''}`}
    allow="fullscreen; autoplay; encrypted-media"
    style={{ border: 0, width: '100%', height: '100%', ...StyleSheet.flatten(style) }}
  />
);

/** A page of the platform that the app talks with. It stays where it is, and no other page is listened to. */
export function TalkingPage({ ref, uri, title, onMessage }: TalkingPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const { origin } = new URL(uri);
  useImperativeHandle(ref, () => ({
    send: (message) => frame.current?.contentWindow?.postMessage(message, origin),
    blur: () => frame.current?.blur(),
  }));
  useFrameMessages(frame, origin, onMessage);
  return (
    <iframe
      ref={frame}
      title={title}
      src={uri}
      sandbox="allow-scripts allow-same-origin"
      style={{ border: 0, flex: 1, width: '100%', minHeight: 0 }}
    />
  );
}
