import { View } from 'react-native';

import { Spinning } from '../../animation/Spinning';
import { Circle, Path, Svg } from '../../svg';
import { colorTokens } from '../tokens';

interface SpinnerProps {
  color?: string;
  placeholderColor?: string;
  size?: number;
}

/** A turning arc for small places. */
export const Spinner = ({
  color = colorTokens.colorProgressLine,
  placeholderColor = colorTokens.colorProgressBackground,
  size = 20,
}: SpinnerProps) => (
  // A wider one would turn about another middle.
  <View style={{ width: size, height: size }}>
    <Spinning duration={1500}>
      <Svg width={size} height={size} viewBox="0 0 20 20">
        <Circle
          cx={10}
          cy={10}
          r={7.335}
          fill={placeholderColor}
          stroke={placeholderColor}
          strokeWidth={2.33}
        />
        <Path
          d="M17.0794 11.9195A7.335 7.335 0 1 1 7.73335 3.024"
          fill="none"
          stroke={color}
          strokeWidth={2.33}
          strokeLinecap="round"
          strokeLinejoin="bevel"
        />
      </Svg>
    </Spinning>
  </View>
);
