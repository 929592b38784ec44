import { groupsApi } from '../../api/groupsApi';
import type { CommunityId, CommunityInfosRecord } from '../../api/groupTypes';
import { sameMember } from '../../api/memberSession';
import { createStore, resetStore, type Set } from '../createStore';
import { ofMember } from '../ofMember';
import { showToastError } from '../modalStore';

const initialState = { infos: {} as Record<CommunityId, CommunityInfosRecord> };

interface CreateInnerGroupStore {
  infos: Record<CommunityId, CommunityInfosRecord>;
  actions: { getCommunityInfos: (communityId: CommunityId) => Promise<void> };
  reset: () => void;
}

const createInnerGroupStore = (set: Set<CreateInnerGroupStore>): CreateInnerGroupStore => ({
  ...initialState,
  actions: {
    getCommunityInfos: async (communityId) => {
      const isSame = sameMember();
      try {
        const { data } = await groupsApi.getCommunityInfos(communityId);
        if (!isSame()) return;
        set((state) => {
          state.infos[communityId] = data;
        }, 'getCommunityInfos');
      } catch (failure) {
        if (isSame()) showToastError(failure);
      }
    },
  },
  reset: () => resetStore(initialState, set),
});

/** How many groups a community has, and how many it may have. */
export const useCreateInnerGroup = ofMember('useCreateInnerGroup', createStore(createInnerGroupStore));
