import { type Ref, useImperativeHandle, useRef, useState } from 'react';

import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { tw } from '../../../baseComponents/v4.5/tw';
import { pageFailed } from '../../../components/browser/pageFailed';
import { AfterFirstFrame } from '../../../components/frame/AfterFirstFrame';
import { getEnv } from '../../../config/env';
import { ToastType } from '../../../config/toastType';
import type { PageHandle } from '../../../platform/talkingPage';
import { TalkingPage } from '../../../platform/webView';
import { showToast } from '../../../store/modalStore';
import { parseSafe } from '../../../utils/parseSafe';
import { useToolNames } from './toolNames';

export interface EditorMessage {
  type: string;
  payload?: unknown;
}

const editorPage = () =>
  getEnv('ARTICLE_EDITOR_URL') ?? `https://${getEnv('SELF_DOMAIN')}/article/webview/v1`;

interface ArticleWebviewProps {
  ref?: Ref<PageHandle>;
  /** The first message to the page, asked for anew whenever it has loaded. */
  initScript: () => EditorMessage;
  onInitializeEnd?: () => void;
  onScroll?: (payload: unknown) => void;
  /** Gets what the page tells beyond that. */
  onMessage?: (message: EditorMessage) => void;
}

/** The platform's page in which the body of an article is written. */
export function ArticleWebview({
  ref,
  initScript,
  onInitializeEnd,
  onScroll,
  onMessage,
}: ArticleWebviewProps) {
  const nameOf = useToolNames();
  const page = useRef<PageHandle>(null);
  const [isWaiting, setWaiting] = useState(true);
  useImperativeHandle(ref, () => ({
    send: (message) => page.current?.send(message),
    blur: () => page.current?.blur(),
  }));
  const hear = (text: string) => {
    const message = parseSafe<EditorMessage>(text);
    if (typeof message?.type !== 'string') return;
    if (message.type === 'onLoadEnd') page.current?.send(initScript());
    else if (message.type === 'onInitializeEnd') {
      setWaiting(false);
      onInitializeEnd?.();
    } else if (message.type === 'onScroll') onScroll?.(message.payload);
    else if (message.type === 'onImageError') {
      showToast({ content: 'article:paste_image_error', type: ToastType.ERROR });
    } else onMessage?.(message);
  };
  return (
    <>
      <AfterFirstFrame>
        <TalkingPage
          ref={page}
          uri={editorPage()}
          title={nameOf('editor')}
          onMessage={hear}
          onFailed={() => setWaiting(false)}
          renderFailed={(retry) =>
            pageFailed(() => {
              setWaiting(true);
              retry();
            })
          }
        />
      </AfterFirstFrame>
      {isWaiting && <LoadingIndicator style={tw('absolute inset-0 items-center p-large')} />}
    </>
  );
}
