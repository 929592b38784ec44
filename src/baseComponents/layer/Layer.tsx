import { type ComponentRef, type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { enterLayer } from '../../platform/layers';

/** What lies above what. The screens are level 0. */
export const layerLevels = {
  stickers: 4,
  reactions: 5,
  questions: 6,
  terms: 7,
  gallery: 8,
  sheet: 10,
  picker: 15,
  alert: 20,
  systemIssue: 30,
  toast: 40,
  connection: 50,
  video: 60,
  loading: 70,
  maintenance: 80,
  update: 90,
} as const;

interface LayerProps {
  level: number;
  /** Holds what lies below, for touches, keyboard and readers alike. */
  modal?: boolean;
  /** Is closed by the back button although what lies below can be used. */
  closable?: boolean;
  /** The back button, or Escape. A layer that must stay does without. */
  onClose?: () => void;
  children: ReactNode;
}

/** A surface above the screens. Draw it only while it is open. */
export function Layer({ level, modal = false, closable, onClose, children }: LayerProps) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const close = useEffectEvent(() => onClose?.());
  useEffect(
    () => enterLayer({ level, modal, closable, close: () => close(), element: view.current }),
    [level, modal, closable],
  );
  return (
    <View ref={view} pointerEvents="box-none" style={[StyleSheet.absoluteFill, { zIndex: level }]}>
      {children}
    </View>
  );
}
