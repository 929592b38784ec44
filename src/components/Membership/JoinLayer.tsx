import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { Moving } from '../../baseComponents/animation/Moving';
import type { MovingHandle } from '../../baseComponents/animation/movingTypes';
import { Header } from '../../baseComponents/Header/Header';
import { Column } from '../../baseComponents/layer/Column';
import { Layer } from '../../baseComponents/layer/Layer';
import { onMakeWay } from '../../baseComponents/layer/makeWay';
import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { useTheme } from '../../baseComponents/theme';

interface JoinLayerProps {
  isOpen: boolean;
  isLoading: boolean;
  level: number;
  /** A key of the texts. */
  title: string;
  onClose: () => void;
  /** A link leads to a page, which it would cover. */
  onLink?: () => void;
  children: ReactNode;
}

/** Covers the screens with what a community asks of those who want to join. */
export function JoinLayer(props: JoinLayerProps) {
  const { isOpen, level, onClose, onLink = onClose } = props;
  const { colors } = useTheme();
  const moving = useRef<MovingHandle>(null);
  const [isDrawn, setIsDrawn] = useState(isOpen);
  if (isOpen && !isDrawn) setIsDrawn(true);
  // What it asked is forgotten at once, but still to be seen on its way out.
  const [kept, setKept] = useState(props);
  if (isOpen && kept !== props) setKept(props);

  useEffect(() => {
    if (isOpen) {
      Keyboard.dismiss();
      moving.current?.show();
    } else moving.current?.hide(() => setIsDrawn(false));
  }, [isOpen]);
  const makeWay = useEffectEvent(() => onLink());
  useEffect(() => (isOpen ? onMakeWay(() => makeWay()) : undefined), [isOpen]);

  if (!isDrawn) return null;
  return (
    <Layer level={level} modal={isOpen} onClose={onClose}>
      <Moving ref={moving} from={{ y: 48 }} style={styles.page}>
        <Column>
          <View style={[styles.page, { backgroundColor: colors.neutral }]}>
            <Header title={kept.title} useI18n onPressBack={onClose} />
            <View style={[styles.band, { backgroundColor: colors.neutral1 }]} />
            {kept.isLoading ? (
              <View style={styles.loading}>
                <LoadingIndicator />
              </View>
            ) : (
              kept.children
            )}
          </View>
        </Column>
      </Moving>
    </Layer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  band: { height: 16 },
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
