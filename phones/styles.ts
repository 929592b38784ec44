// What a style says of a view's size, read as the systems' layout engine reads it.
export type Props = Record<string, any>;
export type Direction = 'width' | 'height';
export type Sizes = Record<Direction, number>;

const names = {
  width: { start: 'Left', end: 'Right', both: 'Horizontal', from: 'Start', to: 'End', size: 'Width' },
  height: { start: 'Top', end: 'Bottom', both: 'Vertical', from: 'Top', to: 'Bottom', size: 'Height' },
} as const;

/** In points; nothing for `auto`, and for a part of what has no size yet. */
export function lengthOf(value: unknown, whole: number): number | undefined {
  if (typeof value === 'number') return value;
  if (typeof value !== 'string' || !/^-?[\d.]+%?$/.test(value)) return undefined;
  if (!value.endsWith('%')) return Number(value);
  return Number.isFinite(whole) ? (parseFloat(value) * whole) / 100 : undefined;
}

function edgesOf(props: Props, kind: 'padding' | 'margin', direction: Direction, whole: number) {
  const { start, end, both, from, to } = names[direction];
  const find = (side: string, logical: string) =>
    props[`${kind}${side}`] ?? props[`${kind}${logical}`] ?? props[`${kind}${both}`] ?? props[kind];
  const [first, last] = [find(start, from), find(end, to)];
  return {
    start: lengthOf(first, whole) ?? 0,
    end: lengthOf(last, whole) ?? 0,
    autos: [first === 'auto', last === 'auto'] as const,
  };
}

/** Parts count from the width around, also above and below. */
export const marginsOf = (props: Props, width: number) => ({
  width: edgesOf(props, 'margin', 'width', width),
  height: edgesOf(props, 'margin', 'height', width),
});

export function bordersOf(props: Props, direction: Direction) {
  const find = (side: string) => Number(props[`border${side}Width`] ?? props.borderWidth) || 0;
  return { start: find(names[direction].start), end: find(names[direction].end) };
}

/** Padding and border. */
export function insetsOf(props: Props, width: number) {
  const find = (direction: Direction) => {
    const [padding, border] = [edgesOf(props, 'padding', direction, width), bordersOf(props, direction)];
    const [start, end] = [padding.start + border.start, padding.end + border.end];
    return { start, end, both: start + end };
  };
  return { width: find('width'), height: find('height') };
}

/** Where it says to lie in the view around it. */
export function endsOf(props: Props, direction: Direction, whole: number) {
  const [start, end] =
    direction === 'width' ? [props.left ?? props.start, props.right ?? props.end] : [props.top, props.bottom];
  return { start: lengthOf(start ?? props.inset, whole), end: lengthOf(end ?? props.inset, whole) };
}

export function clamp(size: number, props: Props, direction: Direction, whole: number) {
  const name = names[direction].size;
  const least = lengthOf(props[`min${name}`], whole) ?? 0;
  return Math.max(Math.min(size, lengthOf(props[`max${name}`], whole) ?? Infinity), least);
}

/** The sizes that it names itself. */
export function sizesOf(props: Props, around: Sizes): Partial<Sizes> {
  const find = (direction: Direction) => {
    const named = lengthOf(props[direction], around[direction]);
    return named === undefined ? undefined : clamp(named, props, direction, around[direction]);
  };
  const { width, height } = { width: find('width'), height: find('height') };
  const ratio = Number(props.aspectRatio) || 0;
  if (ratio && width === undefined && height !== undefined) return { width: height * ratio, height };
  if (ratio && height === undefined && width !== undefined) return { width, height: width / ratio };
  return { width, height };
}

const flexOf = ({ flex }: Props) => Number(flex) || 0;
export const growOf = (props: Props) => Number(props.flexGrow ?? Math.max(flexOf(props), 0)) || 0;
export const shrinkOf = (props: Props) => Number(props.flexShrink ?? (flexOf(props) ? 1 : 0)) || 0;
export const basisOf = (props: Props, whole: number) =>
  Number.isFinite(whole)
    ? (lengthOf(props.flexBasis, whole) ?? (flexOf(props) > 0 ? 0 : undefined))
    : undefined;

/** How the room that is left in a line is shared: before the first view, and between them. */
export function shareOf(how: unknown, spare: number, count: number): [start: number, between: number] {
  switch (how) {
    case 'center':
      return [spare / 2, 0];
    case 'flex-end':
      return [spare, 0];
    case 'space-between':
      return [0, spare / Math.max(count - 1, 1)];
    case 'space-around':
      return [spare / count / 2, spare / count];
    case 'space-evenly':
      return [spare / (count + 1), spare / (count + 1)];
    default:
      return [0, 0];
  }
}
