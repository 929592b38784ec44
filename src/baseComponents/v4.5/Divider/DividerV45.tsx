import { View } from 'react-native';

import { type Classes, tw } from '../tw';

export const DividerV45 = ({ className }: { className?: Classes }) => (
  <View style={[{ height: 1 }, tw('bg-colorBorderDivider', className)]} />
);
