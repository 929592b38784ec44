import {
  Platform,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';

import { maxColumnWidth } from '../../baseComponents/dimension';
import { SvgPicture } from '../../baseComponents/icons/SvgPicture';
import { light } from '../../baseComponents/theme';
import { preventDoubleTap } from '../../utils/preventDoubleTap';
import { InlineText } from './InlineText';
import type { BlockNode, InlineNode } from './nodes';
import { showPanel } from './showPanel';
import { textStyles } from './styles';

type Table = Extract<BlockNode, { kind: 'table' }>;

const columnInPlace = 96;
const columnInFull = 192;
const heightInPlace = 300;
const sides = { '': 'left', left: 'left', center: 'center', right: 'right' } as const;

function Rows({ table, rows, columns }: { table: Table; rows: InlineNode[][][]; columns: number }) {
  return rows.map((cells, place) => (
    <View key={place} style={[styles.row, place < rows.length - 1 && styles.line]}>
      {cells.slice(0, columns).map((cell, column) => (
        <View key={column} style={[styles.cell, column < Math.min(cells.length, columns) - 1 && styles.edge]}>
          <Text
            style={[
              textStyles.base,
              cells === table.rows[0] && textStyles.tableHeader,
              { textAlign: sides[table.align[column] ?? ''] },
            ]}
          >
            <InlineText nodes={cell} />
          </Text>
        </View>
      ))}
    </View>
  ));
}

const columnsOf = ({ rows }: Table) => rows[0]?.length ?? 0;
/** How many columns stand beside each other on a screen of this width. */
const mostColumns = (width: number) => Math.max(Math.floor(width / columnInPlace), 2);

function TableDetail({ table }: { table: Table }) {
  const { width } = useWindowDimensions();
  const columns = columnsOf(table);
  const fits = columns === 3 || columns === 4;
  return (
    <ScrollView testID="table.screen">
      <ScrollView horizontal testID="table.scroll_view">
        <View
          style={[
            styles.frame,
            { width: fits ? width : Math.min(columns, mostColumns(width)) * columnInFull },
          ]}
        >
          <Rows table={table} rows={table.rows} columns={columns} />
        </View>
      </ScrollView>
    </ScrollView>
  );
}

const open = preventDoubleTap((table: Table) => showPanel(<TableDetail table={table} />, 'Table'));

/** The beginning of a table; a press shows all of it. */
export function MarkdownTable({ table }: { table: Table }) {
  const { width, height } = useWindowDimensions();
  const most = mostColumns(Math.min(width, maxColumnWidth));
  const columns = Math.min(columnsOf(table), most);
  const fits = columns === 2 || columns === 3 || (columns === 4 && width > height);
  // The header row is left to the full view; a table that has nothing else shows it.
  const rows = table.rows.length > 1 ? table.rows.slice(1, most) : table.rows;
  const tableWidth = columns === 1 ? columnInFull : columns * columnInPlace;
  const hasMoreColumns = columnsOf(table) > columns;
  return (
    <Pressable
      role="button"
      testID="markdown_table"
      style={[styles.preview, !fits && styles.narrow]}
      onPress={() => open(table)}
    >
      <View style={[styles.frame, styles.cut, fits ? styles.full : { width: tableWidth }]}>
        <Rows table={table} rows={rows} columns={columns} />
        {hasMoreColumns && <View style={[styles.fade, styles.fadeRight]} />}
        {table.rows.length > rows.length && <View style={[styles.fade, styles.fadeBottom]} />}
      </View>
      <View testID="markdown_table.expand.button" style={styles.expand}>
        <SvgPicture name="iconExpandOutlined" width={14} height={14} fill={light.colors.blue50} />
      </View>
    </Pressable>
  );
}

const { colors } = light;
const gradient = (side: 'right' | 'bottom') => {
  const image = `linear-gradient(to ${side}, ${colors.gray1}00, ${colors.gray40})`;
  return Platform.select<ViewStyle>({
    web: { backgroundImage: image },
    default: { experimental_backgroundImage: image },
  });
};
const styles = StyleSheet.create({
  preview: { paddingRight: 10, marginBottom: 12, alignItems: 'flex-start' },
  narrow: { alignSelf: 'flex-start', maxWidth: '100%' },
  frame: { borderWidth: 1, borderColor: colors.gray40 },
  cut: { maxWidth: '100%', maxHeight: heightInPlace, overflow: 'hidden' },
  full: { width: '100%' },
  fade: { position: 'absolute', right: 0, bottom: 0, opacity: 0.4, pointerEvents: 'none' },
  fadeRight: { top: 0, width: 20, ...gradient('right') },
  fadeBottom: { left: 0, height: 20, ...gradient('bottom') },
  row: { flexDirection: 'row' },
  line: { borderBottomWidth: 1, borderBottomColor: colors.gray20 },
  cell: { flex: 1, padding: 8 },
  edge: { borderRightWidth: 1, borderRightColor: colors.gray20 },
  expand: {
    position: 'absolute',
    right: 0,
    bottom: -12,
    width: 34,
    height: 34,
    borderRadius: 17,
    borderWidth: 1,
    borderColor: colors.neutral20,
    backgroundColor: colors.white,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
