// Where views lie, by their styles, as far as this app uses them. All letters are equally wide.
import type { View } from './screen.ts';
import * as style from './styles.ts';
import type { Direction, Props, Sizes } from './styles.ts';

/** What a view is given of one direction: exactly this, or at the most. Lists give their content no end. */
interface Room {
  size: number;
  isExact: boolean;
}
type Rooms = Record<Direction, Room>;
interface Laid extends Sizes {
  /** Nothing for a part of a text, which fills it. */
  children: ({ x: number; y: number; laid: Laid } | undefined)[];
}
/** A view in a line of others. */
interface Item {
  at: number;
  own: Props;
  margin: ReturnType<typeof style.marginsOf>;
  /** Along the line. */
  size: number;
  /** Across the line, if it names that itself. */
  across?: number;
  align: string;
  isStretched: boolean;
  laid: Laid;
}

const exactly = (size: number): Room => ({ size: Math.max(size, 0), isExact: true });
const atMost = (size: number): Room => ({ size: Math.max(size, 0), isExact: false });
const none: Laid = { width: 0, height: 0, children: [] };
const letterWidth = 0.52; // of the font's size

const isList = ({ name }: View) => name.endsWith('ScrollView');
const isField = ({ name }: View) => name.includes('TextInput');
/** They fill what they lie in, whatever their style says. */
const isLoose = ({ name }: View, { position }: Props) => position === 'absolute' || name === 'RNSScreen';

function* partsOf(view: View, size: number): Generator<{ text: string; size: number; inline?: View }> {
  for (const child of view.children) {
    if (child.name === 'RCTRawText') yield { text: String(child.props.text ?? ''), size };
    else if (child.name === 'RCTVirtualText') yield* partsOf(child, child.props.fontSize ?? size);
    else yield { text: '', size, inline: child };
  }
}

