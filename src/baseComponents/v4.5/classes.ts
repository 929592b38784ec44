import { own } from '../../utils/own.ts';
import { fontWeights, textSizes, textVariants } from '../typography.ts';
import { colorPalette, colorTokens, radius, spacingV45 } from './tokens.ts';

export type Style = Record<string, unknown>;

// Every class sets longhands only, so that the later class wins on every platform:
// in React Native `paddingHorizontal` beats `padding` whichever comes last.
const SIDES = {
  '': 'Top Right Bottom Left',
  x: 'Left Right',
  y: 'Top Bottom',
  t: 'Top',
  r: 'Right',
  b: 'Bottom',
  l: 'Left',
};
const CORNERS = {
  '': 'TopLeft TopRight BottomRight BottomLeft',
  t: 'TopLeft TopRight',
  r: 'TopRight BottomRight',
  b: 'BottomLeft BottomRight',
  l: 'TopLeft BottomLeft',
  tl: 'TopLeft',
  tr: 'TopRight',
  br: 'BottomRight',
  bl: 'BottomLeft',
};
const INSET = { '': 'top right bottom left', x: 'left right', y: 'top bottom' };

const colors: Style = { ...colorTokens, transparent: 'transparent', black: '#000000' };
for (const [family, steps] of Object.entries(colorPalette)) {
  if (typeof steps === 'string') colors[family] = steps;
  else for (const [step, value] of Object.entries(steps)) colors[`${family}-${step}`] = value;
}
const radii: Style = { ...radius, none: 0, full: 9999 };

const fontSteps: Style = {};
for (const [step, [fontSize, lineHeight]] of Object.entries(textSizes))
  fontSteps[step] = { fontSize, lineHeight };
for (const [name, { fontSize, lineHeight, weight }] of Object.entries(textVariants))
  fontSteps[name] = { fontFamily: 'Inter', fontSize, lineHeight, fontWeight: fontWeights[weight] };

const all = (names: string, value: unknown): Style | undefined =>
  value === undefined ? undefined : Object.fromEntries(names.split(' ').map((name) => [name, value]));
const names = (sides: string, before: string, after = '') => sides.replace(/\w+/g, `${before}$&${after}`);
const number = (value: string) => (/^\d+(\.\d+)?$/.test(value) ? Number(value) : undefined);

/** A spacing token, a step of 4 points (`4`, `2.5`), `px`, `full`, `auto` or `1/2`; with a minus in front, the negative. */
function length(value: string, minus: boolean): unknown {
  const [, top, bottom] = /^(\d+)\/(\d+)$/.exec(value) ?? [];
  const step = /^\d+(\.5)?$/.test(value) ? Number(value) * 4 : undefined;
  const found =
    own(spacingV45, value) ??
    own({ full: '100%', auto: 'auto', px: 1 }, value) ??
    step ??
    (top ? `${(Number(top) / Number(bottom)) * 100}%` : undefined);
  return minus ? (typeof found === 'number' ? -found : undefined) : found;
}

const ALIGN = {
  start: 'flex-start',
  end: 'flex-end',
  center: 'center',
  stretch: 'stretch',
  baseline: 'baseline',
  auto: 'auto',
};
const JUSTIFY = {
  start: 'flex-start',
  end: 'flex-end',
  center: 'center',
  between: 'space-between',
  around: 'space-around',
  evenly: 'space-evenly',
};

/** Browsers would keep a text as wide as its longest word, a link say; phones don't. */
const NARROW = { minWidth: 0 };

