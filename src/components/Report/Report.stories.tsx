import { useState } from 'react';

import { useBlockingState } from '../../store/profile/blockingState';
import { useMemberReportsStore } from '../../store/profile/memberReportsStore';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';
import { ReportMember } from './ReportMember';

export default { title: 'more/Report' } satisfies StoryMeta;

const data = ['Spam', 'Pretending to be someone else', 'Others'].map((value) => ({ id: value, value }));

export const OfMember = getStoryComponent(() => {
  useState(() => {
    useMemberReportsStore.setState((state) => {
      state.memberReportReasons = { data, loading: false };
    });
    useBlockingState.setState((state) => {
      state.hasNextRelationship = false;
    });
  });
  return <ReportMember userId="1" />;
});
