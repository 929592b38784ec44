import { type ComponentRef, type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { enterLayer, useReaderProps } from '../../platform/layers';
import { useDarkLayer } from './clockStyle';
import { onMakeWay } from './makeWay';

/** The levels of all layers: higher ones lie above lower ones. The screens are level 0. */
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
  /** Fills the window with a dark ground. */
  isDark?: boolean;
  /** Shows something of the screen below, and so closes when a link is followed. */
  makesWay?: boolean;
  /** The back button, or Escape. A layer that must stay does without. */
  onClose?: () => void;
  children: ReactNode;
}

/**
 * A surface above the screens. Draw it only while it is open, or on its way out: once it is neither modal nor closable any
 * more it takes no press, which is meant for what comes into view.
 */
export function Layer({
  level,
  modal = false,
  closable,
  isDark = false,
  makesWay,
  onClose,
  children,
}: LayerProps) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const close = useEffectEvent(() => onClose?.());
  const isOpen = closable ?? modal;
  const [wasOpen, setWasOpen] = useState(isOpen);
  if (isOpen && !wasOpen) setWasOpen(true);
  const isLeaving = wasOpen && !isOpen;
  useDarkLayer(isDark && !isLeaving);
  useEffect(() => (makesWay ? onMakeWay(() => close()) : undefined), [makesWay]);
  useEffect(
    () => enterLayer({ level, modal, closable, isLeaving, close: () => close(), element: view.current }),
    [level, modal, closable, isLeaving],
  );
  return (
    <View
      ref={view}
      {...useReaderProps(level, modal)}
      onAccessibilityEscape={onClose} // two fingers that draw a Z for VoiceOver
      pointerEvents={isLeaving ? 'none' : 'box-none'}
      style={[StyleSheet.absoluteFill, { zIndex: level }]}
    >
      {children}
    </View>
  );
}
