import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { goHome, rootNavigation } from '../../navigation/navigation';
import { postsSelector } from '../../store/content/postsSelector';
import { usePostsStore } from '../../store/content/postsStore';
import { networkSelector, useNetworkStore } from '../../store/networkStore';

/** Milliseconds in which one sees what became of the post. */
const beforeLeaving = 200;

export const leavePage = () => {
  if (rootNavigation.canGoBack) rootNavigation.goBack();
  else goHome();
};

interface PostDetail {
  postId: string;
  /** Loads the comments around this one. */
  commentId?: string;
  /** The notification that has led here. */
  notiId?: string;
  /** The post and its comments are there for the first time. */
  onLoaded: () => void;
}

/**
 * Loads a post with its first comments, as soon as there is a connection, and leaves the page when the post is gone.
 * What a list has shown of it stands there meanwhile.
 */
export function usePostDetailContent({ postId, commentId, notiId, onLoaded }: PostDetail) {
  const post = usePostsStore(postsSelector.getPost(postId));
  const error = usePostsStore(postsSelector.getErrorContent(postId));
  const isOnline = useNetworkStore(networkSelector.getIsInternetReachable);
  const isFocused = useIsFocused();
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [refreshing, setRefreshing] = useState(false);
  const isAsked = useRef(false);

  const load = async () => {
    let isThere = false;
    await usePostsStore.getState().actions.getPostDetail({
      postId,
      isLoadComment: true,
      commentId,
      callbackLoading: (_, hasSucceeded) => {
        isThere = hasSucceeded;
      },
    });
    return isThere;
  };
  const loadFirst = async () => {
    if (isAsked.current) return;
    isAsked.current = true;
    const isThere = await load();
    // Once it is there, a connection that comes back takes nobody from what they read.
    isAsked.current = isThere;
    setState(isThere ? 'loaded' : 'failed');
    if (isThere) onLoaded();
  };
  const begin = useEffectEvent(loadFirst);
  useEffect(() => {
    if (isOnline) void begin();
  }, [isOnline]);

  const leave = useEffectEvent(() => (post?.deleted && !notiId ? goHome() : leavePage()));
  const isGone = Boolean(post?.deleted || post?.reported);
  useEffect(() => {
    if (!isGone || !isFocused) return;
    const timer = setTimeout(() => leave(), beforeLeaving);
    return () => clearTimeout(timer);
  }, [isGone, isFocused]);

  // The next visit asks anew whether the member may read it.
  useEffect(() => () => usePostsStore.getState().actions.addToErrorContents(postId), [postId]);

  return {
    post,
    isShut: Boolean(error?.isError),
    hasFailed: state === 'failed' || (state === 'loading' && !isOnline),
    refreshing,
    onRefresh: async () => {
      setRefreshing(true);
      await load();
      setRefreshing(false);
    },
    onRetry: () => {
      setState('loading');
      void loadFirst();
    },
  };
}
