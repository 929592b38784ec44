import type { StyleProp, ViewStyle } from 'react-native';
import { View } from 'react-native';

import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { Icon } from '../../baseComponents/Icon/Icon';
import { AudienceName } from '../../baseComponents/v4.5/AudienceName/AudienceName';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';

interface ContentChosenAudiencesProps {
  disabled?: boolean;
  /** The name of the first chosen place; nothing is chosen without one. */
  firstAudience?: string;
  isFirstAudienceHidden?: boolean;
  remainingCount?: number;
  onPress: () => void;
  errorMessage?: string;
  style?: StyleProp<ViewStyle>;
}

/** Where a content goes. A press changes it. */
export function ContentChosenAudiences({
  disabled,
  firstAudience,
  isFirstAudienceHidden = false,
  remainingCount = 0,
  onPress,
  errorMessage,
  style,
}: ContentChosenAudiencesProps) {
  const t = useT();
  const state = errorMessage ? 'error' : 'default';
  return (
    <TouchableFade
      testID="create_post.chosen_audiences"
      disabled={disabled}
      onPress={onPress}
      style={[tw('bg-colorBackgroundPrimary justify-center'), { minHeight: 44 }, style]}
    >
      <View style={tw('flex-row items-center gap-small')}>
        <TextComponentV45 variant="bodyMRegular" color={colorTokens.colorTextDisable}>
          {t('post:create_post:post_to')}
        </TextComponentV45>
        <View style={tw('flex-1 flex-row items-center gap-tiny overflow-hidden')}>
          {Boolean(firstAudience) && (
            <AudienceName
              label={firstAudience}
              state={errorMessage ? 'error' : isFirstAudienceHidden ? 'disabled' : 'default'}
              className="shrink"
            />
          )}
          {remainingCount > 0 && (
            <AudienceName label={t('common:text_other_audience', { count: remainingCount })} state={state} />
          )}
        </View>
        <Icon icon="iconChevronRight" size={24} tintColor={colorTokens.colorIconSecondary} />
      </View>
      {Boolean(errorMessage) && (
        <TextComponentV45 variant="bodySRegular" color={colorTokens.colorTextBodyDestructive}>
          {errorMessage}
        </TextComponentV45>
      )}
    </TouchableFade>
  );
}
