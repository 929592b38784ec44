import {
  Component,
  memo,
  type ReactElement,
  type ReactNode,
  startTransition,
  useEffect,
  useEffectEvent,
  useId,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';

import { createEndCheck } from './endCheck';
import { type FeedListProps, rowGap } from './feedListProps';
import { PullToRefresh } from './PullToRefresh';

// Pixels: how far ahead rows are drawn and pages asked for.
const rowsAhead = 1500;
const pagesAhead = 3000;
const typicalHeight = 550;
/** What is drawn in the first frame. */
const firstPart = 500;
/** Who sees so little below the window's edge is at the end. */
const nearEnd = 40;

const rowOf = (list: Element | null, id: string) => list?.querySelector(`[data-row="${CSS.escape(id)}"]`);

interface KeepsPlaceProps {
  data: string[];
  box: { readonly current: HTMLElement | null };
  /** Also at the very top, where new rows show otherwise. */
  isWanted: boolean;
  /** Told whether the list was there before. */
  draw: (isLater: boolean) => ReactNode;
}

/** When older rows come in front of the first one, what one reads stays where it is. Only a class can look before they are drawn. */
class KeepsPlace extends Component<KeepsPlaceProps> {
  private isThere = false;
  override componentDidMount() {
    this.isThere = true;
  }
  override getSnapshotBeforeUpdate({ data: before }: KeepsPlaceProps) {
    const { data, box, isWanted } = this.props;
    if (!isWanted && !box.current?.scrollTop) return null;
    const [first = ''] = before;
    if (!first || data[0] === first || !data.includes(first)) return null;
    const row = rowOf(box.current, first);
    return row && { row, top: row.getBoundingClientRect().top };
  }
  override componentDidUpdate(_: KeepsPlaceProps, __: unknown, kept?: { row: Element; top: number } | null) {
    const list = this.props.box.current;
    if (kept && list) list.scrollTop += kept.row.getBoundingClientRect().top - kept.top;
  }
  override render() {
    return this.props.draw(this.isThere);
  }
}

type Listener = (entry: IntersectionObserverEntry) => void;
type Watch = (element: Element, listener: Listener) => () => void;

/** Reports when an element comes within `margin` pixels of the list's visible part, and when it leaves. */
function createWatch(listId: string, margin: number): Watch {
  const listeners = new Map<Element, Listener>();
  let observer: IntersectionObserver | undefined;

  function start() {
    const root = document.getElementById(listId);
    return new IntersectionObserver(
      (entries) => {
        // Under another screen the list has no size and every row seems far away.
        if (!root?.clientHeight) return;
        // A transition is drawn in slices, between the frames of the scroll.
        for (const entry of entries) startTransition(() => listeners.get(entry.target)?.(entry));
      },
      { root, rootMargin: `${margin}px 0px` },
    );
  }

  return (element, listener) => {
    observer ??= start();
    listeners.set(element, listener);
    observer.observe(element);
    return () => {
      listeners.delete(element);
      observer?.unobserve(element);
    };
  };
}

/**
 * All rows stand in the normal flow, so the browser keeps the scroll position by itself.
 * A row far from the screen is an empty box of the height that it had.
 */
export function FeedList({
  ref,
  data,
  renderItem,
  onEndReached,
  onScrollY,
  onFirstRows,
  refreshing = false,
  onRefresh,
  refreshOffset = 0,
  scrollEnabled = true,
  gap = rowGap,
  rowHeight = typicalHeight,
  drawsNew = false,
  keepsPosition = false,
  role = 'feed',
  header,
  footer,
  empty,
  testID,
}: FeedListProps) {
  const id = useId();
  const box = useRef<HTMLDivElement>(null);
  const [watchRow] = useState(() => createWatch(id, rowsAhead));
  const [watchEnd] = useState(() => createWatch(id, pagesAhead));
  useImperativeHandle(ref, () => ({
    scrollToTop: (isAnimated = true) => {
      const list = box.current;
      if (!list) return;
      // From far below only the last part is a move: hundreds of rows would be drawn for nothing.
      if (isAnimated) list.scrollTop = Math.min(list.scrollTop, 2 * list.clientHeight);
      list.scrollTo({ top: 0, behavior: isAnimated ? 'smooth' : 'instant' });
    },
    scrollToEnd: (isAnimated = true) => {
      const list = box.current;
      list?.scrollTo({ top: list.scrollHeight, behavior: isAnimated ? 'smooth' : 'instant' });
    },
    scrollToRow: (row, isAnimated = true) =>
      rowOf(box.current, row)?.scrollIntoView({
        block: 'center',
        behavior: isAnimated ? 'smooth' : 'instant',
      }),
  }));
  // A keyboard or a field that grows takes room from below: who is at the end stays there.
  useEffect(() => {
    const list = box.current;
    if (!drawsNew || !list) return;
    let height = 0; // the observer tells it at once; asked for here, it would hold up the first picture
    const observer = new ResizeObserver(() => {
      const isAtEnd = height > 0 && list.scrollTop + height > list.scrollHeight - nearEnd;
      if (isAtEnd && list.clientHeight < height) list.scrollTop = list.scrollHeight;
      height = list.clientHeight;
    });
    observer.observe(list);
    return () => observer.disconnect();
  }, [drawsNew]);
  const hasRows = data.length > 0;
  const tellFirstRows = useEffectEvent(() => onFirstRows?.());
  useEffect(() => {
    if (hasRows) tellFirstRows();
  }, [hasRows]);

  const [checkEnd] = useState(createEndCheck);
  const scroll = ({ currentTarget: list }: React.UIEvent) => {
    onScrollY?.(list.scrollTop);
    checkEnd(
      () => (list.clientHeight ? list.scrollHeight - list.scrollTop - list.clientHeight : Infinity),
      onEndReached,
    );
  };
  return (
    <div
      ref={box}
      id={id}
      data-testid={testID}
      onScroll={scroll}
      style={{
        flex: 1,
        minHeight: 0,
        overflowY: scrollEnabled ? 'auto' : 'hidden',
        overscrollBehavior: 'contain',
      }}
    >
      {onRefresh && (
        <PullToRefresh box={box} refreshing={refreshing} onRefresh={onRefresh} offset={refreshOffset} />
      )}
      {header}
      {hasRows ? null : empty}
      <div role={role} aria-busy={refreshing}>
        <KeepsPlace
          data={data}
          box={box}
          isWanted={keepsPosition}
          draw={(isLater) =>
            data.map((item, index) => (
              <Row
                key={item}
                id={item}
                role={role === 'feed' ? 'article' : 'listitem'}
                gap={gap}
                // Some short rows fill the screen at once; the others wait for their turn.
                height={index * rowHeight < firstPart || (drawsNew && isLater) ? null : rowHeight}
                renderItem={renderItem}
                watch={watchRow}
              />
            ))
          }
        />
      </div>
      <End key={data.length} watch={watchEnd} onReached={onEndReached} />
      {footer}
    </div>
  );
}

interface RowProps {
  id: string;
  role: string;
  gap: number;
  /** Until it is drawn; null draws it at once. */
  height: number | null;
  renderItem: (id: string) => ReactElement;
  watch: Watch;
}

const Row = memo(function Row({ id, role, gap, height, renderItem, watch }: RowProps) {
  const ref = useRef<HTMLDivElement>(null);
  const [emptyHeight, setEmptyHeight] = useState(height);
  const isDrawn = emptyHeight === null;

  // What has the focus stays until it has lost it: keys go on from there.
  const heightFarAway = useRef<number>(null);
  useEffect(
    () =>
      watch(ref.current!, ({ target, isIntersecting, boundingClientRect }) => {
        heightFarAway.current = isIntersecting ? null : boundingClientRect.height;
        setEmptyHeight(target.contains(document.activeElement) ? null : heightFarAway.current);
      }),
    [watch],
  );

  return (
    <div
      ref={ref}
      role={isDrawn ? role : undefined}
      data-row={id}
      // flow-root: the height includes the margins of what stands inside.
      style={{ display: 'flow-root', height: emptyHeight ?? undefined, marginBottom: gap }}
      onBlur={({ currentTarget, relatedTarget }) => {
        if (!currentTarget.contains(relatedTarget)) setEmptyHeight(heightFarAway.current);
      }}
    >
      {isDrawn && renderItem(id)}
    </div>
  );
});

/** Mounted anew for each page, so that it reports again when a page was too short to push it away. */
function End({ watch, onReached }: { watch: Watch; onReached?: () => void }) {
  const ref = useRef<HTMLDivElement>(null);
  const reach = useEffectEvent(() => onReached?.());
  useEffect(() => watch(ref.current!, (entry) => entry.isIntersecting && reach()), [watch]);
  return <div ref={ref} style={{ height: 1 }} />;
}
