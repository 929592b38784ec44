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

import { dimension } from '../../baseComponents/dimension';
import { createEndCheck } from './endCheck';
import { type FeedListProps, rowGap } from './feedListProps';
import { PullToRefresh } from './PullToRefresh';
import { createRowWatch, type RowWatch } from './rowWatch';
import { useCoveredEnd } from './useCoveredEnd';

/** Pixels: how far ahead pages are asked for. */
const pagesAhead = 3000;
const typicalHeight = 550;
/** Pixels of the list that are drawn in the first frame. */
const firstPart = 500;
/** Pixels below the window's edge from which on a reader counts as at the end. */
const nearEnd = 40;

const rowOf = (list: Element | null, id: string) => list?.querySelector(`[data-row="${CSS.escape(id)}"]`);

interface KeepsPlaceProps {
  data: string[];
  listName?: string;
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
  override getSnapshotBeforeUpdate({ data: before, listName: nameBefore }: KeepsPlaceProps) {
    const { data, listName, box, isWanted } = this.props;
    if (listName !== nameBefore) return null;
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
  listName,
  role = 'feed',
  header,
  footer,
  empty,
  testID,
}: FeedListProps) {
  const id = useId();
  const box = useRef<HTMLDivElement>(null);
  const rows = useRef<HTMLDivElement>(null);
  const [watch] = useState(createRowWatch);
  useEffect(() => watch.start(box.current!, rows.current!), [watch]);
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
  const { covered, settle, hasStrip } = useCoveredEnd();
  const measure = useEffectEvent((list: Element) => settle(list.getBoundingClientRect().bottom));
  useEffect(() => {
    const list = box.current;
    if (!hasStrip || !list) return;
    const observer = new ResizeObserver(() => measure(list));
    observer.observe(list);
    return () => observer.disconnect();
  }, [hasStrip]);
  const hasRows = data.length > 0;
  const tellFirstRows = useEffectEvent(() => onFirstRows?.());
  useEffect(() => {
    if (hasRows) tellFirstRows();
  }, [hasRows]);

  // Keys scroll to what they can reach: a list with nothing to press in it is reached itself.
  useEffect(() => {
    const list = box.current!;
    if (list.querySelector('a, button, input, [tabindex]')) list.removeAttribute('tabindex');
    else list.tabIndex = 0;
  }, [data]);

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
        // What keys reach is scrolled clear of the bars that may lie over the list.
        scrollPadding: `${refreshOffset}px 0 ${dimension.bottomBarHeight}px`,
      }}
    >
      {onRefresh && (
        <PullToRefresh box={box} refreshing={refreshing} onRefresh={onRefresh} offset={refreshOffset} />
      )}
      {header}
      {hasRows ? null : empty}
      <div ref={rows} role={hasRows ? role : undefined} aria-busy={refreshing}>
        <KeepsPlace
          data={data}
          listName={listName}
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
                watch={watch}
              />
            ))
          }
        />
      </div>
      <End key={data.length} listId={id} onReached={onEndReached} />
      {footer}
      {covered > 0 && <div style={{ height: covered }} />}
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
  watch: RowWatch;
}

const Row = memo(function Row({ id, role, gap, height, renderItem, watch }: RowProps) {
  const ref = useRef<HTMLDivElement>(null);
  const [emptyHeight, setEmptyHeight] = useState(height);
  const isDrawn = emptyHeight === null;

  // What has the focus stays until it has lost it: keys go on from there.
  const heightFarAway = useRef<number>(null);
  useEffect(
    () =>
      watch.add(ref.current!, (isNear, lastHeight) => {
        heightFarAway.current = isNear ? null : lastHeight;
        const hasFocus = ref.current!.contains(document.activeElement);
        // A transition is drawn in slices, between the frames of the scroll.
        startTransition(() => setEmptyHeight(hasFocus ? null : heightFarAway.current));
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
function End({ listId, onReached }: { listId: string; onReached?: () => void }) {
  const ref = useRef<HTMLDivElement>(null);
  const reach = useEffectEvent(() => onReached?.());
  useEffect(() => {
    const root = document.getElementById(listId)!;
    const observer = new IntersectionObserver(
      // Under another screen the list has no size and its end seems reached.
      (entries) => root.clientHeight > 0 && entries.some(({ isIntersecting }) => isIntersecting) && reach(),
      { root, rootMargin: `${pagesAhead}px 0px` },
    );
    observer.observe(ref.current!);
    return () => observer.disconnect();
  }, [listId]);
  return <div ref={ref} style={{ height: 1 }} />;
}
