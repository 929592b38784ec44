import type { ComponentType, ReactNode } from 'react';
import { Platform, type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import Smartlook, { SmartlookSensitiveView } from 'react-native-smartlook-analytics';

export async function startSessionRecording(projectKey: string) {
  await Smartlook.instance.preferences.setProjectKey(projectKey);
  await Smartlook.instance.start();
}

const Mask = SmartlookSensitiveView as ComponentType<ViewProps & { isSensitive: boolean }>;

interface SensitiveProps {
  /** Place and size of the hidden part. Android draws no borders or round corners for it. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Passwords, keys, money and identity papers: a recording shows a grey area in their place. */
export const Sensitive = ({ style, children }: SensitiveProps) =>
  // On iOS the mask takes every tap on what it holds, so it lies above that instead.
  Platform.OS === 'ios' ? (
    <View style={[styles.whole, style]}>
      {children}
      <Mask isSensitive pointerEvents="none" style={styles.above} />
    </View>
  ) : (
    <Mask isSensitive style={style}>
      {children}
    </Mask>
  );

const styles = StyleSheet.create({
  whole: { isolation: 'isolate' }, // nothing in it rises above the mask
  above: { ...StyleSheet.absoluteFill, zIndex: 999 },
});
