import { View } from 'react-native';

import { tw } from '../../baseComponents/v4.5/tw';
import { Block } from '../../components/frame/Block';

const rows = [0, 1, 2, 3, 4];

/** The missions of a day, before they are there. */
export const MissionsSkeleton = () => (
  <>
    {rows.map((row) => (
      <View
        key={row}
        style={[tw('flex-row items-center rounded-md bg-neutral-1 p-small gap-small'), { height: 72 }]}
      >
        <Block width={28} height={28} borderRadius={14} />
        <View style={tw('flex-1 gap-small')}>
          <Block width="40%" />
          <Block width="70%" />
        </View>
        <Block width={56} height={32} />
      </View>
    ))}
  </>
);
