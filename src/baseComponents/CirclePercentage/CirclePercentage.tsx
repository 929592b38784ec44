import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';

export interface CirclePercentageProps {
  /** From 0 to 100. */
  percent: number;
  radius?: number;
  color?: string;
  bgcolor?: string;
  innerColor?: string;
  /** How thick the ring is: at least 2. */
  borderWidth?: number;
  /** Counts as it was at first. */
  textStyle?: TextStyle;
  disabled?: boolean;
  disabledText?: string;
  /** Stands in the middle in place of the number. */
  children?: ReactNode;
}

const thinnest = 2;

/** How far the two halves of the disc are turned: the right one shows the first 50 percent, the left one the rest. */
export const rotationsOf = (percent: number) =>
  percent >= 50
    ? { left: `${(percent - 50) * 3.6}deg`, right: '180deg' }
    : { left: '0deg', right: `${percent * 3.6}deg` };

/** A ring that fills clockwise from its top. */
export function CirclePercentage({
  percent,
  radius = 32,
  color = '#6F32BB',
  bgcolor = '#e3e3e3',
  innerColor = '#fff',
  borderWidth = thinnest,
  textStyle,
  disabled,
  disabledText,
  children,
}: CirclePercentageProps) {
  const [firstTextStyle] = useState(textStyle);
  const disc = (r: number): ViewStyle => ({ width: r * 2, height: r * 2, borderRadius: r });
  if (disabled) {
    return (
      <View style={[styles.disc, styles.circle, disc(radius)]}>
        <Text style={styles.text}>{disabledText}</Text>
      </View>
    );
  }
  const { left, right } = rotationsOf(percent);
  const half = { width: radius, height: radius * 2 };
  // A half turns about the middle of the whole circle.
  const turned = (rotate: string, shift: number): ViewStyle => ({
    backgroundColor: color,
    transform: [{ translateX: shift }, { rotate }, { translateX: -shift }],
  });
  return (
    <View style={[styles.disc, disc(radius), { backgroundColor: bgcolor }]}>
      <View style={[styles.clip, half, { left: 0 }]}>
        <View style={[styles.half, half, styles.squareLeft, { left: radius }, turned(left, -radius / 2)]} />
      </View>
      <View style={[styles.clip, half, { left: radius }]}>
        <View style={[styles.half, half, styles.squareRight, { left: -radius }, turned(right, radius / 2)]} />
      </View>
      <View
        style={[
          styles.disc,
          disc(radius - (borderWidth >= thinnest ? borderWidth : thinnest)),
          { backgroundColor: innerColor },
        ]}
      >
        {children ?? <Text style={[styles.text, firstTextStyle]}>{`${percent}%`}</Text>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  circle: { backgroundColor: '#e3e3e3' },
  clip: { overflow: 'hidden', position: 'absolute', top: 0 },
  half: { position: 'absolute', top: 0, borderRadius: 1000 },
  squareLeft: { borderTopLeftRadius: 0, borderBottomLeftRadius: 0 },
  squareRight: { borderTopRightRadius: 0, borderBottomRightRadius: 0 },
  text: { fontSize: 11, color: '#888' },
});
