import type { ReactNode } from 'react';

import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { TextComponent } from '../../baseComponents/Text/TextComponent';
import { useTheme } from '../../baseComponents/theme';
import { networkSelector, useNetworkStore } from '../../store/networkStore';
import { tabTextVariants, type TabButtonProps } from './tabButtonProps';

/** A tab as a word with a line below it. */
export function TabButton({
  testID,
  children,
  style,
  isSelected = true,
  size = 'medium',
  useI18n,
  disabled,
  ContentComponent,
  onPress,
}: TabButtonProps & { /** In place of the label. */ ContentComponent?: ReactNode }) {
  const { colors } = useTheme();
  const isOnline = useNetworkStore(networkSelector.getIsInternetReachable);
  const color = isSelected ? colors.purple50 : colors.neutral40;
  return (
    <TouchableFade
      role="tab"
      aria-selected={isSelected}
      testID={`${testID}-${isSelected ? 'selected' : 'notselected'}`}
      disabled={!isOnline || disabled}
      onPress={onPress}
      style={[
        { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 12, paddingTop: 2 },
        { borderBottomWidth: 2, borderBottomColor: isSelected ? color : 'transparent' },
        style,
      ]}
    >
      {ContentComponent ?? (
        <TextComponent variant={tabTextVariants[size]} useI18n={useI18n} color={color}>
          {children}
        </TextComponent>
      )}
    </TouchableFade>
  );
}
