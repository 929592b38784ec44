import { View } from 'react-native';

import { tw } from '../../tw';
import { TokenRow } from '../TokenRow';
import { type MotionEntry, MotionView } from './MotionView';

export const MotionList = ({ motions }: { motions: MotionEntry[] }) =>
  motions.map((motion) => (
    <TokenRow key={motion.token} label={`${motion.token}\n${motion.value.toString()}`}>
      <View style={tw('flex-1 flex-row')}>
        <MotionView motion={motion} />
      </View>
    </TokenRow>
  ));
