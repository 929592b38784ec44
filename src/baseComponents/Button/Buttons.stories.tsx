import { View } from 'react-native';

import { Caption, Row } from '../../storybook/compositions';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';
import { tw } from '../v4.5/tw';
import { Button } from './Button';

export default { title: 'more/Button' } satisfies StoryMeta;

export const Looks = getStoryComponent(() => (
  <View style={tw('gap-base')}>
    {(['Primary', 'Secondary', 'Neutral', 'Success', 'Danger'] as const).map((variant) => {
      const Labelled = Button[variant];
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
  </View>
));
