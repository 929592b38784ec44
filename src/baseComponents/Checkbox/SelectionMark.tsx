import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Icon } from '../Icon/Icon';
import { TextComponent } from '../Text/TextComponent';
import { useTheme } from '../theme';
import {
  getSelectionColors,
  type SelectionSize,
  selectionSizes,
  type SelectionState,
} from './selectionLooks';

interface SelectionMarkProps {
  state: SelectionState;
  icon: string;
  size: SelectionSize;
  label?: string;
  useI18n?: boolean;
  /** The area behind the icon, which is only an outline. */
  fill: ViewStyle;
  style?: StyleProp<ViewStyle>;
}

/** The box or circle of a selection, with its label. */
export function SelectionMark({ state, icon, size, label, useI18n, fill, style }: SelectionMarkProps) {
  const colors = getSelectionColors(useTheme(), state);
  return (
    <View style={[styles.row, style]}>
      <View style={[styles.fill, fill]} />
      <Icon icon={icon} size={selectionSizes[size].icon} tintColor={colors.icon} />
      {Boolean(label) && (
        <TextComponent
          variant={selectionSizes[size].text}
          color={colors.label}
          useI18n={useI18n}
          style={styles.label}
        >
          {label}
        </TextComponent>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  fill: { position: 'absolute', top: 2, right: 2, bottom: 2, left: 2 },
  label: { marginLeft: 8, flexShrink: 1 },
});