type Rule = (value: string, minus: boolean) => Style | undefined;
const rules: Record<string, Rule> = {
  bg: (value) => all('backgroundColor', own(colors, value)),
  text: (value) =>
    (own(fontSteps, value) as Style) ??
    all('color', own(colors, value)) ??
    all('textAlign', own({ left: 'left', center: 'center', right: 'right' }, value)),
  font: (value) =>
    all('fontFamily', own({ inter: 'Inter' }, value)) ??
    all('fontWeight', own({ regular: '400', medium: '500', semibold: '600', bold: '700' }, value)),
  opacity: (value) => all('opacity', number(value) === undefined ? undefined : Number(value) / 100),
  z: (value) => all('zIndex', number(value)),
  flex: (value) => (number(value) === undefined ? undefined : { flex: number(value), ...NARROW }),
  aspect: (value) => all('aspectRatio', own({ square: 1, video: 16 / 9 }, value)),
  items: (value) => all('alignItems', own(ALIGN, value)),
  self: (value) => all('alignSelf', own(ALIGN, value)),
  justify: (value) => all('justifyContent', own(JUSTIFY, value)),
  overflow: (value) =>
    all('overflow', own({ hidden: 'hidden', visible: 'visible', scroll: 'scroll' }, value)),
};
const lengths: Record<string, string> = {
  w: 'width',
  h: 'height',
  size: 'width height',
  'min-w': 'minWidth',
  'min-h': 'minHeight',
  'max-w': 'maxWidth',
  'max-h': 'maxHeight',
  top: 'top',
  right: 'right',
  bottom: 'bottom',
  left: 'left',
  basis: 'flexBasis',
  gap: 'rowGap columnGap',
  'gap-x': 'columnGap',
  'gap-y': 'rowGap',
};
for (const [side, list] of Object.entries(SIDES)) {
  lengths[`p${side}`] = names(list, 'padding');
  lengths[`m${side}`] = names(list, 'margin');
  rules[side ? `border-${side}` : 'border'] = (value) =>
    all(names(list, 'border', 'Color'), own(colors, value)) ??
    all(names(list, 'border', 'Width'), number(value));
}
for (const [side, list] of Object.entries(INSET)) lengths[side ? `inset-${side}` : 'inset'] = list;
for (const [side, list] of Object.entries(CORNERS))
  rules[side ? `rounded-${side}` : 'rounded'] = (value) =>
    all(names(list, 'border', 'Radius'), own(radii, value));
for (const [prefix, list] of Object.entries(lengths))
  rules[prefix] = (value, minus) => all(list, length(value, minus));

const words: Record<string, Style> = {
  flex: { display: 'flex' },
  hidden: { display: 'none' },
  absolute: { position: 'absolute' },
  relative: { position: 'relative' },
  'flex-row': { flexDirection: 'row' },
  'flex-col': { flexDirection: 'column' },
  'flex-row-reverse': { flexDirection: 'row-reverse' },
  'flex-col-reverse': { flexDirection: 'column-reverse' },
  'flex-wrap': { flexWrap: 'wrap' },
  'flex-nowrap': { flexWrap: 'nowrap' },
  grow: { flexGrow: 1 },
  'grow-0': { flexGrow: 0 },
  shrink: { flexShrink: 1, ...NARROW },
  'shrink-0': { flexShrink: 0 },
  'border-dashed': { borderStyle: 'dashed' },
  'border-dotted': { borderStyle: 'dotted' },
  underline: { textDecorationLine: 'underline' },
  'line-through': { textDecorationLine: 'line-through' },
  italic: { fontStyle: 'italic' },
  uppercase: { textTransform: 'uppercase' },
  capitalize: { textTransform: 'capitalize' },
};
for (const [side, list] of Object.entries(SIDES))
  words[side ? `border-${side}` : 'border'] = all(names(list, 'border', 'Width'), 1)!;

/** The style of one class, or undefined when there is no such class. */
export function parse(name: string): Style | undefined {
  const word = own(words, name) as Style | undefined;
  if (word) return word;
  const minus = name.startsWith('-');
  const rest = minus ? name.slice(1) : name;
  for (let dash = rest.lastIndexOf('-'); dash > 0; dash = rest.lastIndexOf('-', dash - 1)) {
    const prefix = rest.slice(0, dash);
    const rule = own(rules, prefix) as Rule | undefined;
    if (rule) return minus && !own(lengths, prefix) ? undefined : rule(rest.slice(dash + 1), minus);
  }
  return undefined;
}

const SHORT: Record<string, string> = {
  padding: names(SIDES[''], 'padding'),
  paddingHorizontal: names(SIDES.x, 'padding'),
  paddingVertical: names(SIDES.y, 'padding'),
  margin: names(SIDES[''], 'margin'),
  marginHorizontal: names(SIDES.x, 'margin'),
  marginVertical: names(SIDES.y, 'margin'),
  borderWidth: names(SIDES[''], 'border', 'Width'),
  borderColor: names(SIDES[''], 'border', 'Color'),
  borderRadius: names(CORNERS[''], 'border', 'Radius'),
  inset: INSET[''],
  gap: 'rowGap columnGap',
};

/** A style prop with its shorthands written out, so that `padding: 0` beats the class `px-4`. */
export function expand(style: unknown): unknown {
  if (Array.isArray(style)) return style.map(expand);
  if (!style || typeof style !== 'object' || !Object.keys(SHORT).some((key) => key in style)) return style;
  const long: Style = {};
  for (const key in SHORT) if (key in style) Object.assign(long, all(SHORT[key]!, (style as Style)[key]));
  for (const key in style) if (!(key in SHORT)) long[key] = (style as Style)[key];
  return long;
}
