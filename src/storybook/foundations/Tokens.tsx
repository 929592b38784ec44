/*
 * Draws the design tokens straight from their tables, so a new entry appears without a change
 * here. Three flat colour tables go through the same swatch list, for which the nested palette is
 * flattened once, when the module loads. Spacing, corners and shadows apply each value as a style,
 * while motion is only written out.
 */
import { View } from 'react-native';

import { shadowStyle } from '../../baseComponents/shadow';
import { lightColors } from '../../baseComponents/themeColors';
import {
  colorPalette,
  colorTokens,
  duration,
  easing,
  radius,
  shadowTokens,
  spacingV45,
} from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { Caption, Row, Section } from './Section';

/**
 * The prefix goes only where a capital follows: colorTextSubtitle is captioned TextSubtitle, while
 * a palette name such as gray-10 stays whole.
 */
const Colors = ({ title, colors }: { title: string; colors: Record<string, string> }) => (
  <Section title={title}>
    <Row>
      {Object.entries(colors).map(([name, color]) => (
        <View key={name} style={[tw('flex-row items-center gap-small'), { width: 170 }]}>
          <View style={[tw('size-big rounded-sm border border-colorBorder'), { backgroundColor: color }]} />
          <Caption>{`${name.replace(/^color(?=[A-Z])/, '')} ${color}`}</Caption>
        </View>
      ))}
    </Row>
  </Section>
);

/**
 * A family that is a single colour keeps its name; one with steps gives an entry for each, so {
 * gray: { 10: '#eee' } } becomes { 'gray-10': '#eee' }.
 */
const palette: Record<string, string> = Object.fromEntries(
  Object.entries(colorPalette).flatMap(([family, steps]): [string, string][] =>
    typeof steps === 'string'
      ? [[family, steps]]
      : Object.entries(steps).map(([step, color]) => [`${family}-${step}`, color]),
  ),
);

/**
 * Under Motion, flattening prints a lone 200 as "200" and a curve [0.4, 0, 1, 1] as "0.4, 0, 1,
 * 1". Durations and easings are spread into one object, so their names must differ, or the easing
 * replaces the duration.
 */
export const Tokens = () => (
  <>
    <Colors title="Colours" colors={colorTokens} />
    <Colors title="Palette" colors={palette} />
    <Colors title="Colours, first generation" colors={lightColors} />
    <Section title="Spacing">
      {Object.entries(spacingV45).map(([name, width]) => (
        <Row key={name}>
          <View style={[tw('h-base bg-colorButtonBrandPrimary'), { width }]} />
          <Caption>{`${name} ${width}`}</Caption>
        </Row>
      ))}
    </Section>
    <Section title="Corners">
      <Row>
        {Object.entries(radius).map(([name, borderRadius]) => (
          <View
            key={name}
            style={[
              tw('size-big4 items-center justify-center bg-colorButtonBrandSecondary'),
              { borderRadius },
            ]}
          >
            <Caption>{`${name} ${borderRadius}`}</Caption>
          </View>
        ))}
      </Row>
    </Section>
    <Section title="Shadows">
      <View style={tw('flex-row flex-wrap gap-large')}>
        {Object.entries(shadowTokens).map(([name, shadow]) => (
          <View key={name} style={[tw('p-base rounded-base bg-colorBackgroundPrimary'), shadowStyle(shadow)]}>
            <Caption>{name}</Caption>
          </View>
        ))}
      </View>
    </Section>
    <Section title="Motion">
      {Object.entries({ ...duration, ...easing }).map(([name, value]) => (
        <Caption key={name}>{`${name} ${[value].flat().join(', ')}`}</Caption>
      ))}
    </Section>
  </>
);
