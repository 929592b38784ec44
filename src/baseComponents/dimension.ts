import { Dimensions, Platform, StyleSheet } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

import { AppConfig } from '../config/appConfig';
import { textVariants, type TextVariant } from './typography';

const { width: deviceWidth, height: deviceHeight } = Dimensions.get('window');
/** Of the column that screens stand in: all of a phone, the middle of a tablet or a browser's window. */
export const maxColumnWidth = 584;
export const columnWidth = Math.min(deviceWidth, maxColumnWidth);
export const columnStyle = { flex: 1, width: '100%', maxWidth: maxColumnWidth, alignSelf: 'center' } as const;
/** For what floats over the screens: presses beside it reach them. Browsers know 'box-none' only from a style sheet. */
export const { floatingColumn } = StyleSheet.create({
  floatingColumn: { ...columnStyle, pointerEvents: 'box-none' },
});
const topInset = Platform.OS === 'ios' ? (initialWindowMetrics?.insets.top ?? 0) : 0;
const heightBreakPoint = 770;

const extraText = {
  code: [16, 24],
  error: [16, 24],
  mdH1: [22, 33],
  mdH2: [18, 27],
  mdH3: [16, 24],
  mdH4: [16, 24],
  mdParagraph: [14, 21],
} as const;

type TextStep = TextVariant | keyof typeof extraText;

const textTable = (pick: 0 | 1) =>
  Object.fromEntries([
    ...Object.entries(textVariants).map(([name, look]) => [name, [look.fontSize, look.lineHeight][pick]]),
    ...Object.entries(extraText).map(([name, pair]) => [name, pair[pick]]),
  ]) as Record<TextStep, number>;

export const dimension = {
  sizes: textTable(0),
  lineHeights: textTable(1),
  letterSpacing: { base: 0, h1: 0, h2: 0, h3: 0, h4: 0, h5: 0, h6: 0, bodyM: 0, bodyS: 0, error: 0, code: 0 },
  headerHeight: 60,
  homeHeaderHeight: 52 + AppConfig.tabBarHeight,
  homeHeaderLogoHeight: 52,
  homeHeaderTabHeight: 48,
  homeHeaderContentContainerHeight: 48,
  primaryItemHeight: 64,
  contentFooterHeight: 44,
  postToolbarHeight: 52,
  maxNewsfeedWidth: maxColumnWidth,
  bottomBarHeight: 56,
  permissionRoleSectionHeaderHeight: 56,
  noticeDraftFullHeight: 34,
  deviceDimensions: { phone: 375, smallTablet: 600, bigTablet: 768 },
  sizeButton: {
    short: { width: 113 },
    medium: { width: 158 },
    long: { width: 217 },
    max: { width: '100%' },
    height: 44,
  },
  avatarSizes: { tiny: 24, xSmall: 28, small: 32, base: 40, medium: 48, large: 64, xLarge: 80 },
  avatarBorderWidth: { tiny: 1, xSmall: 1, small: 1, base: 1, medium: 2, large: 2, xLarge: 2 },
  // Read once: turning the device or resizing the window changes nothing that is laid out from these.
  deviceWidth,
  deviceHeight,
  // Status bars are 20 points high without a notch, 44 to 50 with one, 59 and more with an island.
  isPhoneWithInsets: topInset >= 44,
  isPhoneWithDynamicIsland: topInset >= 59,
  heightListInModal: heightListInModal(deviceHeight),
  heightBreakPoint,
} as const;

export function heightListInModal(height: number) {
  return height < heightBreakPoint ? height / 3 : height / 2;
}

/** A length designed for a phone 375 points wide, on this device. */
export const scaleSize = (length: number) => (deviceWidth / 375) * length;

/** Covers of articles and series are 21:9. */
export const scaleCoverHeight = (width: number = columnWidth) => (width / 21) * 9;

/** Covers of groups are 2:1. */
export const scaleCoverHeightGroup = (width: number = columnWidth) => width / 2;
