import { Children, type ReactNode } from 'react';
import { View } from 'react-native';

import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { through } from '../../../baseComponents/through';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { type TextKey, useT } from '../../../locales/i18n';

interface SectionContainerProps {
  title: TextKey;
  /** Resets the section; given only when something is chosen there. */
  onReset?: () => void;
  children: ReactNode;
}

/** One part of the filter. */
export const SectionContainer = ({ title, onReset, children }: SectionContainerProps) => (
  <View style={tw('gap-small')}>
    <View style={[{ minHeight: 24 }, tw('flex-row items-center justify-between')]}>
      <TextComponentV45 variant="bodyMSemiBold" role="heading" useI18n>
        {title}
      </TextComponentV45>
      {onReset && (
        <ButtonV45 ignoreInternet hitSlop={12} onPress={() => onReset()}>
          <TextComponentV45 variant="bodyMMedium" useI18n color={colorTokens.colorTextLink}>
            search:reset
          </TextComponentV45>
        </ButtonV45>
      )}
    </View>
    {children}
  </View>
);

interface SelectionBoxProps {
  placeholder: TextKey;
  isShowCaret?: boolean;
  onPress: () => void;
  testID?: string;
  children?: ReactNode;
}

/** Opens a list to choose from, and shows what was chosen there. */
export function SelectionBox({ placeholder, isShowCaret, onPress, testID, children }: SelectionBoxProps) {
  const t = useT();
  const isEmpty = Children.toArray(children).length === 0;
  return (
    <View style={[{ minHeight: 44 }, tw('justify-center rounded-base border border-colorBorder')]}>
      {/* Below what was chosen, which has buttons of its own: a press beside these reaches it. */}
      <TouchableFade
        testID={testID}
        aria-label={t(placeholder)}
        onPress={onPress}
        style={{ position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 }}
      />
      {isEmpty ? (
        <View style={[{ pointerEvents: 'none' }, tw('flex-row items-center px-base')]}>
          <TextComponentV45
            variant="bodyMRegular"
            useI18n
            color={colorTokens.colorTextDisable}
            className="flex-1"
          >
            {placeholder}
          </TextComponentV45>
          {isShowCaret && <Icon icon="AngleDown" size={16} tintColor={colorTokens.colorIconDefault} />}
        </View>
      ) : (
        <View style={through}>{children}</View>
      )}
    </View>
  );
}
