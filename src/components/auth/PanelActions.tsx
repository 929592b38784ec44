import { View } from 'react-native';

import { useToastFoot } from '../../baseComponents/Toast/toastFoot';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { tw } from '../../baseComponents/v4.5/tw';
import type { TextKey } from '../../locales/i18n';
import { TextLink } from './TextLink';

interface PanelActionsProps {
  testID?: string;
  label: TextKey;
  loading?: boolean;
  disabled?: boolean;
  onPress: () => void;
  /** The quieter way on. */
  linkLabel: TextKey;
  isLinkDisabled?: boolean;
  onPressLink: () => void;
}

/** The buttons of a panel. They stay in place while the panel scrolls. */
export const PanelActions = ({
  testID,
  label,
  loading,
  disabled,
  onPress,
  linkLabel,
  isLinkDisabled,
  onPressLink,
}: PanelActionsProps) => (
  <View ref={useToastFoot()} style={tw('px-large pt-small pb-small')}>
    <ButtonV45.Primary
      size="large"
      useI18n
      testID={testID}
      loading={loading}
      disabled={disabled}
      onPress={onPress}
    >
      {label}
    </ButtonV45.Primary>
    <TextLink label={linkLabel} disabled={isLinkDisabled} onPress={onPressLink} />
  </View>
);
