import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useSpoken } from '../../../locales/spoken';
import type { BottomListRow } from '../../../store/modalTypes';
import { networkSelector, useNetworkStore } from '../../../store/networkStore';
import { TouchableFade } from '../../Button/Touchables';
import { Icon } from '../../Icon/Icon';
import { TextComponent } from '../../Text/TextComponent';
import { useTheme } from '../../theme';
import { colorTokens } from '../tokens';
import { cx, mix, tw } from '../tw';

interface BottomListItemProps extends Partial<BottomListRow> {
  index?: number;
  total?: number;
  /** The rows of a list form white cards. */
  isV45?: boolean;
  /** The last row stands apart, as a card of its own. */
  isShowPartTwo?: boolean;
}

function cardOf({ index = 0, total = 0, isV45, isShowPartTwo }: BottomListItemProps) {
  if (!isV45) return '';
  const card = 'bg-colorBackgroundPrimary mx-large';
  if (isShowPartTwo && index === total - 1) return `${card} mt-small rounded-base`;
  const first = index === 0 ? ' rounded-t-base' : '';
  const last = index === total - (isShowPartTwo ? 2 : 1) ? ' rounded-b-base' : '';
  return card + first + last;
}

/** A row of a menu in a bottom sheet. */
export function BottomListItem(props: BottomListItemProps) {
  const { title, titleProps, leftIcon, leftIconProps, rightIcon, rightIconProps, onPress, disabled } = props;
  const { loading, style, testID } = props;
  const isOnline = useNetworkStore(networkSelector.getIsInternetReachable);
  const { colors } = useTheme();
  const spoken = useSpoken();
  return (
    <TouchableFade
      testID={testID}
      activeOpacity={0.8}
      onPress={onPress}
      disabled={!isOnline || Boolean(disabled || loading) || !onPress}
      style={mix(cx('flex-row items-center py-base px-large', cardOf(props)), style)}
    >
      {leftIcon && (
        <View style={tw('mr-small')}>
          <Icon icon={leftIcon} size={24} tintColor={colorTokens.colorIconDefault} {...leftIconProps} />
        </View>
      )}
      <TextComponent
        testID="menu_item.title"
        variant="bodyMRegular"
        useI18n
        color={colorTokens.colorTextBodyPrimary}
        {...titleProps}
        style={[{ flexShrink: 1 }, titleProps?.style]}
      >
        {title}
      </TextComponent>
      {rightIcon && <Icon icon={rightIcon} size={20} {...rightIconProps} />}
      {loading && (
        <View style={[StyleSheet.absoluteFill, styles.overlay]}>
          <ActivityIndicator size="small" aria-label={spoken('loading')} color={colors.neutral20} />
        </View>
      )}
    </TouchableFade>
  );
}

const styles = StyleSheet.create({
  overlay: { backgroundColor: 'rgba(255, 255, 255, 0.5)', alignItems: 'center', justifyContent: 'center' },
});
