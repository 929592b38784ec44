import { useEffect, useState } from 'react';
import { Animated } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { useT } from '../../../locales/i18n';

interface ReloadButtonProps {
  size?: number;
  loading?: boolean;
  onPress: () => void;
}

/** Turns while something is loaded anew. */
export function ReloadButton({ size = 20, loading = false, onPress }: ReloadButtonProps) {
  const t = useT();
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!loading) return;
    const turning = Animated.loop(
      Animated.timing(turn, { toValue: 1, duration: 900, easing: (time) => time, useNativeDriver: true }),
    );
    turning.start();
    return () => {
      turning.stop();
      turn.setValue(0);
    };
  }, [loading, turn]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <Icon
        icon="iconReload"
        size={size}
        tintColor={colorTokens.colorIconDefault}
        buttonTestID="portfolio.reload"
        aria-label={t('chain:nft:label_reload')}
        onPress={() => {
          if (!loading) onPress();
        }}
      />
    </Animated.View>
  );
}
