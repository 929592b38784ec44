import { StyleSheet } from 'react-native';

import { maxColumnWidth } from '../../baseComponents/dimension';
import { colorTokens } from '../../baseComponents/v4.5/tokens';

export const panelStyles = StyleSheet.create({
  panel: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    maxWidth: maxColumnWidth,
    alignSelf: 'center',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: colorTokens.colorBackgroundPrimary,
    boxShadow: '0 -2px 12px rgba(0, 0, 0, 0.16)',
  },
  grab: { paddingVertical: 10, alignItems: 'center' },
  handle: { width: '15%', height: 4, borderRadius: 2, backgroundColor: colorTokens.colorIconDisable },
});
