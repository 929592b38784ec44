import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState, useSyncExternalStore } from 'react';

import type { ContentRecord } from '../../api/contentTypes';
import { sameMember } from '../../api/memberSession';
import { withUploads } from '../../store/content/compose/attachments';
import { sameOpening, useCreatePostStore } from '../../store/content/compose/createPostStore';
import { useLinkPreviewStore } from '../../store/content/compose/linkPreviewStore';
import { initDataStore, splitAudience } from '../../store/content/compose/postInHand';
import { ownMentions, useMentionInputStore } from '../../store/content/mentionInputStore';
import { usePostsStore } from '../../store/content/postsStore';
import type { Set } from '../../store/createStore';
import { useUploaderStore } from '../../store/uploaderStore';
import { draftSaver } from './draftSaver';
import { announceDraft } from './leavePost';

const noPost = {} as ContentRecord;
const composer = () => useCreatePostStore.getState();

const storesOfPost = [useCreatePostStore, useLinkPreviewStore, usePostsStore, useUploaderStore];
function onChange(listener: () => void) {
  const ends = storesOfPost.map((store) => store.subscribe(listener));
  return () => {
    for (const end of ends) end();
  };
}

/** Follows what a function says of the post in hand. It has to be a plain value: most keys change none. */
export const useComposed = <Value extends string | number | boolean | undefined>(read: () => Value) =>
  useSyncExternalStore(onChange, read);

/** Lets go of the post in hand, and of all that was there for it. */
function resetComposer(forgetMentions: () => void) {
  draftSaver.end();
  useCreatePostStore.getState().reset();
  forgetMentions();
  useLinkPreviewStore.getState().reset();
}

/** Puts into the post what has been uploaded. */
function takeUploads() {
  const media = withUploads(composer().createPost);
  if (media) composer().actions.updateCreatePost(media);
}

/** Remembers the post in hand, from which one may come to another one. */
function layAside() {
  const isSameMember = sameMember();
  const isSame = sameOpening();
  const keep = <State extends object>(store: { getState: () => State; setState: Set<State> }) => {
    const state = store.getState();
    return () => store.setState((draft) => void Object.assign(draft, state));
  };
  const kept = [keep(useCreatePostStore), keep(useMentionInputStore), keep(useLinkPreviewStore)];
  return {
    isInHand: isSame,
    /** Tells whether that was needed. */
    takeUp: () => {
      if (isSame() || !isSameMember()) return false;
      for (const putBack of kept) putBack();
      // An answer that came meanwhile was dropped.
      composer().actions.setLoadingCreatePost(false);
      composer().actions.updateSchedule({ isSubmiting: false }, 'takeUp');
      takeUploads();
      return true;
    },
  };
}

interface Opened {
  postId?: string;
  /** Writes a new post as this group. */
  createAsGroupId?: string;
}

/**
 * Opens a post in the composer, or a new one: loads it, fills the composer once, and keeps a draft saved from then on. A
 * new post is a draft of the service at once; one can write before it is there.
 */
export function useCreatePost({ postId, createAsGroupId }: Opened) {
  const id = useCreatePostStore((state) => state.createPost.id);
  const isInitDone = useCreatePostStore((state) => state.createPost.isInitDone);
  const isLoaded = useCreatePostStore((state) => state.isLoadPostDetailDone);
  const post = usePostsStore((state) => (id && state.posts[id]) || noPost);

  const navigation = useNavigation();
  /** The post of this composer: another one may be in hand meanwhile. */
  const own = useRef<ReturnType<typeof layAside>>(undefined);
  const open = useEffectEvent(() => {
    const { actions } = composer();
    // Pages out of view are laid out anew now and then.
    if (own.current && !navigation.isFocused()) return;
    if (!own.current) actions.openPost(postId);
    else if (!own.current.takeUp()) return;
    own.current = layAside();
    if (composer().createPost.id) return;
    if (createAsGroupId) return void actions.createNewPost({ content: '' }, createAsGroupId);
    const audience = splitAudience(composer().createPost.chosenAudiences);
    void actions.createNewPost({ audience, content: '' });
  });
  const [isNew] = useState(!postId);
  const [forgetMentions] = useState(ownMentions);
  const { key } = useRoute();
  const isStillThere = () => navigation.getState()?.routes.some((route) => route.key === key);
  const close = useEffectEvent(() => {
    // A screen that another one covers for a while is laid out anew afterwards.
    if (isStillThere()) return;
    void announceDraft(isNew);
    resetComposer(forgetMentions);
  });
  useLayoutEffect(() => {
    open();
    return () => close();
  }, []);
  useEffect(() => {
    const ends = [
      navigation.addListener('focus', () => open()),
      navigation.addListener('blur', () => {
        own.current = layAside();
      }),
    ];
    return () => {
      for (const end of ends) end();
    };
  }, [navigation]);

  useEffect(() => useUploaderStore.subscribe(takeUploads), []);
  useEffect(() => {
    if (id && !isLoaded && own.current?.isInHand()) void composer().actions.getPostDetail(id);
  }, [id, isLoaded]);
  useEffect(() => {
    if (post.id && isLoaded && !isInitDone && own.current?.isInHand()) initDataStore(post);
  }, [post, isLoaded, isInitDone]);
  useEffect(() => {
    if (id && isInitDone && post.status === 'DRAFT' && own.current?.isInHand()) draftSaver.start(id);
  }, [id, isInitDone, post.status]);
  const isGone = isInitDone && post.status === 'DRAFT' && Boolean(post.deleted);
  const isInFront = useIsFocused();
  useEffect(() => {
    if (isGone && isInFront && own.current?.isInHand()) void composer().actions.beginAgain();
  }, [isGone, isInFront]);
  const remember = useEffectEvent(() => {
    // Whoever loads the page again goes on with the same draft.
    const inHand = composer().createPost.id;
    if (inHand && inHand !== postId && own.current?.isInHand()) {
      navigation.setParams({ postId: undefined, draftPostId: inHand } as never);
    }
  });
  useEffect(() => remember(), [id]);

  return { id, isNew, isInitDone, status: post.status };
}
