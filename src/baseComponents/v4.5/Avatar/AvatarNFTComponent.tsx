import { useId } from 'react';
import { PixelRatio, type StyleProp, View, type ViewStyle } from 'react-native';

import { formatSource, type ImageSource } from '../../Image/formatSource';
import { ClipPath, Defs, G, LinearGradient, Path, Stop, Svg, SvgImage } from '../../svg';
import { ButtonV45 } from '../Button/ButtonV45';
import { type Classes, mix } from '../tw';
import { type AvatarVariant, getAvatarNFTSizeByVariant } from './avatarLooks';
import { withSizes } from './sized';

/** A hexagon with its points at the top and bottom and round corners. */
function hexagon(radius: number, corner: number, width = radius * Math.sqrt(3)) {
  const points = [
    [40, 40 - radius],
    [40 + width / 2, 40 - radius / 2],
    [40 + width / 2, 40 + radius / 2],
    [40, 40 + radius],
    [40 - width / 2, 40 + radius / 2],
    [40 - width / 2, 40 - radius / 2],
  ] as const;
  const cut = corner / Math.sqrt(3); // along each side, from its end
  const toward = (from: readonly [number, number], to: readonly [number, number]) => {
    const length = Math.hypot(to[0] - from[0], to[1] - from[1]);
    const [x, y] = [0, 1].map((axis) => from[axis]! + ((to[axis]! - from[axis]!) * cut) / length);
    return `${x!.toFixed(2)} ${y!.toFixed(2)}`;
  };
  return `${points
    .map((point, place) => {
      const before = points[(place + 5) % 6]!;
      const after = points[(place + 1) % 6]!;
      return `${place ? 'L' : 'M'}${toward(point, before)}Q${point[0].toFixed(2)} ${point[1].toFixed(2)} ${toward(point, after)}`;
    })
    .join('')}Z`;
}

const picture = hexagon(36, 4);
const plain = hexagon(40, 7, 72);
export const full = hexagon(40, 6);

interface HexagonProps {
  size: number;
  source?: ImageSource;
  isGradient?: boolean;
}

function AvatarNFTHexagon({ size, source, isGradient }: HexagonProps) {
  const id = useId().replaceAll(/[^\w]/g, '');
  const outline = isGradient ? full : plain;
  return (
    <Svg width={size} height={size} viewBox="0 0 80 80">
      <Defs>
        <ClipPath id={`picture${id}`}>
          <Path d={picture} />
        </ClipPath>
        <LinearGradient id={`back${id}`} x1="40" y1="0" x2="40" y2="80" gradientUnits="userSpaceOnUse">
          <Stop offset="0" stopColor="#97EFFF" />
          <Stop offset="1" stopColor="#FB7FFA" />
        </LinearGradient>
        <LinearGradient
          id={`frame${id}`}
          x1="32"
          y1="80"
          x2="71.92"
          y2="21.17"
          gradientUnits="userSpaceOnUse"
        >
          <Stop offset="0" stopColor="#8043CC" />
          <Stop offset="0.525" stopColor="#94BCFB" />
          <Stop offset="1" stopColor="#8043CC" />
        </LinearGradient>
      </Defs>
      <Path d={outline} fill={isGradient ? `url(#back${id})` : 'white'} />
      <G clipPath={`url(#picture${id})`}>
        {Boolean(source) && (
          <SvgImage
            href={source as never}
            x="8.82"
            y="4"
            width="62.36"
            height="72"
            preserveAspectRatio="xMidYMid slice"
          />
        )}
      </G>
      <Path
        d={isGradient ? hexagon(40.07, 6.5) : hexagon(39.1, 6.5, 70.27)}
        fill="none"
        stroke={isGradient ? `url(#frame${id})` : '#9B6BD7'}
        strokeWidth={1.73}
      />
    </Svg>
  );
}

export interface AvatarNFTProps {
  source?: ImageSource;
  variant?: AvatarVariant;
  customSize?: number;
  /** Both the personal name and the username have their NFT linked. */
  showGradient?: boolean;
  onPress?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  className?: Classes;
  'aria-label'?: string;
}

function BaseAvatarNFT({
  source,
  variant = 'large',
  customSize,
  showGradient,
  onPress,
  disabled,
  ...rest
}: AvatarNFTProps) {
  const size = customSize ?? getAvatarNFTSizeByVariant(variant);
  const sized = source ? formatSource(source, PixelRatio.getPixelSizeForLayoutSize(size)) : undefined;
  const hexagonal = <AvatarNFTHexagon size={size} source={sized} isGradient={showGradient} />;
  if (!onPress) return <View style={mix(rest.className, rest.style)}>{hexagonal}</View>;
  return (
    <ButtonV45 {...rest} onPress={onPress} disabled={disabled}>
      {hexagonal}
    </ButtonV45>
  );
}

/** The picture of a member who has linked an ownership NFT. */
export const AvatarNFTComponent = withSizes(BaseAvatarNFT);
