import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { askToDiscardChanges, useLeaveQuestion } from '../../../components/alerts/useLeaveQuestion';
import { ownMentions } from '../../../store/content/mentionInputStore';
import { usePostsStore } from '../../../store/content/postsStore';
import { articleSaver } from './articleSaver';
import { useCreateArticleStore } from './createArticleStore';
import { beginAgain } from './saveArticle';

const held = () => useCreateArticleStore.getState();

/** The composer and the pages of its fields lie on top of each other and share what is in hand. */
let open = 0;
let forgetMentions: () => void;

/** Takes an article in hand for as long as one of its pages is open; without an id, a new one. */
export function useCreateArticle(articleId?: string) {
  const begin = useEffectEvent(() => {
    if (!articleId) void held().actions.createArticle();
    else if (held().id !== articleId) void held().actions.openArticle(articleId);
  });
  useEffect(() => {
    if (!open) forgetMentions = ownMentions();
    open++;
    begin();
    return () => {
      open--;
      if (open) return;
      articleSaver.end();
      held().reset();
      forgetMentions();
    };
  }, []);
  const id = useCreateArticleStore((state) => state.id);
  const isLoaded = useCreateArticleStore((state) => state.isLoaded);
  useEffect(() => {
    if (isLoaded) articleSaver.start(id);
  }, [id, isLoaded]);
  const isGone = usePostsStore(({ posts }) => posts[id]?.status === 'DRAFT' && Boolean(posts[id].deleted));
  const isInFront = useIsFocused();
  useEffect(() => {
    if (isLoaded && isGone && isInFront) void beginAgain();
  }, [isLoaded, isGone, isInFront]);
  const navigation = useNavigation();
  // Whoever loads the page again goes on with the same draft.
  const remember = useEffectEvent(() => {
    const inHand = held();
    if (inHand.isLoaded && inHand.id !== articleId) navigation.setParams({ articleId: inHand.id } as never);
  });
  useEffect(() => remember(), [id, isLoaded]);
  return { id, isLoaded };
}

/** Asks before changes are left behind. Returns what closes the page once they are saved. */
export const useArticleQuestion = (hasChanges: boolean) =>
  useLeaveQuestion(hasChanges, (leave) => {
    const before = held().saved; // the body may be saved while its author is asked
    askToDiscardChanges(() => {
      articleSaver.discard(before);
      leave();
    });
  });
