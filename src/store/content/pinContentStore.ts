import type { AudiencePermit } from '../../api/contentTypes';
import type { GroupId } from '../../api/groupTypes';
import { streamApi } from '../../api/streamApi';
import { ResponseCode } from '../../config/responseCode';
import { codeOf } from '../../utils/codeOf';
import { own } from '../../utils/own';
import { carryOut } from '../carryOut';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { showToastError } from '../modalStore';
import { ofMember } from '../ofMember';
import { openings } from '../openings';
import { carryOutOn, tellIfGone } from './carryOutOn';
import { usePostsStore } from './postsStore';

export interface GroupPinList {
  isLoading: boolean;
  /** Content ids in their order. */
  data: string[];
}

/** A group in which the member may pin a content. Its `isPinned` follows the choice. */
interface PinAudience {
  group: AudiencePermit;
  /** Why the choice was refused there. */
  error: string;
}

export const noPins: GroupPinList = { isLoading: false, data: [] };
const noChoice = {
  pinAudiences: [] as PinAudience[],
  /** As they were before any change. */
  prevAudiences: [] as AudiencePermit[],
  isLoadingPinnableAudiences: false,
  /** Nobody has answered yet. */
  canLoadMorePinnableAudiences: true,
  hasFailed: false,
};
const initialState = {
  groupPinContent: {} as Record<GroupId, GroupPinList>,
  ...noChoice,
  /** A choice or an order is on its way. */
  isLoading: false,
};

interface PinChange {
  postId: string;
  pinGroupIds?: string[];
  unpinGroupIds?: string[];
  /** Told in place of what the service says. */
  text?: string;
}

type State = typeof initialState;
interface PinContentStore extends State {
  actions: {
    getPinContentsGroup: (groupId: GroupId) => Promise<void>;
    getPinnableAudiences: (contentId: string) => Promise<void>;
    togglePinAudience: (groupId: string) => void;
    /** All but those in which an administrator has hidden the content. */
    pinOrUnpinAllPinAudience: (isPinned: boolean) => void;
    resetPinAudiences: () => void;
    /** Resolves with whether it was saved. Groups that refuse are marked in an open choice. */
    updatePinContent: (change: PinChange) => Promise<boolean>;
    reorderPinContentGroup: (contentIds: string[], groupId: GroupId) => Promise<boolean>;
  };
  reset: () => void;
}

const { CONTENT_NO_PIN_PERMISSION, CONTENT_AUDIENCE_NO_BELONG } = ResponseCode.Post;
const refusals: unknown[] = [CONTENT_NO_PIN_PERMISSION, CONTENT_AUDIENCE_NO_BELONG];

