import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useBesideColumn } from '../../platform/besideColumn';
import { columnStyle } from '../dimension';
import { colorTokens } from '../v4.5/tokens';

/** Screens fill a phone, and stand in the middle of anything wider. */
export function Column({ children }: { children: ReactNode }) {
  return (
    <View style={styles.window} {...useBesideColumn()}>
      <View style={[columnStyle, styles.column]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: colorTokens.colorBackgroundSurface },
  /** A thin line on both sides. On a phone it lies outside the window. */
  column: { boxShadow: `0 0 0 1px ${colorTokens.colorBorderDivider}` },
});
