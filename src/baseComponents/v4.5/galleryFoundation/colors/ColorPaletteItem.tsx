import { type StyleProp, View, type ViewStyle } from 'react-native';

import { ShadowView } from '../../Shadow/ShadowView';
import { TextComponentV45 } from '../../Text/TextComponentV45';
import { tw } from '../../tw';

export interface ColorEntry {
  name: string;
  color: string;
}

/** A colour with its name and value. Without one it only keeps its place. */
export const ColorPaletteItem = ({
  color: entry,
  style,
}: {
  color?: ColorEntry;
  style?: StyleProp<ViewStyle>;
}) => (
  <ShadowView
    variant={entry ? 'shadow7' : 'none'}
    className="rounded-base"
    style={[{ backgroundColor: entry?.color ?? 'transparent' }, style]}
  >
    {entry && (
      <View style={tw('flex-1 justify-end rounded-base overflow-hidden')}>
        <View style={tw('items-center bg-white')}>
          <TextComponentV45.BodyXSBold className="text-center">{entry.name}</TextComponentV45.BodyXSBold>
          <TextComponentV45.BodyXSRegular className="text-center">
            {entry.color}
          </TextComponentV45.BodyXSRegular>
        </View>
      </View>
    )}
  </ShadowView>
);
