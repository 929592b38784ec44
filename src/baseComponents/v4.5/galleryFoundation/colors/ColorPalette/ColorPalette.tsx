import { View } from 'react-native';

import { spacingV45 } from '../../../tokens';
import { tw } from '../../../tw';
import { type ColorEntry, ColorPaletteItem } from '../ColorPaletteItem';
import { fillToMultipleOf } from './paletteEntries';

const columns = 4;
const cellHeight = 100;

export function ColorPalette({ colors }: { colors: ColorEntry[] }) {
  const cells = fillToMultipleOf(colors, columns);
  const rows = Array.from({ length: cells.length / columns }, (_, row) =>
    cells.slice(row * columns, (row + 1) * columns),
  );
  const height = (cells.length * cellHeight) / columns + (cells.length * spacingV45.base) / 3;
  return (
    <View style={[tw('gap-base p-tiny'), { height }]}>
      {rows.map((row, place) => (
        <View key={place} style={tw('flex-row gap-base')}>
          {row.map((color, column) => (
            <ColorPaletteItem key={column} color={color} style={{ flex: 1, height: cellHeight }} />
          ))}
        </View>
      ))}
    </View>
  );
}
