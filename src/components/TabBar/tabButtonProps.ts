import type { StyleProp, ViewStyle } from 'react-native';

export interface TabButtonProps {
  testID?: string;
  /** The label. */
  children?: string;
  style?: StyleProp<ViewStyle>;
  isSelected?: boolean;
  size?: 'large' | 'medium' | 'small';
  useI18n?: boolean;
  disabled?: boolean;
  onPress?: () => void;
}

export const tabTextVariants = { large: 'h5Medium', medium: 'bodyMMedium', small: 'bodyMMedium' } as const;
