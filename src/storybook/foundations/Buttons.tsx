/*
 * Lays out both generations of buttons as sheets of samples for comparing looks, states and sizes
 * by eye. Each sheet walks through lists of variants and types, looks up the component by the
 * variant's name and draws the same set of states for each, then adds rows that compare the sizes.
 */
import { Button } from '../../baseComponents/Button/Button';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { IconButtonComponent } from '../../baseComponents/v4.5/Button/IconButtonComponent';
import { View } from 'react-native';

import { tw } from '../../baseComponents/v4.5/tw';
import { Caption, Row, Section } from './Section';

/**
 * Lets the samples be pressed as live buttons without any effect.
 */
const press = () => {};

/**
 * Just the listed combinations are drawn, not every variant with every type. `as const` keeps the
 * names as literal types, which lets them index the button components and fit their `type` prop.
 */
const pairs = [
  ['Primary', 'solid'],
  ['Primary', 'ghost'],
  ['Secondary', 'solid'],
  ['Secondary', 'ghost'],
  ['Tertiary', 'solid'],
  ['Tertiary', 'subtle'],
  ['Quaternary', 'solid'],
  ['Destructive', 'ghost'],
] as const;

/** Translucent buttons lie on pictures. */
const ground = (variant: string) =>
  tw('gap-tiny', variant === 'Quaternary' && 'bg-purple-20 p-small rounded-base');

/** The second generation, in every look and state. */
export const Buttons = () => (
  <Section title="Buttons">
    {pairs.map(([variant, type]) => {
      const Labelled = ButtonV45[variant];
      // Destructive gets no icon-only samples, so its second row is left out. The other seven
      // pairs show eight samples each: four labelled and four square.
      const Square = variant === 'Destructive' ? undefined : IconButtonComponent[variant];
      // The key needs both parts, since Primary, Secondary and Tertiary each occur twice in
      // `pairs`.
      return (
        <View key={variant + type} style={ground(variant)}>
          <Caption>{`${variant} ${type}`}</Caption>
          <Row>
            <Labelled type={type} onPress={press}>
              Join
            </Labelled>
            <Labelled type={type} icon="iconAdd" onPress={press}>
              Join
            </Labelled>
            <Labelled type={type} loading onPress={press}>
              Join
            </Labelled>
            <Labelled type={type} icon="iconAdd" disabled onPress={press}>
              Join
            </Labelled>
          </Row>
          {Square && (
            <Row>
              <Square type={type} icon="iconAdd" aria-label="Add" onPress={press} />
              <Square type={type} icon="iconAdd" aria-label="Add" isActive onPress={press} />
              <Square type={type} icon="iconAdd" aria-label="Add" loading onPress={press} />
              <Square type={type} icon="iconAdd" aria-label="Add" disabled onPress={press} />
            </Row>
          )}
        </View>
      );
    })}
    {(['medium', 'large', 'xLarge'] as const).map((size) => (
      <Row key={size}>
        <ButtonV45.Primary size={size} onPress={press}>
          {size}
        </ButtonV45.Primary>
        <ButtonV45.Primary size={size} icon="iconAdd" onPress={press}>
          {size}
        </ButtonV45.Primary>
        <IconButtonComponent size={size} icon="iconAdd" aria-label="Add" onPress={press} />
      </Row>
    ))}
  </Section>
);

/**
 * Five variants in two types make ten blocks of four states, followed by one row for each size.
 * The samples are drawn without a press handler.
 */
export const FirstButtons = () => (
  <Section title="Buttons, first generation">
    {(['Primary', 'Secondary', 'Neutral', 'Success', 'Danger'] as const).map((variant) => {
      const Labelled = Button[variant];
      // The inner list is returned as an array within the outer one, which React accepts as long
      // as its elements carry keys.
      return (['solid', 'ghost'] as const).map((type) => (
        <View key={variant + type} style={tw('gap-tiny')}>
          <Caption>{`${variant} ${type}`}</Caption>
          <Row>
            <Labelled type={type}>Join</Labelled>
            <Labelled type={type} icon="iconAdd">
              Join
            </Labelled>
            <Labelled type={type} loading>
              Join
            </Labelled>
            <Labelled type={type} disabled>
              Join
            </Labelled>
          </Row>
        </View>
      ));
    })}
    {(['small', 'medium', 'large'] as const).map((size) => (
      <Row key={size}>
        <Button.Primary size={size} icon="iconAdd">
          {size}
        </Button.Primary>
        <Button.Raise size={size} useI18n={false} icon="iconAdd">
          {size}
        </Button.Raise>
        <Button.Raise size={size} icon="iconAdd" aria-label="Add" />
      </Row>
    ))}
  </Section>
);
