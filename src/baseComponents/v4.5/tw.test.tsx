import { render, screen } from '@testing-library/react';
import { Pressable, View } from 'react-native';
import { expect, test } from 'vitest';

import { lightColors } from '../themeColors';
import { textVariants } from '../typography';
import { ButtonV45 } from './Button/ButtonV45';
import { parse } from './classes';
import { colorTokens, radius, spacingV45 } from './tokens';
import { mix, tw } from './tw';

const css = (id: string) => getComputedStyle(screen.getByTestId(id));

test('every token has its classes', () => {
  expect(Object.keys(colorTokens)).toHaveLength(53);
  expect(Object.keys(lightColors)).toHaveLength(102);
  expect(Object.keys(textVariants)).toHaveLength(35);
  for (const [name, color] of Object.entries(colorTokens)) {
    expect(parse(`bg-${name}`)).toEqual({ backgroundColor: color });
    expect(parse(`text-${name}`)).toEqual({ color });
    expect(parse(`border-b-${name}`)).toEqual({ borderBottomColor: color });
  }
  for (const [name, length] of Object.entries(spacingV45)) {
    expect(parse(`px-${name}`)).toEqual({ paddingLeft: length, paddingRight: length });
    expect(parse(`-mt-${name}`)).toEqual({ marginTop: -length });
    expect(parse(`gap-x-${name}`)).toEqual({ columnGap: length });
  }
  for (const [name, length] of Object.entries(radius)) {
    expect(parse(`rounded-tl-${name}`)).toEqual({ borderTopLeftRadius: length });
  }
});

test.each([
  ['bg-purple-70', { backgroundColor: '#4F2485' }],
  ['text-h0Medium', { fontFamily: 'Inter', fontSize: 32, lineHeight: 42, fontWeight: '500' }],
  ['text-bodyXS', { fontSize: 10, lineHeight: 15 }],
  ['w-1/2', { width: '50%' }],
  ['flex-1', { flex: 1, minWidth: 0 }],
  ['h-2.5', { height: 10 }],
  ['-top-4', { top: -16 }],
  ['rounded-full', undefined],
])('%s', (name, style) => {
  expect(parse(name)).toEqual(style ?? parse('rounded-pill'));
});

test.each([
  'constructor',
  'toString',
  'p',
  'px-huge',
  '-bg-white',
  'bg-',
  'rounded-toString',
  'text-h0Regular',
])('there is no class %s', (name) => {
  expect(() => tw(`px-4 ${name}`)).toThrow(`"${name}"`);
});

test('a later class wins, whichever is the more exact one', () => {
  expect(tw('px-4', false, 'p-2')).toEqual({
    paddingTop: 8,
    paddingRight: 8,
    paddingBottom: 8,
    paddingLeft: 8,
  });
  expect(tw('px-4', 'py-2')).toBe(tw('px-4 py-2'));
});

test("the caller's classes win over the component's, and its style over both", () => {
  render(
    <>
      <ButtonV45.Primary testID="classes" className="rounded-none" />
      <ButtonV45.Primary testID="style" className="rounded-none" style={{ borderRadius: 3 }} />
      <View testID="layers" style={[tw('px-4 rounded-lg'), mix(undefined, { padding: 0 })]} />
    </>,
  );
  expect(css('classes').borderTopLeftRadius).toBe('0px');
  expect(css('style').borderTopLeftRadius).toBe('3px');
  expect(css('layers').paddingLeft).toBe('0px');
  expect(css('layers').borderTopLeftRadius).toBe('16px');
});

test('a style may depend on a press', () => {
  render(<Pressable testID="press" style={mix('px-4', ({ pressed }) => ({ padding: pressed ? 1 : 2 }))} />);
  expect(css('press').paddingLeft).toBe('2px');
});
