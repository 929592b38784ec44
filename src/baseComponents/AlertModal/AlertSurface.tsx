import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { FadeIn } from '../animation/FadeIn';
import { Layer, layerLevels } from '../layer/Layer';
import { dismissAlert } from './alertActions';

interface AlertSurfaceProps {
  color: string;
  isDismissible?: boolean;
  children: ReactNode;
}

/** Dims the app around an alert. */
export function AlertSurface({ color, isDismissible, children }: AlertSurfaceProps) {
  const close = isDismissible ? dismissAlert : undefined;
  return (
    <Layer level={layerLevels.alert} modal onClose={close}>
      <FadeIn duration={500} style={[styles.surface, { backgroundColor: color }]}>
        <Pressable
          testID="alert_modal.outside"
          aria-hidden
          tabIndex={-1}
          style={StyleSheet.absoluteFill}
          onPress={close}
        />
        {children}
      </FadeIn>
    </Layer>
  );
}

const styles = StyleSheet.create({
  surface: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
