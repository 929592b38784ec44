import { StyleSheet } from 'react-native';

interface WebViewProps {
  source: { uri?: string; html?: string };
  title?: string;
  style?: object;
  onLoadEnd?: () => void;
}

/** Shows a page or a text of its own, without the right to touch the app around it. */
export const WebView = ({ source, title, style, onLoadEnd }: WebViewProps) => (
  <iframe
    title={title}
    src={source.uri}
    srcDoc={source.html}
    onLoad={onLoadEnd}
    sandbox="allow-scripts allow-forms allow-popups allow-presentation"
    allow="fullscreen"
    style={{ border: 0, width: '100%', height: '100%', ...StyleSheet.flatten(style) }}
  />
);
