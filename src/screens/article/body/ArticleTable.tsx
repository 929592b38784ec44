import { useEffect, useState } from 'react';
import { PixelRatio, Platform, ScrollView, useWindowDimensions, View, type ViewStyle } from 'react-native';

import { maxColumnWidth } from '../../../baseComponents/dimension';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import type { ArticleNode } from '../../../utils/articleBody';
import { ArticleBlock, type ArticleBlockProps } from './ArticleBlock';
import { holdsImage } from './ArticleParagraph';

/** Milliseconds without a change, after which the columns have found their widths. */
const settled = 500;
const narrowest = 50;
const pictureShare = 2 / 3;
/** Browsers tell whole points, and break a word that needs a part of one more. */
const spare = Platform.OS === 'web' ? 1 : 0;

/**
 * What a column is as wide as after one of its cells was measured. Phones lay out in whole pixels, so a cell can be up to
 * one wider than its column: that is no reason to grow.
 */
export const widened = (width = 0, measured: number, pixel = 1 / PixelRatio.get()) =>
  measured > width + pixel ? Math.ceil(measured) + spare : width;

interface CellPlace {
  rows: ArticleNode[];
  row: number;
  column: number;
}

const cellAt = (rows: ArticleNode[], row: number, column: number) => rows[row]?.children?.[column];
const isOff = (cell: ArticleNode | undefined, side: 'top' | 'right' | 'bottom' | 'left') =>
  cell?.borders?.[side]?.size === 0;

/** Each line between two cells is drawn once, by the lower or the right one; either can take it away. */
export function cellLines({ rows, row, column }: CellPlace): ViewStyle {
  const cell = cellAt(rows, row, column);
  const isLastColumn = column === (rows[row]?.children?.length ?? 0) - 1;
  const isLastRow = row === rows.length - 1;
  const isDrawn = {
    top: !isOff(cell, 'top') && !isOff(cellAt(rows, row - 1, column), 'bottom'),
    right: isLastColumn && !isOff(cell, 'right'),
    bottom: isLastRow && !isOff(cell, 'bottom'),
    left: !isOff(cell, 'left') && !isOff(cellAt(rows, row, column - 1), 'right'),
  };
  const corner = (isOuter: boolean) => (isOuter ? 4 : 0);
  return {
    borderColor: colorTokens.colorBorderDivider,
    borderTopWidth: Number(isDrawn.top),
    borderRightWidth: Number(isDrawn.right),
    borderBottomWidth: Number(isDrawn.bottom),
    borderLeftWidth: Number(isDrawn.left),
    borderTopLeftRadius: corner(row === 0 && column === 0),
    borderTopRightRadius: corner(row === 0 && isLastColumn),
    borderBottomLeftRadius: corner(isLastRow && column === 0),
    borderBottomRightRadius: corner(isLastRow && isLastColumn),
  };
}

/** A table that scrolls sideways. It shows once its columns are as wide as their widest cells. */
export function ArticleTable({ data, onPressImage }: ArticleBlockProps) {
  const window = useWindowDimensions();
  const [widths, setWidths] = useState<number[]>([]);
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    if (isShown) return;
    const timer = setTimeout(() => setShown(true), settled);
    return () => clearTimeout(timer);
  }, [isShown, widths]);

  const rows = data.children ?? [];
  const measure = (column: number, measured: number) =>
    setWidths((now) => {
      const width = widened(now[column], measured);
      return width === now[column] ? now : Object.assign([...now], { [column]: width });
    });
  return (
    <ScrollView horizontal style={tw('mb-small')}>
      <View role="table" style={{ opacity: isShown ? 1 : 0 }}>
        {rows.map(({ children = [] }, row) => (
          <View key={row} role="row" style={tw('flex-row')}>
            {children.map((cell, column) => {
              const fixed = data.colSizes?.[column];
              const widest = Math.min(window.width, maxColumnWidth);
              const free = {
                minWidth: narrowest,
                maxWidth: widest,
                // A picture has no width of its own: so it can be seen whole, beside a word or two.
                width: widths[column] ?? (holdsImage(cell) ? widest * pictureShare : undefined),
              };
              return (
                <View
                  key={column}
                  role="cell"
                  style={[tw('p-small'), cellLines({ rows, row, column }), fixed ? { width: fixed } : free]}
                  onLayout={
                    fixed ? undefined : ({ nativeEvent }) => measure(column, nativeEvent.layout.width)
                  }
                >
                  {cell.children?.map((block, place) => (
                    <ArticleBlock key={place} data={block} onPressImage={onPressImage} />
                  ))}
                </View>
              );
            })}
          </View>
        ))}
      </View>
    </ScrollView>
  );
}
