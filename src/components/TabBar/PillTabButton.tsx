import { View } from 'react-native';

import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { Icon } from '../../baseComponents/Icon/Icon';
import { shadowStyle } from '../../baseComponents/shadow';
import { TextComponent } from '../../baseComponents/Text/TextComponent';
import { useTheme } from '../../baseComponents/theme';
import { useT } from '../../locales/i18n';
import { networkSelector, useNetworkStore } from '../../store/networkStore';
import { tabTextVariants, type TabButtonProps } from './tabButtonProps';

export type PillType = 'primary' | 'secondary' | 'neutral';

export interface PillTabButtonProps extends TabButtonProps {
  type?: PillType;
  /** At the end of the label, with a press of its own. */
  icon?: string;
  onPressIcon?: () => void;
  /** Where all pills are filled, which one is the active one. */
  'aria-selected'?: boolean;
}

/** A tab as a pill. */
export function PillTabButton({
  testID,
  children,
  style,
  isSelected = true,
  type = 'neutral',
  size = 'medium',
  useI18n,
  disabled,
  onPress,
  icon,
  onPressIcon,
  'aria-selected': isActive = isSelected,
}: PillTabButtonProps) {
  const t = useT();
  const { colors, elevations } = useTheme();
  const isOnline = useNetworkStore(networkSelector.getIsInternetReachable);
  const isDisabled = !isOnline || disabled;
  const looks = {
    primary: [colors.purple2, colors.purple50],
    secondary: [colors.blue2, colors.blue50],
    neutral: [colors.neutral2, colors.neutral40],
  };
  const [fill, label] = isSelected ? looks[type] : [undefined, colors.neutral40];
  return (
    <View
      style={[
        { flexDirection: 'row', alignItems: 'center', borderRadius: 100, backgroundColor: fill },
        isSelected && shadowStyle(elevations.e1),
        style,
      ]}
    >
      <TouchableFade
        role="tab"
        aria-selected={isActive}
        testID={`${testID}-${isSelected ? 'selected' : 'notselected'}`}
        disabled={isDisabled}
        hitSlop={{ top: 8, bottom: 8 }}
        onPress={onPress}
        style={{ paddingHorizontal: 12, paddingVertical: 4 }}
      >
        <TextComponent variant={tabTextVariants[size]} useI18n={useI18n} color={label}>
          {children}
        </TextComponent>
      </TouchableFade>
      {onPressIcon && (
        <TouchableFade
          aria-label={t('common:text_remove')}
          testID="tag.icon"
          disabled={isDisabled}
          hitSlop={{ top: 14, bottom: 14, left: 4, right: 8 }}
          onPress={onPressIcon}
          style={{ paddingRight: 12 }}
        >
          <Icon icon={icon} size={12} tintColor={colors.neutral80} />
        </TouchableFade>
      )}
    </View>
  );
}
