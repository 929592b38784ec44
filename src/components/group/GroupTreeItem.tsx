import { useState } from 'react';
import { StyleSheet, type StyleProp, View, type ViewStyle } from 'react-native';

import type { GroupTreeNode } from '../../api/groupTypes';
import { FadeIn } from '../../baseComponents/animation/FadeIn';
import { Icon } from '../../baseComponents/Icon/Icon';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { colorTokens, duration } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useGroupTreeStore } from '../../store/groups/groupTreeStore';
import { GroupItem, type GroupItemProps } from './GroupItem';

export interface TreeOptions {
  /** Branches stay folded for as long as the list is there, and not only each row. */
  isUseCollapsedState?: boolean;
  /** The branches can't be folded; the lines follow the nesting. */
  isNotCollapsible?: boolean;
  /** Leaves out what has nothing inside. */
  isDisableLastItem?: boolean;
}

export interface GroupTreeItemProps extends Omit<GroupItemProps, 'style'>, TreeOptions {
  /** How deep the row lies in its list. */
  index: number;
  /** Of the row with all inside it. */
  style?: StyleProp<ViewStyle>;
  onToggle?: (item: GroupTreeNode, isCollapsed: boolean) => void;
}

/** Whether the branch is folded, and how to change that. */
function useCollapsed({ id: ownId, groupId = '', collapsed = false }: GroupTreeNode, isShared: boolean) {
  const id = ownId || groupId;
  const isFolded = useGroupTreeStore((state) => state.collapsedIds[id] ?? collapsed);
  const { setCollapsed } = useGroupTreeStore((state) => state.actions);
  const [own, setOwn] = useState(false);
  return isShared
    ? ([isFolded, (isCollapsed: boolean) => setCollapsed(id, isCollapsed)] as const)
    : ([own, setOwn] as const);
}

/** A group with those inside it, which can be folded away. */
export function GroupTreeItem(props: GroupTreeItemProps) {
  const { item, index, style, isChecked, onToggle, ...shared } = props;
  const { isUseCollapsedState = true, isNotCollapsible = false, isDisableLastItem = false } = shared;
  const [isCollapsed, setCollapsed] = useCollapsed(item, isUseCollapsedState);
  const { level = 0, children = [], joinStatus, name } = item;
  if (isDisableLastItem && !children.length) return null;

  const lines = level > 0 ? (isNotCollapsible ? index : level) : 0;
  const press = () => {
    if (isNotCollapsible) return;
    setCollapsed(!isCollapsed);
    if (joinStatus === 'JOINED') onToggle?.(item, !isCollapsed);
  };
  return (
    <View style={style}>
      <View style={tw('flex-row items-center')}>
        {Array.from({ length: lines }, (_, line) => (
          <View key={line} style={styles.line} />
        ))}
        <View style={styles.toggle}>
          {children.length > 0 && (
            <ButtonV45
              aria-label={name}
              aria-expanded={!isCollapsed}
              hitSlop={14}
              onPress={press}
              testID="group_tree_item.toggle"
            >
              <Icon
                icon={isCollapsed ? 'iconCirclePlusOutlined' : 'iconCircleMinusOutlined'}
                size={16}
                tintColor={colorTokens.colorIconSecondary}
              />
            </ButtonV45>
          )}
        </View>
        <View style={styles.row}>
          <GroupItem {...shared} item={item} isChecked={isChecked} />
        </View>
      </View>
      {!isCollapsed && children.length > 0 && (
        <FadeIn duration={duration.durationStandard}>
          {children.map((child) => (
            <GroupTreeItem
              key={`group-tree-item-${child.id}`}
              {...shared}
              item={child}
              index={index + 1}
              onToggle={onToggle}
            />
          ))}
        </FadeIn>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { width: 1, alignSelf: 'stretch', marginHorizontal: 8, backgroundColor: colorTokens.colorBorder },
  toggle: { width: 20 },
  row: { flex: 1, marginLeft: 8, paddingVertical: 8 },
});