export function createLayout(propsOf: (view: View) => Props) {
  /** What hears gestures has no place of its own: it lies where the one view in it would. */
  const heldBy = (view: View) => (propsOf(view).display === 'contents' ? view.children[0] : undefined);
  const placeOf = (view: View): Props => propsOf(heldBy(view) ?? view);

  const known = new WeakMap<View, Map<string, Laid>>();

  function layText(view: View, props: Props, width: Room): Laid {
    const fontSize = Number(props.fontSize ?? 14);
    const lines = [0];
    const children: Laid['children'] = [];
    const written = {
      text: String(props.text || props.placeholder || ''),
      size: fontSize,
      inline: undefined,
    };
    let lineHeight = Number(props.lineHeight ?? fontSize * 1.2);
    for (const { text, size, inline } of isField(view) ? [written] : partsOf(view, fontSize)) {
      for (const [at, line] of text.split('\n').entries()) {
        if (at) lines.push(0);
        lines[lines.length - 1]! += line.length * size * letterWidth;
      }
      if (!inline) continue;
      const laid = lay(inline, { width: atMost(width.size), height: atMost(Infinity) });
      const at = view.children.indexOf(inline);
      if (at >= 0) children[at] = { x: Math.min(lines.at(-1)!, width.size - laid.width), y: 0, laid };
      lines[lines.length - 1]! += laid.width;
      lineHeight = Math.max(lineHeight, laid.height);
    }
    const isOneLine = isField(view) && !props.multiline && !view.name.includes('Multiline');
    const most = isOneLine ? 1 : Number(props.numberOfLines) || Infinity;
    const drawn = lines.reduce((sum, line) => sum + Math.max(Math.ceil(line / width.size), 1), 0);
    return {
      width: Math.min(Math.max(...lines), width.size),
      height: Math.min(drawn, most) * lineHeight,
      children,
    };
  }

  function layOut(view: View, rooms: Rooms): Laid {
    const held = heldBy(view);
    if (held) {
      const laid = lay(held, rooms);
      return { width: laid.width, height: laid.height, children: [{ x: 0, y: 0, laid }] };
    }
    const props = propsOf(view);
    const insets = style.insetsOf(props, rooms.width.size);
    const inside = (direction: Direction): Room => ({
      ...rooms[direction],
      size: Math.max(rooms[direction].size - insets[direction].both, 0),
    });
    const room = { width: inside('width'), height: inside('height') };
    const finish = ({ width, height, children }: Laid): Laid => ({
      width: rooms.width.isExact ? rooms.width.size : width + insets.width.both,
      height: rooms.height.isExact ? rooms.height.size : height + insets.height.both,
      children: Array.from(
        children,
        (one) => one && { ...one, x: one.x + insets.width.start, y: one.y + insets.height.start },
      ),
    });
    if (view.name.startsWith('RNSVG')) return finish(none);
    if (view.name === 'RCTText' || isField(view)) return finish(layText(view, props, room.width));

    const isRow = String(props.flexDirection).startsWith('row');
    const [main, cross]: [Direction, Direction] = isRow ? ['width', 'height'] : ['height', 'width'];
    if (isList(view)) room[main] = atMost(Infinity);
    const whole: Sizes = { width: room.width.size, height: room.height.size };
    const gaps = [props.columnGap ?? props.gap, props.rowGap ?? props.gap].map((gap) => Number(gap) || 0);
    const [gap, lineGap] = (isRow ? gaps : gaps.reverse()) as [number, number];

    const roomsFor = (along: Room, across: Room) => ({ [main]: along, [cross]: across }) as Rooms;
    const outside = ({ margin }: Item, direction: Direction) =>
      margin[direction].start + margin[direction].end;
    const lengthFor = (line: Item[]) =>
      line.reduce((sum, one) => sum + one.size + outside(one, main), Math.max(line.length - 1, 0) * gap);
    const layItem = (item: Item, along: Room, isAcrossKnown: boolean) => {
      const left = whole[cross] - outside(item, cross);
      const across =
        item.across === undefined
          ? { size: Math.max(left, 0), isExact: item.isStretched && isAcrossKnown }
          : exactly(item.across);
      return fit(view.children[item.at]!, item.own, roomsFor(along, across), whole);
    };

    const items: Item[] = [];
    for (const [at, child] of view.children.entries()) {
      const own = placeOf(child);
      if (own.display === 'none' || isLoose(child, own)) continue;
      const margin = style.marginsOf(own, whole.width);
      const { [main]: named, [cross]: across } = style.sizesOf(own, whole);
      const align =
        own.alignSelf && own.alignSelf !== 'auto' ? own.alignSelf : (props.alignItems ?? 'stretch');
      const isStretched = align === 'stretch' && across === undefined && !margin[cross].autos.includes(true);
      const item: Item = { at, own, margin, size: 0, across, align, isStretched, laid: none };
      const size =
        style.basisOf(own, whole[main]) ??
        named ??
        layItem(item, atMost(whole[main] - outside(item, main)), room[cross].isExact)[main];
      item.size = style.clamp(size, own, main, whole[main]);
      items.push(item);
    }
    const lines: Item[][] = [[]];
    for (const item of items) {
      const line = lines.at(-1)!;
      const isFull = line.length > 0 && lengthFor([...line, item]) > whole[main] + 0.01;
      if (props.flexWrap === 'wrap' && isFull) lines.push([item]);
      else line.push(item);
    }

    /** Gives the views of a line what is left, or takes from them what is missing. */
    function stretch(line: Item[], length: number) {
      let free = length - lengthFor(line);
      const weigh = (one: Item) => (free > 0 ? style.growOf(one.own) : style.shrinkOf(one.own) * one.size);
      const flexible = new Set(line.filter(weigh));
      while (flexible.size && Math.abs(free) > 0.01) {
        const total = [...flexible].reduce((sum, one) => sum + weigh(one), 0);
        const wanted = [...flexible].map((one) => [one, one.size + (free * weigh(one)) / total] as const);
        for (const [one, size] of wanted) {
          const fitting = style.clamp(Math.max(size, 0), one.own, main, whole[main]);
          if (fitting !== size) flexible.delete(one);
          one.size = fitting;
        }
        const left = length - lengthFor(line);
        if (left > 0 !== free > 0) break;
        free = left;
      }
    }

    const children: Laid['children'] = view.children.map(() => ({ x: 0, y: 0, laid: none }));
    const inner = { ...none, children };
    for (const line of lines) {
      const length = room[main].isExact ? whole[main] : lengthFor(line);
      stretch(line, length);
      const isOnly = lines.length === 1 && room[cross].isExact;
      for (const one of line) one.laid = layItem(one, exactly(one.size), isOnly);
      const across = isOnly
        ? whole[cross]
        : Math.max(0, ...line.map((one) => one.laid[cross] + outside(one, cross)));
      for (const one of line.filter(({ isStretched }) => isStretched && !isOnly)) {
        one.across = style.clamp(across - outside(one, cross), one.own, cross, whole[cross]);
        one.laid = layItem(one, exactly(one.size), true);
      }

      const spare = Math.max(length - lengthFor(line), 0);
      const autos = line.flatMap(({ margin }) => margin[main].autos).filter(Boolean).length;
      const [start, between] = autos ? [0, 0] : style.shareOf(props.justifyContent, spare, line.length);
      let along = start;
      if (line !== lines[0]) inner[cross] += lineGap;
      for (const one of String(props.flexDirection).endsWith('reverse') ? line.toReversed() : line) {
        const { margin, laid, align } = one;
        const [before, after] = margin[main].autos.map((isAuto) => (isAuto ? spare / autos : 0));
        along += margin[main].start + before!;
        const over = across - laid[cross] - outside(one, cross);
        const [above, below] = margin[cross].autos;
        const how = above ? (below ? 'center' : 'flex-end') : align;
        const down = inner[cross] + margin[cross].start + style.shareOf(how, over, 1)[0];
        children[one.at] = { x: isRow ? along : down, y: isRow ? down : along, laid };
        along += laid[main] + margin[main].end + after! + gap + between;
      }
      inner[cross] += across;
      inner[main] = Math.max(inner[main], length);
    }

    const result = finish(inner);
    if (isList(view)) {
      result.width = Math.min(result.width, rooms.width.size);
      result.height = Math.min(result.height, rooms.height.size);
    }
    for (const [at, child] of view.children.entries()) {
      const own = placeOf(child);
      if (own.display === 'none' || !isLoose(child, own)) continue;
      result.children[at] = layLoose(child, child.name === 'RNSScreen' ? { inset: 0 } : own, view, result);
    }
    return result;
  }

  /** A view that lies in no line, but where its own style says. */
  function layLoose(child: View, own: Props, view: View, around: Sizes) {
    const props = propsOf(view);
    const borders = { width: style.bordersOf(props, 'width'), height: style.bordersOf(props, 'height') };
    const insets = style.insetsOf(props, around.width);
    const whole = {
      width: around.width - borders.width.start - borders.width.end,
      height: around.height - borders.height.start - borders.height.end,
    };
    const margin = style.marginsOf(own, whole.width);
    const named = style.sizesOf(own, whole);
    const roomFor = (direction: Direction): Room => {
      const size = named[direction];
      if (size !== undefined) return exactly(size);
      const { start, end } = style.endsOf(own, direction, whole[direction]);
      const outside = margin[direction].start + margin[direction].end;
      const left = whole[direction] - (start ?? 0) - (end ?? 0) - outside;
      return start !== undefined && end !== undefined ? exactly(left) : atMost(left);
    };
    const laid = fit(child, own, { width: roomFor('width'), height: roomFor('height') }, whole);
    const startOf = (direction: Direction) => {
      const { start, end } = style.endsOf(own, direction, whole[direction]);
      if (start !== undefined) return borders[direction].start + start + margin[direction].start;
      const free = around[direction] - laid[direction];
      if (end !== undefined) return free - borders[direction].end - end - margin[direction].end;
      const isMain = String(props.flexDirection).startsWith('row') === (direction === 'width');
      const how = isMain ? props.justifyContent : (own.alignSelf ?? props.alignItems);
      const spare = free - insets[direction].both;
      return insets[direction].start + margin[direction].start + style.shareOf(how, spare, 1)[0];
    };
    return { x: startOf('width'), y: startOf('height'), laid };
  }

  /** Within the limits that its style sets. */
  function fit(view: View, own: Props, rooms: Rooms, whole: Sizes): Laid {
    const ratio = Number(own.aspectRatio) || 0;
    const height =
      ratio && rooms.width.isExact && !rooms.height.isExact
        ? exactly(rooms.width.size / ratio)
        : rooms.height;
    const laid = lay(view, { width: rooms.width, height });
    const within = (direction: Direction) =>
      rooms[direction].isExact
        ? laid[direction]
        : style.clamp(laid[direction], own, direction, whole[direction]);
    const sizes = { width: within('width'), height: within('height') };
    if (sizes.width === laid.width && sizes.height === laid.height) return laid;
    return lay(view, { width: exactly(sizes.width), height: exactly(sizes.height) });
  }

  function lay(view: View, rooms: Rooms): Laid {
    const sizes = known.get(view) ?? new Map<string, Laid>();
    known.set(view, sizes);
    const key = JSON.stringify(rooms);
    const laid = sizes.get(key) ?? layOut(view, rooms);
    sizes.set(key, laid);
    return laid;
  }

  return {
    lay: (view: View, { width, height }: Sizes) =>
      lay(view, { width: exactly(width), height: exactly(height) }),
    /** A style has changed past React: that of the last of these, each of which holds the next. */
    forget: (path: View[]) => path.forEach((view) => known.delete(view)),
  };
}
