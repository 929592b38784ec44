import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import type { GroupTreeNode } from '../../api/groupTypes';
import { ButtonRaise } from '../../baseComponents/Button/ButtonRaise';
import { Checkbox } from '../../baseComponents/Checkbox/Checkbox';
import { useTheme } from '../../baseComponents/theme';
import { AvatarV45 } from '../../baseComponents/v4.5/Avatar/AvatarV45';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { PrivacyIcon, privacyIconSize } from '../../baseComponents/v4.5/PrivacyIcon/PrivacyIcon';
import { tw } from '../../baseComponents/v4.5/tw';
import { useSpoken } from '../../locales/spoken';
import { GroupItemName } from './PlaceName';

export interface GroupItemProps {
  item: GroupTreeNode;
  style?: StyleProp<ViewStyle>;
  onPress?: (item: GroupTreeNode) => void;
  /** Above and below the name. */
  renderItemTitle?: (item: GroupTreeNode) => ReactNode;
  renderItemExtraInfo?: (item: GroupTreeNode) => ReactNode;
  nameLines?: number;
  /** Marks what the member has not joined. */
  isShowIconDot?: boolean;
  /** Gives the row a checkbox. */
  onCheckboxPress?: (item: GroupTreeNode, isChecked: boolean) => void;
  isChecked?: boolean;
  shouldBeChecked?: (item: GroupTreeNode) => boolean;
  checkboxDisabled?: boolean;
  shouldCheckboxDisabled?: (item: GroupTreeNode) => boolean;
  /** Gives the row a menu. */
  onMenuPress?: (item: GroupTreeNode) => void;
  menuIcon?: string;
}

/** A group or community as a row of a list. */
export function GroupItem(props: GroupItemProps) {
  const { item, style, onPress, nameLines, onCheckboxPress, onMenuPress, menuIcon = 'menu' } = props;
  const { name, icon, privacy, isLinkedNft, joinStatus } = item;
  const { colors } = useTheme();
  const spoken = useSpoken();
  const isDisabled = props.checkboxDisabled || props.shouldCheckboxDisabled?.(item);
  const row = (
    <>
      <View>
        <AvatarV45 variant="large" isCircle={false} source={icon} />
        <View style={tw('absolute bottom-0 right-0')}>
          <PrivacyIcon privacy={privacy} size={privacyIconSize.SMALL} />
        </View>
      </View>
      <View style={tw('flex-1')}>
        {props.renderItemTitle?.(item)}
        <GroupItemName name={name} isLinkedNft={isLinkedNft} nameLines={nameLines} />
        {props.renderItemExtraInfo?.(item)}
      </View>
      {props.isShowIconDot && joinStatus !== 'JOINED' && (
        <View
          testID="group_item.dot"
          style={{ width: 8, height: 8, borderRadius: 4, backgroundColor: colors.blue50 }}
        />
      )}
    </>
  );
  const look = [tw('flex-1 flex-row items-center gap-small'), style] as StyleProp<ViewStyle>;
  if (!onCheckboxPress && !onMenuPress) {
    return onPress ? (
      <ButtonV45 onPress={() => onPress(item)} style={look}>
        {row}
      </ButtonV45>
    ) : (
      <View style={look}>{row}</View>
    );
  }
  // Beside the row's own button: readers reach nothing inside one.
  return (
    <View style={look}>
      {onPress ? (
        <ButtonV45 onPress={() => onPress(item)} className="flex-1 flex-row items-center gap-small">
          {row}
        </ButtonV45>
      ) : (
        row
      )}
      {onCheckboxPress && (
        <Checkbox
          aria-label={name}
          isChecked={props.isChecked || props.shouldBeChecked?.(item)}
          disabled={isDisabled ? 'disabled' : undefined}
          onPress={(isChecked) => onCheckboxPress(item, isChecked)}
        />
      )}
      {onMenuPress && (
        <ButtonRaise
          size="small"
          icon={menuIcon}
          aria-label={spoken('menu')}
          onPress={() => onMenuPress(item)}
        />
      )}
    </View>
  );
}
