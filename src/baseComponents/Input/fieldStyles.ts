import { StyleSheet } from 'react-native';

import { dimension, fontFamilies } from '../theme';

export const fieldStyles = StyleSheet.create({
  text: {
    flex: 1,
    fontFamily: fontFamilies.InterRegular,
    fontSize: dimension.sizes.bodyMMedium,
    // The box around it shows the focus.
    outlineWidth: 0,
  },
});

/** What readers hear about a field beside its label. Phones know the hint by another name. */
export const describedBy = (id: string, hint: unknown, isInvalid: boolean) =>
  ({
    'aria-invalid': isInvalid,
    ...(Boolean(hint) && { 'aria-describedby': id, accessibilityHint: String(hint) }),
  }) as object;
