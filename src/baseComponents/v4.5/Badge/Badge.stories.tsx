import { View } from 'react-native';

import { tw } from '../tw';
import { DotBadge } from './DotBadge';
import { NumericBadge } from './NumericBadge';
import { TextBadge } from './TextBadge';

const types = ['neutral', 'secondary', 'danger', 'success', 'primary'] as const;
const row = tw('flex-row flex-wrap items-center gap-small');

export const Dots = () => (
  <View style={[row, tw('bg-colorIconDisable p-small')]}>
    <DotBadge />
    <DotBadge type="danger" />
    <DotBadge type="danger" showBorder />
  </View>
);

export const Numbers = () => (
  <View style={row}>
    {types.slice(0, 4).map((type) => (
      <NumericBadge key={type} type={type as 'neutral'} value={5} />
    ))}
    <NumericBadge type="danger" value={0} />
    <NumericBadge type="danger" value={100} />
    <NumericBadge type="danger" value={12} max={9} />
  </View>
);

export const Texts = () => (
  <View style={row}>
    {types.map((type) => (
      <View key={type} style={tw('gap-tiny items-start')}>
        <TextBadge type={type} text={type} />
        <TextBadge type={type} text={type} icon="iconCheckFilled" />
        <TextBadge type={type} text={type} icon="iconCheckFilled" iconPosition="leading" />
      </View>
    ))}
  </View>
);
