import { View } from 'react-native';

import { own } from '../../../utils/own';
import { Icon } from '../../Icon/Icon';
import { ButtonV45 } from '../Button/ButtonV45';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { colorTokens } from '../tokens';
import { tw } from '../tw';

const looks = {
  success: ['iconCheckFilled', colorTokens.colorIconSuccess, 'toast:success'],
  error: ['iconAlertSystemError', colorTokens.colorIconDestructive, 'toast:error'],
  warning: ['iconAlertSystemWarning', colorTokens.colorIconWarning, 'toast:warning'],
  info: ['iconAlertSystemInfo', colorTokens.colorIconBlueShade, 'toast:info'],
} as const;

export interface ToastV45Props {
  type?: keyof typeof looks;
  /** A key of the texts, or a text. */
  content?: string;
  buttonText?: string;
  onButtonPress?: () => void;
}

/** How something went, on a card. */
export function ToastV45({ type = 'success', content, buttonText, onButtonPress }: ToastV45Props) {
  const [icon, color, word] = own(looks, type) ?? [];
  return (
    <View
      style={[
        tw('flex-row items-center rounded-md border bg-colorNotificationReverse px-extraLarge py-small'),
        { minHeight: 48, borderColor: 'black' },
      ]}
    >
      {icon && <Icon icon={icon} size={20} tintColor={color} />}
      <View style={tw('flex-1 ml-small')}>
        <TextComponentV45.BodySSemiBold useI18n color={colorTokens.colorTextBodyReversed}>
          {content || word}
        </TextComponentV45.BodySSemiBold>
      </View>
      {Boolean(buttonText) && (
        <ButtonV45.Tertiary useI18n className="ml-small" onPress={onButtonPress}>
          {buttonText}
        </ButtonV45.Tertiary>
      )}
    </View>
  );
}
