import { View } from 'react-native';

import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';
import { ListView } from './ListView';
import { NotificationsBadgeComponent } from './NotificationsBadgeComponent';
import { SettingsMenuItem } from './SettingsMenuItem';

export default { title: 'more/Settings' } satisfies StoryMeta;

const press = () => {};
const rows = [
  {
    id: '1',
    path: '/one',
    title: 'settings:title_privacy',
    icon: 'ShieldCheck',
    notificationsBadgeNumber: 3,
  },
  { id: '2', path: '/two', title: 'settings:title_blocking', icon: 'UserSlash', disableClick: true },
];

export const Badges = getStoryComponent(() => (
  <View style={{ flexDirection: 'row', gap: 8 }}>
    <NotificationsBadgeComponent number={9} />
    <NotificationsBadgeComponent.Info number={10} />
    <NotificationsBadgeComponent.Alert number={120} maxNumber={99} />
    <NotificationsBadgeComponent.Alert number={1} isShowNumber={false} />
  </View>
));

export const Rows = getStoryComponent(() => (
  <>
    <SettingsMenuItem
      title="settings:title_language"
      subTitle="languages:sub_title"
      icon="Globe"
      rightSubTitle="settings:app_language"
      rightSubIcon="AngleRightSolid"
      onPress={press}
    />
    <ListView type="menu" title="Menu" data={rows} currentPath="/one" onItemPress={press} />
    <ListView
      title="People"
      data={[{ title: 'Nguyễn Thị Lan', subTitle: '@lan', showAvatar: true }]}
      loadingMore
    />
  </>
));
