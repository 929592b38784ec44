import { View } from 'react-native';

import { TokenRow } from '../TokenRow';

/** The upper half of the box shows. */
const box = {
  width: 112,
  height: 80,
  marginBottom: -40,
  borderLeftWidth: 1,
  borderTopWidth: 1,
  borderColor: 'black',
};

export const ShapeList = ({ shapes }: { shapes: { token: string; value: number }[] }) =>
  shapes.map(({ token, value }) => (
    <TokenRow key={value} label={`${token} - ${value}px`}>
      <View style={[box, { borderTopLeftRadius: value }]} />
    </TokenRow>
  ));
