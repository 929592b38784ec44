import { FlatList, ScrollView } from 'react-native';

import { useBottomPadding } from './sheetStyles';
import type { SheetProps } from './sheetTypes';

const fitting = { flexGrow: 0, flexShrink: 1 };
const filling = { flex: 1 };

/** The part of a sheet that scrolls. */
export function SheetContent({
  ContentComponent,
  flatListProps,
  scrollViewProps,
  childrenStyle,
  adjustToContentHeight = true,
}: SheetProps) {
  const padding = useBottomPadding();
  const style = adjustToContentHeight ? fitting : filling;
  if (flatListProps) {
    return (
      <FlatList
        {...flatListProps}
        style={[style, flatListProps.style]}
        contentContainerStyle={[padding, childrenStyle, flatListProps.contentContainerStyle]}
      />
    );
  }
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      {...scrollViewProps}
      style={[style, scrollViewProps?.style]}
      contentContainerStyle={[padding, childrenStyle, scrollViewProps?.contentContainerStyle]}
    >
      {ContentComponent}
    </ScrollView>
  );
}
