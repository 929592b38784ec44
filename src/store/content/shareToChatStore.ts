import type { AudiencePermit } from '../../api/contentTypes';
import { streamApi } from '../../api/streamApi';
import { ResponseCode } from '../../config/responseCode';
import { codeOf } from '../../utils/codeOf';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { useModalStore } from '../modalStore';
import { ofMember } from '../ofMember';
import { openings } from '../openings';
import { showFailure } from '../showFailure';
import { carryOutOn, forgetIfGone } from './carryOutOn';

export interface ShareGroup extends AudiencePermit {
  isChecked?: boolean;
  /** Why the content can't go to this group's chat. */
  error?: string;
}

const initialState = {
  groupsCanShare: [] as ShareGroup[],
  isLoading: false,
  isSending: false,
};

interface Refusal {
  meta?: { message?: string; errors?: { groupNotAllowSend?: (string | { id: string })[] } };
}

type State = typeof initialState;
interface ShareToChatStore extends State {
  actions: {
    getGroupsPermitShareContentToQAVChat: (contentId: string) => Promise<void>;
    /** -1 stands for all groups. One in which the content is hidden can't be chosen. */
    checkOrUncheckGroup: (groupId: string | -1, isChecked: boolean) => void;
    /** Resolves with false when some groups have refused: another choice may do. */
    shareContentToQAVChat: (share: { contentId: string; groupIds: string[] }) => Promise<boolean>;
  };
  reset: () => void;
}

const shareToChatStore = (set: Set<ShareToChatStore>, get: Get<ShareToChatStore>): ShareToChatStore => {
  const put = putInto(set);
  const requests = latestRequest();
  const sheet = openings();
  const change = (isMeant: (group: ShareGroup) => boolean, changes: Partial<ShareGroup>, label: string) =>
    put(
      {
        groupsCanShare: get().groupsCanShare.map((group) =>
          isMeant(group) ? { ...group, ...changes } : group,
        ),
      },
      label,
    );
  /** Tells whether the sheet shows why by now. */
  const markRefused = ({ meta: { message = '', errors } = {} }: Refusal) => {
    const ids = errors?.groupNotAllowSend?.map((one) => (typeof one === 'string' ? one : one.id)) ?? [];
    change(({ id }) => ids.includes(id), { error: message }, 'setError');
    return message !== '' && get().groupsCanShare.some(({ id }) => ids.includes(id));
  };
  return {
    ...initialState,
    actions: {
      getGroupsPermitShareContentToQAVChat: (contentId) => {
        put({ isLoading: true }, 'getGroupsPermitShareContentToQAVChat loading');
        return requests.send({
          ask: () => streamApi.getAudiencesPermit(contentId, { canSendMessage: true }),
          take: ({ data }) => {
            if (!data) throw new Error('The answer holds no groups.');
            const { groups = [] } = data;
            const isOnlyOne = groups.length === 1 && !groups[0]!.isHidden;
            put(
              {
                groupsCanShare: isOnlyOne ? [{ ...groups[0]!, isChecked: true }] : groups,
                isLoading: false,
              },
              'getGroupsPermitShareContentToQAVChat success',
            );
          },
          fail: (failure) => {
            useModalStore.getState().actions.hideModal();
            put({ isLoading: false }, 'getGroupsPermitShareContentToQAVChat failed');
            forgetIfGone(contentId, failure);
            showFailure(failure);
          },
        });
      },
      checkOrUncheckGroup: (groupId, isChecked) =>
        change(
          ({ id, isHidden }) => !isHidden && (groupId === -1 || id === groupId),
          { isChecked },
          'checkOrUncheckGroup',
        ),
      shareContentToQAVChat: async ({ contentId, groupIds }) => {
        const isOpen = sheet.current();
        let isRefused = false;
        put({ isSending: true }, 'shareContentToQAVChat loading');
        await carryOutOn(contentId, {
          ask: () => streamApi.shareContentToQAVChat(contentId, groupIds),
          fail: (failure) => {
            // Once the sheet is closed there is nothing to mark: the member is told then.
            isRefused = isOpen() && codeOf(failure) === ResponseCode.Post.GROUP_NOT_ALLOW_SEND_TO_CHAT;
            return isRefused && markRefused(failure as Refusal);
          },
        });
        if (isOpen()) put({ isSending: false }, 'shareContentToQAVChat done');
        return !isRefused;
      },
    },
    reset: () => {
      requests.drop();
      sheet.close();
      resetStore(initialState, set);
    },
  };
};
/** The groups of one content, while the member chooses the chats to send it to. */
export const useShareContentToQAVChat = ofMember('useShareContentToQAVChat', createStore(shareToChatStore));
