import { View } from 'react-native';

import { Caption, Row } from '../../../storybook/compositions';
import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { tw } from '../tw';
import { ButtonV45 } from './ButtonV45';
import { IconButtonComponent } from './IconButton/IconButtonComponent';

export default { title: 'more/v4.5/Button' } satisfies StoryMeta;

const press = () => {};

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
export const Looks = getStoryComponent(() => (
  <View style={tw('gap-base')}>
    {pairs.map(([variant, type]) => {
      const Labelled = ButtonV45[variant];
      const Square = variant === 'Destructive' ? undefined : IconButtonComponent[variant];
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
  </View>
));
