import { useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { APP_ENV, getEnv } from '../config/env';
import { openUrl } from './openUrl';
import type { RenderFailed } from './talkingPage';
import { isFrame, WebView } from './webView';

export interface SignedInPageProps {
  uri: string;
  title: string;
  /** With this the page knows who has come. It goes to this page alone. */
  refreshToken?: string;
  /** Gets the page's texts. */
  onMessage: (text: string) => void;
  renderFailed: RenderFailed;
}

const originOf = (url: string) => /^https?:\/\/[^/?#]+/i.exec(url)?.[0].toLowerCase();
const handedOn = /^(?:https?|mailto|tel):/i;

/**
 * A page of the platform for the member who is signed in. What leads elsewhere opens outside: a redirect, too, is
 * stopped before the token could go with it.
 */
export function SignedInPage({ uri, title, refreshToken, onMessage, renderFailed }: SignedInPageProps) {
  const isOwn = ({ url }: { url: string }) => originOf(url) === originOf(uri);
  // Another source would load the page anew, in the middle of whatever the member does there.
  const sourceNow = () => ({ uri, headers: refreshToken ? { refreshToken } : undefined });
  const [source, setSource] = useState(sourceNow);
  const openOutside = (url: string) => {
    if (handedOn.test(url)) void openUrl(url);
  };
  return (
    <WebView
      source={source}
      title={title}
      originWhitelist={['*']} // others would be handed to the system without the check
      onShouldStartLoadWithRequest={(request) => {
        if (isFrame(request) || isOwn(request) || request.url === 'about:blank') return true;
        openOutside(request.url);
        return false;
      }}
      onOpenWindow={({ nativeEvent }) => openOutside(nativeEvent.targetUrl)}
      onMessage={({ nativeEvent }) => {
        if (isOwn(nativeEvent)) onMessage(nativeEvent.data);
      }}
      renderFailed={(retry) =>
        renderFailed(() => {
          setSource(sourceNow);
          retry();
        })
      }
      cacheEnabled={false}
      webviewDebuggingEnabled={getEnv('APP_ENV') !== APP_ENV.PRODUCTION}
      startInLoadingState
      renderLoading={() => <ActivityIndicator color="#BABEC9" style={StyleSheet.absoluteFill} />}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      style={{ flex: 1 }}
    />
  );
}
