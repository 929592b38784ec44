import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import type { TextKey } from '../../locales/i18n';

interface TextLinkProps {
  label: TextKey;
  disabled?: boolean;
  onPress: () => void;
  testID?: string;
}

/** The quieter way on, below a panel's button. */
export const TextLink = ({ label, disabled = false, onPress, testID }: TextLinkProps) => (
  <TouchableFade
    role="link"
    testID={testID}
    disabled={disabled}
    onPress={onPress}
    style={tw('self-center min-h-11 justify-center px-base', disabled && 'opacity-50')}
  >
    <TextComponentV45.BodyMMedium useI18n color={colorTokens.colorTextLink} className="text-center">
      {label}
    </TextComponentV45.BodyMMedium>
  </TouchableFade>
);
