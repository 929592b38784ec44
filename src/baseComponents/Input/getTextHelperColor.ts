import { own } from '../../utils/own';
import type { Theme } from '../theme';

const colors = { error: 'red40', warning: 'orange10', success: 'green50', secondary: 'neutral40' } as const;

export type HelperType = keyof typeof colors;

/** The colour of the hint under a field. */
export const getTextHelperColor = (theme: Theme, type: HelperType = 'secondary') => ({
  color: theme.colors[own(colors, type) ?? colors.secondary],
});
