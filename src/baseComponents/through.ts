import { StyleSheet } from 'react-native';

/** Leaves presses to what lies below, but for those on its own children. Browsers know this from style sheets alone. */
export const { through } = StyleSheet.create({ through: { pointerEvents: 'box-none' } });
