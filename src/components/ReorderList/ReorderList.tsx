import { View } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import Sortable from 'react-native-sortables';

import { useT } from '../../locales/i18n';
import { useSpoken } from '../../locales/spoken';
import { moved, type ReorderListProps } from './reorderListProps';

/** Milliseconds that a finger rests on a row before it comes along. */
const hold = 100;

/** Rows that are put in order by dragging, or by the actions of a screen reader. */
export function ReorderList(props: ReorderListProps) {
  const { data, renderItem, labelOf, onReorder, onRemove, hasGrips = false, disabled = false } = props;
  const t = useT();
  const spoken = useSpoken();
  const scroll = useAnimatedRef<Animated.ScrollView>();
  const actions = [
    { name: 'up', label: spoken('moveUp'), step: -1 },
    { name: 'down', label: spoken('moveDown'), step: 1 },
    ...(onRemove ? [{ name: 'remove', label: t('common:text_remove'), step: 0 }] : []),
  ];
  const act = (id: string, name: string) => {
    if (name === 'remove') return onRemove?.(id);
    const from = data.indexOf(id);
    const to = from + (actions.find((action) => action.name === name)?.step ?? 0);
    if (!disabled && to !== from && data[to] !== undefined) onReorder(moved(data, from, to));
  };
  return (
    <Animated.ScrollView ref={scroll} testID={props.testID}>
      {props.header}
      <Sortable.Grid
        columns={1}
        data={data}
        keyExtractor={(id) => id}
        renderItem={({ item }) => (
          <View
            accessible
            accessibilityLabel={`${labelOf(item)}, ${data.indexOf(item) + 1} / ${data.length}`}
            accessibilityActions={actions}
            onAccessibilityAction={({ nativeEvent }) => act(item, nativeEvent.actionName)}
          >
            {renderItem(item)}
          </View>
        )}
        customHandle={hasGrips}
        scrollableRef={scroll}
        sortEnabled={!disabled}
        dragActivationDelay={hold}
        activeItemScale={1.02}
        inactiveItemOpacity={1}
        enableActiveItemSnap={false}
        overDrag="vertical"
        onDragEnd={({ data: order, fromIndex, toIndex }) => {
          if (fromIndex !== toIndex) onReorder(order);
        }}
      />
      {props.footer}
    </Animated.ScrollView>
  );
}
