import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { BackHandler, Platform } from 'react-native';

/** Android's back button does what the panel's own does, while its screen is the one in front. */
export function useBackPress(onBack?: () => void) {
  const screen = useContext(NavigationContext);
  const press = useEffectEvent(() => {
    if (!onBack || screen?.isFocused() === false) return false;
    onBack();
    return true;
  });
  useEffect(() => {
    if (Platform.OS !== 'android') return undefined;
    const listener = BackHandler.addEventListener('hardwareBackPress', () => press());
    return () => listener.remove();
  }, []);
}
