import type { CSSProperties } from 'react';

import { colorTokens } from '../v4.5/tokens';

/** The look of the browser's own fields among ours. */
export const browserField: CSSProperties = {
  height: 44,
  minWidth: 0,
  flex: 1,
  padding: '0 8px',
  font: '500 16px Inter',
  color: colorTokens.colorTextBodyPrimary,
  background: colorTokens.colorBackgroundPrimary,
  border: `1px solid ${colorTokens.colorBorder}`,
  borderRadius: 12,
};
