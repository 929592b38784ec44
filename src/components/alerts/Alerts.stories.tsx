import { View } from 'react-native';

import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { showAlertRefreshPage } from '../../store/showAlertRefreshPage';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';
import { showAlertCreateArticleNotSupported } from './showAlertCreateArticleNotSupported';
import { showAlertQAVChatNotFound } from './showAlertQAVChatNotFound';

export default { title: 'more/Alerts' } satisfies StoryMeta;

const alerts = {
  'chat app not found': showAlertQAVChatNotFound,
  'no articles on phones': () => showAlertCreateArticleNotSupported(),
  'no changes of articles on phones': () => showAlertCreateArticleNotSupported(true),
  'page out of date': showAlertRefreshPage,
};

export const ReadyAlerts = getStoryComponent(() => (
  <View style={tw('gap-small')}>
    {Object.entries(alerts).map(([name, show]) => (
      <ButtonV45.Tertiary key={name} onPress={() => show()}>
        {name}
      </ButtonV45.Tertiary>
    ))}
  </View>
));
