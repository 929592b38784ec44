import type {
  CommentRecord,
  ContentRecord,
  ReactionRecord,
  ReactionRequest,
  WireReactionCounts,
} from '../../api/contentTypes';
import { sameMember } from '../../api/memberSession';
import { apiPorts } from '../../api/ports';
import { streamApi } from '../../api/streamApi';
import { EventInternalMessage } from '../../config/notificationTypes';
import { ResponseCode } from '../../config/responseCode';
import { codeOf } from '../../utils/codeOf';
import { own } from '../../utils/own';
import { throttleByKey } from '../../utils/throttleByKey';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { createStore, type Get, resetStore, type Set } from '../createStore';
import { showToastError } from '../modalStore';
import { ofMember } from '../ofMember';
import { forgetIfGone } from './carryOutOn';
import { useCommentsStore } from './commentsStore';
import { getContentDetail } from './contentDetail';
import { dropOwnChange, forgetOwnChanges, keepOwnChanges, keyOf, noteOwnChange } from './ownReactionChanges';
import { contentPorts } from './ports';
import {
  formatOwnerReactionsArrayToObject,
  formatReactionsCountArrayToObject,
  type OwnerReactions,
  type ReactionCounts,
  ReactionRequesting,
} from './reactions';

export interface ReactionEvent {
  event?: string;
  extra?: { reaction?: ReactionRecord };
}

const initialState = {
  reactionsCountByTargetId: {} as Record<string, ReactionCounts>,
  ownerReactionsByTargetId: {} as Record<string, OwnerReactions>,
};

type State = typeof initialState;
interface ReactionsStore extends State {
  actions: ReturnType<typeof reactionsActions>;
  reset: () => void;
}

