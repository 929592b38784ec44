import { View } from 'react-native';

import { Caption } from '../../storybook/compositions';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';
import { Icon } from '../Icon/Icon';
import { ToolbarIcon } from '../Icon/ToolbarIcon';
import { colorTokens } from '../v4.5/tokens';
import { tw } from '../v4.5/tw';
import iconRegistry from './iconRegistry';

export default { title: 'more/Icons' } satisfies StoryMeta;

const icons = Object.keys(iconRegistry);

const Sizes = ({ icon, isDark }: { icon: string; isDark: boolean }) => (
  <View
    style={tw(
      'flex-row items-center gap-small p-tiny',
      isDark ? 'bg-colorBackgroundStatisDark' : 'bg-colorBackgroundPrimary',
    )}
  >
    {[16, 24, 48].map((size) => (
      <Icon
        key={size}
        icon={icon}
        size={size}
        tintColor={isDark ? colorTokens.colorIconOnColorStatis : undefined}
      />
    ))}
  </View>
);

export const All = getStoryComponent(() => (
  <View style={tw('flex-row flex-wrap')}>
    {icons.map((icon) => (
      <View key={icon} style={[tw('flex-row items-center'), { width: 350 }]}>
        <Sizes icon={icon} isDark={false} />
        <Sizes icon={icon} isDark />
        <View style={tw('pl-small shrink')}>
          <Caption>{icon.replace(/([a-z])(?=[A-Z])/g, '$1\u200B')}</Caption>
        </View>
      </View>
    ))}
  </View>
));
export const InToolbars = getStoryComponent(() => (
  <View style={tw('flex-row gap-small')}>
    {['iconSearch', 'iconEdit', 'iconDelete'].map((icon) => (
      <ToolbarIcon key={icon} icon={icon} />
    ))}
  </View>
));
