import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { isStill } from '../../../baseComponents/animation/isStill';
import { Circle, Svg } from '../../../baseComponents/svg';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorPalette } from '../../../baseComponents/v4.5/tokens';

const radius = 50;
const width = 12;
const duration = 700;
const size = 2 * radius;
const middle = radius - width / 2;
const around = 2 * Math.PI * middle;

/** From nothing to the whole, once. */
function useFilling() {
  const [part, setPart] = useState(isStill() ? 1 : 0);
  useEffect(() => {
    let start: number | undefined;
    let frame = requestAnimationFrame(function fill(now) {
      start ??= now;
      const passed = Math.min(1, (now - start) / duration);
      setPart(1 - (1 - passed) ** 3);
      if (passed < 1) frame = requestAnimationFrame(fill);
    });
    return () => cancelAnimationFrame(frame);
  }, []);
  return part;
}

/** A score in percent. */
export function ScoreRing({ score }: { score: number }) {
  const part = useFilling();
  const ring = { cx: radius, cy: radius, r: middle, fill: 'none', strokeWidth: width };
  return (
    <View
      role="img"
      aria-label={`${score}%`}
      style={{ width: size, height: size, alignItems: 'center', justifyContent: 'center' }}
    >
      <View style={{ position: 'absolute', transform: [{ rotate: '-90deg' }] }}>
        <Svg width={size} height={size}>
          <Circle {...ring} stroke={colorPalette.purple[2]} />
          <Circle
            {...ring}
            stroke={colorPalette.purple[50]}
            strokeDasharray={`${around} ${around}`}
            strokeDashoffset={around * (1 - (part * score) / 100)}
          />
        </Svg>
      </View>
      <TextComponentV45 variant="h3SemiBold" style={{ fontSize: 24 }} maxFontSizeMultiplier={1}>
        {`${score}%`}
      </TextComponentV45>
    </View>
  );
}
