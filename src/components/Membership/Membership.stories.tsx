import { View } from 'react-native';

import { Button } from '../../baseComponents/Button/Button';
import { tw } from '../../baseComponents/v4.5/tw';
import { useMemberQuestionsStore } from '../../store/groups/memberQuestionsStore';
import { useTermStore } from '../../store/groups/termStore';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';

export default { title: 'more/Membership' } satisfies StoryMeta;

const target = {
  type: 'community',
  groupId: 'sample',
  rootGroupId: 'sample',
  name: 'Hội những người yêu bếp và ẩm thực đường phố Thành phố Hồ Chí Minh',
  privacy: 'PRIVATE',
  userCount: 12_345,
  isActive: true,
} as const;

/** They ask the service for the questions and terms of a group named "sample". */
export const BeforeJoining = getStoryComponent(() => (
  <View style={tw('gap-small')}>
    {[true, false].map((isActiveGroupTerms) => (
      <Button.Primary
        key={String(isActiveGroupTerms)}
        type="ghost"
        onPress={() =>
          useMemberQuestionsStore
            .getState()
            .actions.setMembershipQuestionsInfo({ ...target, isActiveGroupTerms })
        }
      >
        {isActiveGroupTerms ? 'questions and terms' : 'questions'}
      </Button.Primary>
    ))}
    <Button.Primary type="ghost" onPress={() => useTermStore.getState().actions.setTermInfo(target)}>
      terms
    </Button.Primary>
  </View>
));
