import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { goHome, rootNavigation } from '../../navigation/navigation';
import { useArticlesStore } from '../../store/content/articlesStore';
import { postsSelector } from '../../store/content/postsSelector';
import { usePostsStore } from '../../store/content/postsStore';
import { networkSelector, useNetworkStore } from '../../store/networkStore';
import { afterPaint } from '../../utils/afterPaint';

/** Milliseconds in which one sees what became of the content. */
const beforeLeaving = 200;

export const leavePage = () => {
  if (rootNavigation.canGoBack) rootNavigation.goBack();
  else goHome();
};

export interface ContentDetail {
  id: string;
  type: 'POST' | 'ARTICLE';
  /** Loads the comments around this one. */
  commentId?: string;
  /** The notification that has led here. */
  notiId?: string;
}

/** Resolves with whether the content and a page of its comments have come. */
async function load({ id, type }: ContentDetail, commentId?: string) {
  let isThere = false;
  const note = (hasSucceeded: boolean) => {
    isThere = hasSucceeded;
  };
  if (type === 'ARTICLE') {
    const { getArticleDetail } = useArticlesStore.getState().actions;
    await getArticleDetail({ articleId: id, isLoadComment: true, commentId, onLoadDone: note });
  } else {
    await usePostsStore.getState().actions.getPostDetail({
      postId: id,
      isLoadComment: true,
      commentId,
      callbackLoading: (_, hasSucceeded) => note(hasSucceeded),
    });
  }
  return isThere;
}

/**
 * Loads a content with its first comments, as soon as there is a connection, and leaves the page when it is gone.
 * What a list has shown of it stands there meanwhile. `onLoaded`: content and comments are there for the first time.
 */
export function useContentDetail(detail: ContentDetail, onLoaded: () => void) {
  const { id, commentId, notiId } = detail;
  const content = usePostsStore(postsSelector.getPost(id));
  const error = usePostsStore(postsSelector.getErrorContent(id));
  const isOnline = useNetworkStore(networkSelector.getIsInternetReachable);
  const isFocused = useIsFocused();
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [refreshing, setRefreshing] = useState(false);
  const isAsked = useRef(false);

  const loadFirst = async () => {
    if (isAsked.current) return;
    isAsked.current = true;
    const isThere = await load(detail, commentId);
    // Once it is there, a connection that comes back takes nobody from what they read.
    isAsked.current = isThere;
    setState(isThere ? 'loaded' : 'failed');
    if (isThere) onLoaded();
  };
  const begin = useEffectEvent(loadFirst);
  useEffect(() => {
    isAsked.current = false; // a notification may lead to another comment of the content that is open
  }, [commentId, notiId]);
  useEffect(() => (isOnline ? afterPaint(() => void begin()) : undefined), [isOnline, commentId, notiId]);

  const leave = useEffectEvent(() => (content?.deleted && !notiId ? goHome() : leavePage()));
  const isGone = Boolean(content?.deleted || content?.reported);
  useEffect(() => {
    if (!isGone || !isFocused) return;
    const timer = setTimeout(() => leave(), beforeLeaving);
    return () => clearTimeout(timer);
  }, [isGone, isFocused]);

  // The next visit asks anew whether the member may read it.
  useEffect(() => () => usePostsStore.getState().actions.addToErrorContents(id), [id]);

  return {
    content,
    isShut: Boolean(error?.isError),
    hasFailed: state === 'failed' || (state === 'loading' && !isOnline),
    refreshing,
    onRefresh: async () => {
      setRefreshing(true);
      await load(detail);
      setRefreshing(false);
    },
    onRetry: () => {
      setState('loading');
      void loadFirst();
    },
  };
}
