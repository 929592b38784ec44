import { View } from 'react-native';

import { TextComponentV45 } from '../../../Text/TextComponentV45';
import { tw } from '../../../tw';
import { ColorPaletteItem } from '../ColorPaletteItem';
import type { ColorGroup } from './themeGroups';

/** The colours by what they are for. It lies in a page that scrolls. */
export const ColorTheme = ({ colorGroups }: { colorGroups: ColorGroup[] }) => (
  <View style={tw('gap-base p-tiny')}>
    {colorGroups.flatMap(({ title, data }) => [
      <TextComponentV45.H5Medium key={title} role="heading">
        {title}
      </TextComponentV45.H5Medium>,
      ...data.map((color) => <ColorPaletteItem key={color.name} color={color} style={{ height: 100 }} />),
    ])}
  </View>
);
