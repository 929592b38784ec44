import { Platform } from 'react-native';

import { dimension } from '../../baseComponents/dimension';

const hasInsets =
  Platform.OS === 'ios' && (dimension.isPhoneWithInsets || dimension.isPhoneWithDynamicIsland);

/** Of the pictures that introduce the wallet. */
export const getSlideImageHeight = () =>
  (hasInsets ? 0.56 : Platform.OS === 'android' ? 0.6 : 0.53) * dimension.deviceHeight;

/** The wallet belongs to the main profile, whichever is in use. */
export const getMainProfileUserName = (profiles: { username?: string; primaryId?: string | null }[]) =>
  profiles.find(({ primaryId }) => !primaryId)?.username ?? '';
