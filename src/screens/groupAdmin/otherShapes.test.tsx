import { expect, test, vi } from 'vitest';

import { groupsApi } from '../../api/groupsApi';
import { useUserProfileStore } from '../../store/profile/userProfileStore';
import { useMemberListStore } from './members/memberListStore';
import { useReportCommunityStore } from './report/reportCommunityStore';

test.each([[{}], ['x'], [[null]], [null]])(
  'an answer that holds %j for a list is a failed load',
  async (data) => {
    const answer = { code: 'api.ok', data, meta: {} } as never;
    vi.spyOn(groupsApi, 'getLanguages').mockResolvedValue(answer);
    vi.spyOn(groupsApi, 'getReasonsReportCommunity').mockResolvedValue(answer);
    vi.spyOn(groupsApi, 'getGroupMembers').mockResolvedValue(answer);
    await useUserProfileStore.getState().actions.getLanguages();
    expect(useUserProfileStore.getState().languages).toEqual([]);
    await useReportCommunityStore.getState().actions.getReasonsReportCommunity();
    expect(useReportCommunityStore.getState()).toMatchObject({ data: [], haveReasonsFailed: true });
    await useMemberListStore.getState().actions.getMembers('1');
    expect(useMemberListStore.getState().groups['1']).toMatchObject({ ids: [], hasFailed: true });
  },
);
