import { View } from 'react-native';

import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';
import { ImageCarousel } from './activate/ImageCarousel';
import { WalletMenu } from './security/WalletMenu';

export default { title: 'more/Wallet' } satisfies StoryMeta;

const onPress = () => {};
const pages = ['One', 'Two', 'Three'].map((name) => ({
  key: name,
  page: (
    <View style={tw('flex-1 items-center justify-center rounded-lg bg-colorBackgroundSurface')}>
      <TextComponentV45.H3SemiBold>{name}</TextComponentV45.H3SemiBold>
    </View>
  ),
}));

export const Carousel = getStoryComponent(() => (
  <View style={{ height: 240 }}>
    <ImageCarousel pages={pages} />
  </View>
));
export const Menu = getStoryComponent(() => (
  <WalletMenu
    testID="wallet_menu"
    title="chain:settings:title"
    items={[
      { id: 'now', title: 'chain:settings:menu:security', icon: 'iconLockV2', onPress },
      { id: 'soon', title: 'chain:settings:menu:quick_guide', icon: 'iconTasks', isValid: false, onPress },
      { id: 'plain', title: 'chain:settings:menu:terms_of_use', icon: 'iconFile', showIcon: false, onPress },
    ]}
  />
));
