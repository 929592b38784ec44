import { useSafeAreaInsets } from 'react-native-safe-area-context';

const bottomBarHeight = 56;

/** The place that the tab bar takes at the bottom of the window. */
export const useTabBarHeight = () => bottomBarHeight + useSafeAreaInsets().bottom;
