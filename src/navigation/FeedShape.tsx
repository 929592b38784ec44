import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { dimension } from '../baseComponents/dimension';
import { ShadowView } from '../baseComponents/v4.5/Shadow/ShadowView';
import { tw } from '../baseComponents/v4.5/tw';
import { Wordmark } from '../components/Logo/Wordmark';
import { PostViewPlaceholder } from '../components/Post/PostViewPlaceholder';

/** The newsfeed's header and grey cards, where they will be once its code is there. */
export function FeedShape() {
  const { top } = useSafeAreaInsets();
  return (
    <View aria-busy style={tw('flex-1 overflow-hidden bg-colorBackgroundSurface')}>
      <ShadowView variant="shadow2" className="z-1" style={{ paddingTop: top }}>
        <View
          style={[
            { height: dimension.homeHeaderLogoHeight },
            tw('flex-row items-center px-large border-b border-colorBorderDivider'),
          ]}
        >
          <Wordmark />
        </View>
        <View style={{ height: dimension.homeHeaderHeight - dimension.homeHeaderLogoHeight }} />
      </ShadowView>
      <PostViewPlaceholder />
      <PostViewPlaceholder />
    </View>
  );
}
