import { useEffect } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { dimension } from '../../baseComponents/dimension';
import { ShadowView } from '../../baseComponents/v4.5/Shadow/ShadowView';
import { tw } from '../../baseComponents/v4.5/tw';
import { Wordmark } from '../../components/Logo/Wordmark';
import { deviceEvents } from '../../platform/deviceEvents';
import { ContentFilterTab } from './ContentFilterTab';
import { SHOW_HEADER } from './feedEvents';
import { slideHeader } from './headerMotion';
import { HomeHeaderButton } from './HomeHeaderButton';
import { MovingHeader } from './MovingHeader';

interface HomeHeaderProps {
  onPressSearch: () => void;
  onPressChat: () => void;
}

/** Floats over the feed: its logo folds away as one reads, all of it comes and goes with the direction. */
export function HomeHeader(props: HomeHeaderProps) {
  const { top } = useSafeAreaInsets();
  useEffect(() => deviceEvents.on<boolean>(SHOW_HEADER, slideHeader), []);
  return (
    <MovingHeader top={top}>
      <ShadowView variant="shadow2">
        <View
          style={[
            { height: dimension.homeHeaderLogoHeight },
            tw('flex-row items-center justify-between px-large border-b border-colorBorderDivider'),
          ]}
        >
          <Wordmark />
          <HomeHeaderButton {...props} />
        </View>
        <ContentFilterTab />
      </ShadowView>
    </MovingHeader>
  );
}
