import { View } from 'react-native';

import { Pulsing } from '../../baseComponents/animation/Pulsing';
import { tw } from '../../baseComponents/v4.5/tw';
import { Block } from '../frame/Block';
import { tileGap, tileSize } from './nftSizes';

const rows = [1, 2, 3];
const Row = () => (
  <View style={[tw('flex-row'), { gap: tileGap }]}>
    <Block {...tileSize} borderRadius={8} />
    <Block {...tileSize} borderRadius={8} />
  </View>
);

/** The placeholder of the tiles of one kind. */
export const NFTPlaceholder = () => (
  <Pulsing speed={500} targetOpacityValue={0.4} style={tw('px-large pt-small')}>
    <View aria-busy style={{ gap: tileGap }}>
      {rows.map((row) => (
        <Row key={row} />
      ))}
    </View>
  </Pulsing>
);

/** The placeholder of a tab with several kinds. */
export const NFTTabPlaceholder = () => (
  <Pulsing speed={500} targetOpacityValue={0.5} style={tw('p-large')}>
    <View aria-busy style={tw('gap-large')}>
      <Block height={24} width="45%" />
      {rows.map((row) => (
        <View key={row} style={tw('gap-small')}>
          <View style={tw('flex-row justify-between')}>
            <Block height={24} width="60%" />
            <Block height={24} width={40} />
          </View>
          <Row />
        </View>
      ))}
    </View>
  </Pulsing>
);
