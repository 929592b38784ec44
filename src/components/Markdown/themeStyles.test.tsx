import { expect, it, vi } from 'vitest';

import { light } from '../../baseComponents/theme';
import { makeStyleSheetFromTheme } from './themeStyles';

it('makes styles once for each palette', () => {
  const make = vi.fn<(palette: typeof light) => { text: { color: string } }>(({ colors }) => ({
    text: { color: colors.neutral80 },
  }));
  const styles = makeStyleSheetFromTheme(make);
  const other = { ...light, colors: { ...light.colors, neutral80: '#123456' } } as unknown as typeof light;
  expect([light, light, other, other, light].map((palette) => styles(palette).text.color)).toEqual([
    light.colors.neutral80,
    light.colors.neutral80,
    '#123456',
    '#123456',
    light.colors.neutral80,
  ]);
  expect(make).toHaveBeenCalledTimes(3);
});
