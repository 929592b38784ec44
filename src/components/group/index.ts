export { GroupItem, type GroupItemProps } from './GroupItem';
export { GroupList, type GroupListProps } from './GroupList';
export { GroupTreeItem, type GroupTreeItemProps } from './GroupTreeItem';
