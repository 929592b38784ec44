/** Design tokens of the second generation. Lengths in points, durations in milliseconds. */

export const colorPalette = {
  purple: {
    1: '#FBF8FF',
    2: '#F4EFFB',
    5: '#DAC9F0',
    10: '#C8AEE9',
    20: '#AD86DE',
    30: '#9B6BD7',
    40: '#8043CC',
    50: '#6F32BB',
    60: '#5F2BA0',
    70: '#4F2485',
  },
  blue: {
    1: '#E7F0FF',
    2: '#D4E4FF',
    5: '#A8C9FF',
    10: '#6CA5FF',
    20: '#418BFF',
    30: '#0B69FF',
    40: '#0055DD',
    50: '#0448B3',
    60: '#03388C',
    70: '#0D306D',
  },
  green: {
    1: '#F3FEF4',
    2: '#CDFCBF',
    5: '#AEF69D',
    10: '#96EE85',
    20: '#72E06A',
    30: '#4ECF50',
    40: '#27BB36',
    50: '#07A73A',
    60: '#007C2D',
    70: '#005231',
  },
  orange: {
    1: '#FFECCC',
    2: '#FFDFAD',
    5: '#FDD291',
    10: '#F9B877',
    20: '#FC9C40',
    30: '#FC831D',
    40: '#EF6506',
    50: '#CC4F00',
    60: '#AB3B02',
    70: '#6A2401',
  },
  red: {
    1: '#FBF1F1',
    2: '#FFDDD6',
    5: '#FFCDC3',
    10: '#FF9B88',
    20: '#FF7C65',
    30: '#F75C46',
    40: '#EA3829',
    50: '#D31510',
    60: '#B40000',
    70: '#730D0D',
  },
  neutral: {
    1: '#F6F6F6',
    2: '#ECECEC',
    5: '#CFCFCF',
    10: '#B6B6B6',
    20: '#979797',
    30: '#797979',
    40: '#5D5D5D',
    50: '#494949',
    60: '#383838',
    70: '#262626',
    80: '#171717',
    90: '#050505',
  },
  gray: {
    1: '#F2F5F8',
    5: '#EAEDF2',
    10: '#DDDFE4',
    20: '#D1D4DB',
    30: '#BABEC9',
    40: '#A4A9B7',
    50: '#767D93',
    60: '#515667',
    70: '#3F4350',
    80: '#2D3039',
    90: '#1B1D22',
  },
  white: '#FFFFFF',
} as const;

const { purple, blue, green, orange, red, neutral, white } = colorPalette;

export const colorTokens = {
  // Background
  colorBackgroundSurface: neutral[1],
  colorBackgroundPrimary: white,
  colorBackgroundOverlay: 'rgba(5, 5, 5, 0.70)',
  colorBackgroundStatePressed: 'rgba(5, 5, 5, 0.10)',
  colorBackgroundPlaceholder: neutral[2],
  colorBackgroundStateActiveBlue: blue[1],
  colorBackgroundStateActivePurple: purple[1],
  colorBackgroundStatisDark: neutral[80],
  // Text
  colorTextBodyPrimary: neutral[80],
  colorTextTitle: neutral[80],
  colorTextSubtitle: neutral[40],
  colorTextDisable: neutral[20],
  colorTextOnColorStatis: white,
  colorTextBodyReversed: white,
  colorTextButtonLabelSecondary: neutral[50],
  colorTextBodyPurple: purple[70],
  colorTextBodyBlue: blue[70],
  colorTextLink: blue[40],
  colorTextBodyDestructive: red[50],
  colorTextBodyWarning: orange[40],
  colorTextBodySuccess: green[50],
  // Button
  colorButtonBrandPrimary: purple[40],
  colorButtonBrandSecondary: purple[2],
  colorButtonBrandTertiary: neutral[2],
  colorButtonBluePrimary: blue[40],
  colorButtonBlueTertiary: blue[1],
  colorButtonTransparent: 'rgba(255, 255, 255, 0.50)',
  // Notification
  colorNotificationDestructive: red[50],
  colorNotificationDestructiveShade: red[2],
  colorNotificationBlue: blue[30],
  colorNotificationBlueShade: blue[2],
  colorNotificationWarningShade: orange[1],
  colorNotificationSuccessShade: green[2],
  colorNotificationGrey: neutral[2],
  colorNotificationReverse: neutral[80],
  // Progress
  colorProgressBackground: neutral[1],
  colorProgressLine: blue[20],
  // Icon
  colorIconBrand: purple[50],
  colorIconBlue: blue[60],
  colorIconDestructive: red[50],
  colorIconDefault: neutral[50],
  colorIconOnColorStatis: white,
  colorIconDisable: neutral[10],
  colorIconSuccess: green[40],
  colorIconWarning: orange[40],
  colorIconBlueShade: blue[30],
  colorIconSecondary: neutral[30],
  // Border
  colorBorderBg: white,
  colorBorderDivider: neutral[2],
  colorBorder: neutral[5],
  colorBorderAvailable: purple[5],
  colorBorderActive: purple[30],
  colorBorderDestructive: red[30],
} as const;

export const spacingV45 = {
  none: 0,
  xTiny: 2,
  tiny: 4,
  xSmall: 6,
  small: 8,
  base: 12,
  large: 16,
  xLarge: 20,
  extraLarge: 24,
  big: 32,
  big2: 40,
  big3: 48,
  big4: 64,
  big5: 80,
} as const;

export const radius = {
  sm: 4,
  md: 8,
  base: 12,
  lg: 16,
  xl: 20,
  xxl: 24,
  pill: 9999,
} as const;

export type Shadow = {
  shadowColor: string;
  shadowOffset: { width: number; height: number };
  shadowOpacity: number;
  shadowRadius: number;
  elevation?: number;
};

const shadow = (
  shadowColor: string,
  width: number,
  height: number,
  shadowOpacity: number,
  shadowRadius: number,
  elevation?: number,
): Shadow => ({
  shadowColor,
  shadowOffset: { width, height },
  shadowOpacity,
  shadowRadius,
  ...(elevation === undefined ? {} : { elevation }),
});

export const shadowTokens = {
  none: shadow('transparent', 0, 0, 0, 0, 0),
  shadow1: shadow('rgb(241, 241, 241)', 0, 1, 1, 0, 1),
  shadow2: shadow('rgb(0, 0, 0)', 1, 1, 0.12, 2, 2),
  shadow3: shadow('rgb(0, 0, 0)', 2, 2, 0.05, 8, 3),
  shadow4: shadow('rgb(0, 0, 0)', 0, -2, 0.08, 4, 4),
  shadow5: shadow('#000', 0, 2, 0.25, 3.84, 5),
  shadow6: shadow('#000', 0, 3, 0.27, 4.65, 6),
  shadow7: shadow('#000', 0, 2, 0.05, 3, 1),
  header: shadow('#000', 0, 1, 0.08, 1),
  navigation: shadow('#000', 0, -1, 0.08, 1),
  popover: [shadow('#000', 0, 6, 0.16, 5), shadow('#000', 1, 0, 0.15, -2)],
};

export const duration = {
  durationShort: 50,
  durationStandard: 200,
  durationLong: 400,
} as const;

/** Control numbers x1, y1, x2, y2 of cubic Bezier curves. */
export const easing = {
  easingEase: [0.33, 0, 0.67, 1],
  easingDecelerate: [0.33, 0, 0.1, 1],
  easingAccelerate: [0.8, 0, 0.78, 1],
} as const;
