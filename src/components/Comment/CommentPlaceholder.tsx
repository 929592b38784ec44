import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Pulsing } from '../../baseComponents/animation/Pulsing';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';

const side = 40;
const bar = (width: number) => ({
  width,
  height: 12,
  borderRadius: 4,
  backgroundColor: colorTokens.colorBackgroundPlaceholder,
});

interface CommentPlaceholderProps {
  style?: StyleProp<ViewStyle>;
  /** Stands below another one. */
  isChildComment?: boolean;
}

/** A comment before it is known. */
export const CommentPlaceholder = ({ style, isChildComment }: CommentPlaceholderProps) => (
  <View
    testID="comment_placeholder"
    style={[tw('flex-row gap-small px-large py-tiny'), isChildComment && { marginLeft: side + 8 }, style]}
  >
    <Pulsing speed={500} targetOpacityValue={0.5}>
      <View
        style={{
          width: side,
          height: side,
          borderRadius: side / 2,
          backgroundColor: colorTokens.colorBackgroundPlaceholder,
        }}
      />
    </Pulsing>
    <View style={tw('flex-1 rounded-lg bg-colorBackgroundSurface p-base')}>
      <Pulsing speed={500} targetOpacityValue={0.5} style={tw('gap-small')}>
        <View style={bar(80)} />
        <View style={bar(160)} />
      </Pulsing>
    </View>
  </View>
);
