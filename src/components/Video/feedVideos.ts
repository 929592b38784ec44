import { Dimensions, Platform } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { dimension } from '../../baseComponents/dimension';

/** Events between lists, pages and the videos that they hold. */
export const PLAY_VIDEO = 'playVideo';
export const SHOULD_PAUSE_VIDEO = 'shouldPauseVideo';
export const STOP_ALL_VIDEO = 'stopAllVideo';

/** The part of the window in which a list shows its videos. Other lists never pause any. */
export function useViewableVideoPosition() {
  const insets = useSafeAreaInsets();
  const [top, bottom] = Platform.OS === 'android' ? [0, 0] : [insets.top, insets.bottom];
  return (kind: string) => {
    const { height } = Dimensions.get('window');
    if (kind === 'feed') {
      return { minViewableYAxis: top, maxViewableYAxis: height - (dimension.bottomBarHeight + bottom) };
    }
    if (kind === 'timeline') {
      return { minViewableYAxis: dimension.headerHeight + top, maxViewableYAxis: height };
    }
    return undefined;
  };
}