type Reactable = Pick<ContentRecord | CommentRecord, 'id' | 'reactionsCount' | 'ownerReactions'>;
const throttleTime = 500;
const reactionsActions = (set: Set<State>, get: Get<State>) => {
  /** Changes what is known of one reaction on one target; nothing stands for an entry that goes. */
  const change = (
    { targetId, reactionName }: ReactionRequest | Required<Pick<ReactionRecord, 'targetId' | 'reactionName'>>,
    by: number,
    owned: OwnerReactions[string] | null | undefined,
    label: string,
  ) =>
    set((state) => {
      const counts = { ...state.reactionsCountByTargetId[targetId] };
      const count = Math.max((own(counts, reactionName) ?? 0) + by, 0);
      if (count) counts[reactionName] = count;
      else delete counts[reactionName];
      state.reactionsCountByTargetId[targetId] = counts;
      if (owned === undefined) return;
      const reactions = { ...state.ownerReactionsByTargetId[targetId] };
      if (owned === null) delete reactions[reactionName];
      else reactions[reactionName] = owned;
      state.ownerReactionsByTargetId[targetId] = reactions;
    }, label);

  const ownEntry = ({ targetId, reactionName }: { targetId: string; reactionName: string }) =>
    own(get().ownerReactionsByTargetId[targetId], reactionName);

  const reloadContent = ({ target, targetId }: ReactionRequest) => {
    const contentId =
      target === 'POST' || target === 'ARTICLE'
        ? targetId
        : useCommentsStore.getState().comments[targetId]?.postId;
    if (contentId) void getContentDetail(contentId);
  };

  /** Loads the content anew when it turned out that reacting isn't allowed there. */
  const followRefusal = (failure: unknown, request: ReactionRequest) => {
    forgetIfGone(request.targetId, failure);
    if (codeOf(failure) !== ResponseCode.Post.NO_REACT_PERMISSION) return;
    reloadContent(request);
    contentPorts.hideReactionBar();
  };

  /** The service has it so already: an earlier answer was lost, or another device was faster. */
  const settle = (request: ReactionRequest, owned: ReactionRecord | null, label: string) => {
    noteOwnChange(request);
    change(request, 0, owned, label);
    reloadContent(request); // others may have reacted since, too
  };

  const updateReactions = (
    counts: State['reactionsCountByTargetId'],
    owned: State['ownerReactionsByTargetId'],
  ) => {
    const { reactionsCountByTargetId, ownerReactionsByTargetId } = get();
    set((state) => {
      state.reactionsCountByTargetId = { ...reactionsCountByTargetId, ...counts };
      state.ownerReactionsByTargetId = { ...ownerReactionsByTargetId, ...owned };
    }, 'updateReactions');
  };

  const formatAndUpdateReactions = (records: Reactable | Reactable[]) => {
    try {
      const known = [records].flat().filter((record) => record?.id);
      if (!known.length) return;
      const countsById: State['reactionsCountByTargetId'] = {};
      const ownedById: State['ownerReactionsByTargetId'] = {};
      for (const { id, reactionsCount, ownerReactions } of known) {
        const counts = formatReactionsCountArrayToObject(reactionsCount);
        const owned = formatOwnerReactionsArrayToObject(ownerReactions);
        keepOwnChanges(id, counts, owned, ownEntry);
        countsById[id] = counts;
        ownedById[id] = owned;
      }
      updateReactions(countsById, ownedById);
    } catch {
      // a malformed list changes nothing
    }
  };

  // Profiles may be switched while a press waits for its turn, or for its answer.
  const reactTo = async (request: ReactionRequest, isSame: () => boolean) => {
    if (!isSame()) return;
    if (ownEntry(request) !== undefined) return;
    noteOwnChange(request);
    change(request, 1, ReactionRequesting.React, 'reactTo temporarily update reaction');
    try {
      const { data } = await streamApi.putReaction(request);
      if (!isSame()) return;
      if (!data) throw new Error('incorrect response');
      noteOwnChange(request);
      change(request, 0, data, 'reactTo persist update reaction');
      trackEvent({
        event: TrackingEvent.EMOJI_REACTED,
        properties: { reaction_name: request.reactionName, content_type: request.target },
      });
    } catch (failure) {
      if (!isSame()) return;
      if (codeOf(failure) === ResponseCode.Post.REACTION_EXISTED) {
        const { targetId, reactionName } = request;
        settle(request, { targetId, reactionName }, 'reactTo settled');
        return;
      }
      dropOwnChange(request);
      followRefusal(failure, request);
      // A record that came meanwhile already tells without this reaction.
      if (ownEntry(request) === ReactionRequesting.React) {
        change(request, -1, null, 'reactTo rollback reaction');
      }
      showToastError(failure);
    }
  };

  const unreactFrom = async (request: ReactionRequest, isSame: () => boolean) => {
    if (!isSame()) return;
    const held = ownEntry(request);
    if (typeof held !== 'object') return;
    noteOwnChange(request);
    change(request, -1, ReactionRequesting.Unreact, 'unreactFrom temporarily update reaction');
    try {
      await streamApi.deleteReaction(request);
      if (!isSame()) return;
      noteOwnChange(request);
      change(request, 0, null, 'unreactFrom persist update reaction');
    } catch (failure) {
      if (!isSame()) return;
      if (codeOf(failure) === ResponseCode.Post.REACTION_NOT_FOUND) {
        settle(request, null, 'unreactFrom settled');
        return;
      }
      dropOwnChange(request);
      followRefusal(failure, request);
      if (ownEntry(request) === ReactionRequesting.Unreact) {
        change(request, 1, held, 'unreactFrom rollback reaction');
      }
      showToastError(failure);
    }
  };

  const reactInTurn = throttleByKey(reactTo, throttleTime, keyOf);
  const unreactInTurn = throttleByKey(unreactFrom, throttleTime, keyOf);

  return {
    updateReactions,
    formatAndUpdateReactions,
    formatAndUpdateReactionsByTargetId: (
      id: string,
      reactionsCount?: WireReactionCounts | null,
      ownerReactions?: ReactionRecord[] | null,
    ) => formatAndUpdateReactions({ id, reactionsCount, ownerReactions }),

    /** Other members' reactions, and the member's own from other devices. */
    handleSocketReaction: ({ event, extra }: ReactionEvent) => {
      const reaction = extra?.reaction;
      if (!event || !reaction?.targetId || !reaction.reactionName) return;
      const target = { targetId: reaction.targetId, reactionName: reaction.reactionName };
      const isCreated = event === EventInternalMessage.REACTION_HAS_BEEN_CREATED;
      if (!isCreated && event !== EventInternalMessage.REACTION_HAS_BEEN_REMOVED) return;
      const isOwn = String(reaction.actor?.id) === apiPorts.session()?.userId;
      const held = ownEntry(target);
      // Already shown here, or about to be settled by this device's own request.
      if (isOwn && (typeof held === 'number' || isCreated === (held !== undefined))) return;
      const owned = isOwn ? (isCreated ? reaction : null) : undefined;
      change(target, isCreated ? 1 : -1, owned, 'handleSocketReaction done');
    },

    reactTo: (request: ReactionRequest) => reactInTurn(request, sameMember()),
    unreactFrom: (request: ReactionRequest) => unreactInTurn(request, sameMember()),
  };
};

const reactionsStore = (set: Set<ReactionsStore>, get: Get<ReactionsStore>): ReactionsStore => ({
  ...initialState,
  actions: reactionsActions(set as Set<State>, get),
  reset: () => {
    forgetOwnChanges();
    resetStore(initialState, set);
  },
});

/** The counts and the member's own reactions of every content and comment that was shown. */
export const useReactionsStore = ofMember('reactionsStore', createStore(reactionsStore));
