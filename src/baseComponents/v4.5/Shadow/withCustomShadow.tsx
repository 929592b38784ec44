import type { ComponentType } from 'react';
import { Platform, type StyleProp, View, type ViewStyle } from 'react-native';

import { shadowStyle } from '../../shadow';
import { colorTokens, shadowTokens } from '../tokens';

const isAndroid = Platform.OS === 'android';
const raised = [{ zIndex: 1 }, !isAndroid && shadowStyle(shadowTokens.shadow2)] as StyleProp<ViewStyle>;
const line = { height: 2, backgroundColor: colorTokens.colorBackgroundSurface };

/** Sets a header or a strip of tabs off from what scrolls below it. Android draws a line in place of the shadow. */
export const withCustomShadow = <Props extends object>(Component: ComponentType<Props>) =>
  function WithShadow(props: Props) {
    return (
      <>
        <View style={raised}>
          <Component {...props} />
        </View>
        {isAndroid && <View style={line} />}
      </>
    );
  };
