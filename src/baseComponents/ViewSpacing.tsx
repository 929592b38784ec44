import { View, type ViewStyle } from 'react-native';

type Spacing = Pick<ViewStyle, 'width' | 'height' | 'paddingHorizontal' | 'paddingVertical'>;

/** An empty view that keeps others apart. */
export const ViewSpacing = ({ width, height, paddingHorizontal, paddingVertical }: Spacing) => (
  <View style={{ width, height, paddingHorizontal, paddingVertical }} />
);
