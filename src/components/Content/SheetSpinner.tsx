import { View } from 'react-native';

import { CircleSpinner } from '../../baseComponents/Spinner/CircleSpinner';
import { tw } from '../../baseComponents/v4.5/tw';

/** Stands in a sheet until its contents are there. */
export const SheetSpinner = () => (
  <View style={[{ height: 100 }, tw('items-center justify-center')]}>
    <CircleSpinner size={24} />
  </View>
);