const usePinContentStore = (set: Set<PinContentStore>, get: Get<PinContentStore>): PinContentStore => {
  const put = putInto(set);
  const { send } = latestRequest();
  const choice = latestRequest();
  const page = openings();
  const write = (groupId: GroupId, changes: Partial<GroupPinList>, step: string) =>
    set((state) => {
      state.groupPinContent[groupId] = { ...(own(get().groupPinContent, groupId) ?? noPins), ...changes };
    }, `getPinContentsGroup${step}`);

  const choose = (
    isMeant: (group: AudiencePermit) => boolean,
    isPinned: (group: AudiencePermit) => boolean,
  ) =>
    put(
      {
        pinAudiences: get().pinAudiences.map((one) =>
          isMeant(one.group) ? { group: { ...one.group, isPinned: isPinned(one.group) }, error: '' } : one,
        ),
      },
      'togglePinAudience',
    );

  /** Only lists that are known change: the others are loaded with their pages. */
  function updateGroupPinContent({ postId, pinGroupIds = [], unpinGroupIds = [] }: PinChange) {
    for (const id of [...pinGroupIds, ...unpinGroupIds]) {
      const known = own(get().groupPinContent, id);
      if (!known) continue;
      const others = known.data.filter((held) => held !== postId);
      const isThere = others.length < known.data.length;
      const pinned = isThere ? known.data : [...known.data, postId];
      write(id, { data: pinGroupIds.includes(id) ? pinned : others }, ' changed');
    }
  }

  /** Tells whether the open choice shows any of them. */
  function markRefused(failure: unknown) {
    const { meta } = failure as { meta?: { message?: string; errors?: { groupsDenied?: string[] } } };
    const denied = meta?.errors?.groupsDenied ?? [];
    const { pinAudiences } = get();
    const isRefused = ({ group }: PinAudience) => denied.includes(group.id);
    if (!meta?.message || !pinAudiences.some(isRefused)) return false;
    const { message: error } = meta;
    put(
      { pinAudiences: pinAudiences.map((one) => (isRefused(one) ? { ...one, error } : one)) },
      'updatePinAudiences',
    );
    return true;
  }

  async function getPinContentsGroup(groupId: GroupId) {
    // Where nothing was pinned the last time, nothing takes up room while that is asked again.
    write(groupId, { isLoading: own(get().groupPinContent, groupId)?.isLoading ?? true }, '');
    await send({
      key: groupId,
      ask: () => streamApi.getPinContentsGroup(groupId),
      take: ({ data }) => {
        const contents = data ?? [];
        usePostsStore.getState().actions.addToPosts({ data: contents });
        write(groupId, { isLoading: false, data: contents.map(({ id }) => id) }, ' success');
      },
      fail: (failure) => {
        write(groupId, { isLoading: false }, ' fail');
        showToastError(failure);
      },
    });
  }

  return {
    ...initialState,
    actions: {
      getPinContentsGroup,
      getPinnableAudiences: async (contentId) => {
        put({ isLoadingPinnableAudiences: true, hasFailed: false }, 'getPinnableAudiences');
        await choice.send({
          ask: () => streamApi.getAudiencesPermit(contentId),
          take: ({ data }) => {
            const groups = data?.groups?.filter(({ canPin }) => canPin) ?? [];
            const pinAudiences = groups.map((group) => ({ group, error: '' }));
            const ended = { isLoadingPinnableAudiences: false, canLoadMorePinnableAudiences: false };
            put({ pinAudiences, prevAudiences: groups, ...ended }, 'getPinnableAudiences success');
          },
          fail: (failure) => {
            put({ isLoadingPinnableAudiences: false, hasFailed: true }, 'getPinnableAudiences failed');
            tellIfGone(contentId, failure);
          },
        });
      },
      togglePinAudience: (groupId) =>
        choose(
          ({ id }) => id === groupId,
          ({ isPinned }) => !isPinned,
        ),
      pinOrUnpinAllPinAudience: (isPinned) =>
        choose(
          ({ isHidden }) => !isHidden,
          () => isPinned,
        ),
      resetPinAudiences: () => {
        choice.drop();
        page.close();
        put(noChoice, 'resetPinAudiences');
      },
      updatePinContent: async (change) => {
        const { postId, pinGroupIds = [], unpinGroupIds = [] } = change;
        const isOpen = page.current();
        put({ isLoading: true }, 'updatePinContent');
        const isSaved = await carryOutOn(postId, {
          ask: () => streamApi.updatePinContent(postId, pinGroupIds, unpinGroupIds),
          take: () => updateGroupPinContent(change),
          text: change.text,
          fail: (failure) => refusals.includes(codeOf(failure)) && isOpen() && markRefused(failure),
        });
        put({ isLoading: false }, 'updatePinContent done');
        return isSaved;
      },
      reorderPinContentGroup: async (contentIds, groupId) => {
        put({ isLoading: true }, 'reorderPinContentGroup');
        const isSaved = await carryOut({
          ask: () => streamApi.reorderPinContentGroup(contentIds, groupId),
          take: () => write(groupId, { data: contentIds }, ' reordered'),
          reload: () => void getPinContentsGroup(groupId),
        });
        put({ isLoading: false }, 'reorderPinContentGroup done');
        return isSaved;
      },
    },
    reset: () => resetStore(initialState, set),
  };
};

/** What administrators have pinned on top of each group's timeline, and the choice of where to pin a content. */
export const usePinContent = ofMember('usePinContent', createStore(usePinContentStore));
