import { use } from 'react';
import { ScrollView, type ScrollViewProps, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/** Scrolls a page down to the window's lower edge. It ends above the strip or the buttons that phones have there. */
export function PageScroll({ children, ...props }: ScrollViewProps) {
  const strip = use(SafeAreaInsetsContext)?.bottom ?? 0;
  return (
    <ScrollView {...props}>
      {children}
      {strip > 0 && <View style={{ height: strip }} />}
    </ScrollView>
  );
}
