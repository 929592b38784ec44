import { StyleSheet } from 'react-native';

interface WebViewProps {
  source: { uri?: string; html?: string };
  title?: string;
  style?: object;
  onLoadEnd?: () => void;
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
