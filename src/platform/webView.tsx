import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Platform } from 'react-native';
import { WebView as Page, type WebViewProps } from 'react-native-webview';

import type { RenderFailed, TalkingPageProps } from './talkingPage';

/** iOS also asks about the frames inside a page. Android doesn't, and leaves this out. */
export const isFrame = ({ isTopFrame }: { isTopFrame?: boolean }) => isTopFrame === false;

interface PageProps extends WebViewProps {
  ref?: Ref<Page<object>>;
  title?: string;
  renderFailed: RenderFailed;
}

/** A page that may lie anywhere. None gets the camera or the microphone: on Android, our patch of the view refuses. */
export function WebView({ title, renderFailed, ...props }: PageProps) {
  const [attempt, setAttempt] = useState(0);
  return (
    <Page<object>
      {...props}
      key={attempt}
      accessibilityLabel={title}
      mediaCapturePermissionGrantType="deny"
      renderError={() => renderFailed(() => setAttempt((count) => count + 1))}
    />
  );
}

/** Phones would show the page's own bars and let it be zoomed. */
const viewport = `
  const meta = document.createElement('meta');
  meta.name = 'viewport';
  meta.content = 'width=device-width, initial-scale=1, maximum-scale=0.99, user-scalable=0';
  document.head.append(meta);
  true;`;
const desktop = 'Mozilla/5.0 (X11; U; Linux i686; en-US; rv:1.9.0.4) Gecko/20100101 Firefox/4.0';

const originOf = (url: string) => /^https?:\/\/[^/?#]+/i.exec(url)?.[0].toLowerCase();

/** A page of the platform that the app talks with. It stays where it is, and no other page is listened to. */
export function TalkingPage({ ref, uri, title, onMessage, renderFailed, onFailed }: TalkingPageProps) {
  const view = useRef<Page<object>>(null);
  // Short of memory, a phone ends the page behind the app and leaves a blank view.
  const [ended, setEnded] = useState(0);
  const beginAnew = () => setEnded((count) => count + 1);
  const origin = originOf(uri);
  const isOwn = ({ url }: { url: string }) => originOf(url) === origin;
  useImperativeHandle(ref, () => ({
    send: (message) => {
      // The text is read as data: nothing in it can become code.
      const data = `JSON.parse(${JSON.stringify(JSON.stringify(message))})`;
      view.current?.injectJavaScript(
        `document.dispatchEvent(new MessageEvent('message', { data: ${data} })); true;`,
      );
    },
    blur: () => view.current?.injectJavaScript('document.activeElement?.blur(); true;'),
  }));
  return (
    <WebView
      key={ended}
      ref={view}
      source={{ uri }}
      title={title}
      originWhitelist={['*']} // others would be handed to the system instead of the check
      onShouldStartLoadWithRequest={(request) => isFrame(request) || isOwn(request)}
      onOpenWindow={() => {}} // else iOS would open it in place of the page
      onMessage={({ nativeEvent }) => {
        if (isOwn(nativeEvent)) onMessage(nativeEvent.data);
      }}
      renderFailed={renderFailed}
      onError={onFailed}
      onRenderProcessGone={beginAnew}
      onContentProcessDidTerminate={beginAnew}
      injectedJavaScript={viewport}
      userAgent={Platform.OS === 'android' ? desktop : undefined}
      startInLoadingState
      scrollEnabled={false}
      nestedScrollEnabled={false}
      overScrollMode="never"
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      automaticallyAdjustContentInsets={false}
      scalesPageToFit
      saveFormDataDisabled
      allowsFullscreenVideo
      mediaPlaybackRequiresUserAction={false}
      hideKeyboardAccessoryView
      keyboardDisplayRequiresUserAction={false}
      androidLayerType="hardware"
      style={{ flex: 1, backgroundColor: 'white', opacity: 0.99, overflow: 'hidden' }}
    />
  );
}
